import { button, image, label, layout, mainButton, sideButton, sprite, tileContainer } from '../../ui/layout/layout'

/** x of the columns, from the left end of the rows. */
const columnX = { place: 44, name: 144, leader: 300, level: 428, members: 500, power: 612, last: 758 }
const left = 171
const head = (x: number, text: string) => label(left + x, 558, { fontSize: 20, color: 0x795547, text })
const cell = (x: number, maxWidth = 0) => label(x, 32, { fontSize: 20, color: 0x795547, maxWidth })

export const clubListView = layout('clubListView.ExportJson', [1200, 720], {
  sheet: image(588, 342, { frame: 'plate/sheet.png', size: [866, 476] }),
  headBg: image(588, 558, { frame: 'plate/foot.png', size: [860, 40] }),
  head0: head(columnX.place, '排名'),
  head1: head(columnX.name, '帮派'),
  head2: head(columnX.leader, '帮主'),
  head3: head(columnX.level, '等级'),
  head4: head(columnX.members, '人数'),
  head5: head(columnX.power, '战力'),
  operationLabel: head(columnX.last, '操作'),
  scrollView__1: tileContainer(left, 105, { size: [834, 432] }),
  allApplyBtn: sideButton(767, 63, { text: '一键申请' }),
  createClubBtn: mainButton(935, 63, { text: '创建帮派' }),
  exitClubBtn: sideButton(951, 63, { text: '退出帮派' }),
})

export const clubListItem = layout('clubListItem.ExportJson', [834, 64], {
  bgImg: image(417, 32, { outPic: 'ui_clubImg1.png', size: [834, 64] }),
  rankIcon: sprite(columnX.place, 32, { scale: 0.75 }),
  rankLabel: cell(columnX.place),
  clubNameLabel: cell(columnX.name, 110),
  touxianImg: sprite(columnX.leader, 32, { anchor: [0, 0.5] }),
  monitorLabel: label(columnX.leader, 32, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, maxWidth: 110 }),
  clubLevelLabel: cell(columnX.level),
  clubNumsLabel: cell(columnX.members),
  clubStrengLabel: label(columnX.power + 56, 32, { anchor: [1, 0.5], fontSize: 20, color: 0x795547 }),
  matchLevel: cell(columnX.last),
  applyBtn: button(columnX.last, 32, { frame: 'btnNew/ui_btn2_4.png', size: [118, 44], fontSize: 20 }),
})
