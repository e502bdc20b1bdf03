import { button, emptySign, image, label, layout, node, sprite, tileContainer } from '../../ui/layout/layout'

/** x of the columns. */
const columnX = { leader: 148, target: 350, members: 486, answer: 596 }
const head = (x: number, text: string) => label(x, 510, { in: 'table', fontSize: 20, color: 0x795547, text })
const cell = (x: number, maxWidth = 0) => label(x, 40.5, { fontSize: 20, maxWidth })

export const teamListView = layout('teamListView.ExportJson', [680, 533], {
  table: node(0, 0, {}),
  headBg: image(340, 510, { in: 'table', frame: 'plate/foot.png', size: [674, 40] }),
  head0: head(columnX.leader, '队长'),
  head1: head(columnX.target, '目标'),
  head2: head(columnX.members, '人数'),
  head3: head(columnX.answer, '操作'),
  scrollView__1: tileContainer(0, 4, { in: 'table', size: [680, 486] }),

  ...emptySign(340, 260, 'noTeamImg.png', ''),
})

export const teamListItem = layout('teamListItem.ExportJson', [680, 81], {
  bg: image(340, 40.5, { outPic: 'ui_clubImg1.png', size: [674, 81], visible: false }),
  touxianImg: sprite(columnX.leader - 80, 40.5, {}),
  nameLabel: label(columnX.leader + 30, 40.5, { fontSize: 22, maxWidth: 132 }),
  aimLabel: cell(columnX.target, 170),
  numLabel: cell(columnX.members),
  optionBtn: button(columnX.answer, 40.5, { frame: 'btnNew/ui_btn2_2.png', size: [110, 48], text: '申请' }),
})
