import { button, emptySign, image, label, layout, node, sprite, tileContainer } from '../../ui/layout/layout'

/** x of the columns. */
const [leader, target, members, answer] = [148, 350, 486, 596]
const head = (x: number, text: string) => label(x, 510, { in: 'table', fontSize: 20, color: 0x795547, text })
const cell = (x: number, maxWidth = 0) => label(x, 40.5, { fontSize: 20, maxWidth })

export const teamListView = layout('teamListView.ExportJson', [680, 533], {
  table: node(0, 0, {}),
  headBg: image(340, 510, { in: 'table', frame: 'plate/foot.png', size: [674, 40] }),
  head0: head(leader, '队长'),
  head1: head(target, '目标'),
  head2: head(members, '人数'),
  head3: head(answer, '操作'),
  scrollView__1: tileContainer(0, 4, { in: 'table', size: [680, 486] }),

  ...emptySign(340, 260, 'noTeamImg.png', ''),
})

export const teamListItem = layout('teamListItem.ExportJson', [680, 81], {
  bg: image(340, 40.5, { outPic: 'ui_clubImg1.png', size: [674, 81], visible: false }),
  touxianImg: sprite(leader - 80, 40.5, {}),
  nameLabel: label(leader + 30, 40.5, { fontSize: 22, maxWidth: 132 }),
  aimLabel: cell(target, 170),
  numLabel: cell(members),
  optionBtn: button(answer, 40.5, { frame: 'btnNew/ui_btn2_2.png', size: [110, 48], text: '申请' }),
})
