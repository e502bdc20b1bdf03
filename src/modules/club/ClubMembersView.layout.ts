import { button, image, label, layout, mainButton, sideButton, sprite, tileContainer } from '../../ui/layout/layout'

/** x of the columns, from the left end of the rows. */
const columnX = { title: 52, name: 160, level: 276, post: 372, given: 486, power: 622, seen: 762 }
const left = 171
const head = (x: number, text: string) => label(left + x, 558, { fontSize: 20, color: 0x795547, text })
const cell = (x: number, maxWidth = 0) => label(x, 27, { fontSize: 20, maxWidth })
const number = (x: number) => label(x, 27, { anchor: [1, 0.5], fontSize: 20 })

export const clubMembersView = layout('clubMembersView.ExportJson', [1200, 720], {
  sheet: image(588, 342, { frame: 'plate/sheet.png', size: [866, 476] }),
  headBg: image(588, 558, { frame: 'plate/foot.png', size: [860, 40] }),
  head0: head(columnX.title, '头衔'),
  head1: head(columnX.name, '成员'),
  head2: head(columnX.level, '等级'),
  head3: head(columnX.post, '职位'),
  head4: head(columnX.given, '本周帮贡'),
  head5: head(columnX.power, '战力'),
  head6: head(columnX.seen, '最近在线'),
  scrollView__1: tileContainer(left, 105, { size: [834, 432] }),

  checkBoxBtn: button(177, 63, { frame: 'btnNew/ui_checkBox1.png' }),
  checkBoxTips: label(205, 63, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, text: '符合条件者自动入帮' }),
  settingBtn: sideButton(767, 63, { text: '入帮条件' }),
  applyListBtn: mainButton(935, 63, { text: '申请列表' }),
})

export const clubMembersItem = layout('clubMembersItem.ExportJson', [834, 54], {
  bg: image(417, 27, { outPic: 'ui_clubImg1.png', size: [834, 54] }),
  selectIcon: image(417, 27, { frame: 'plate/chosen.png', size: [834, 54], visible: false }),
  touxianImg: sprite(columnX.title, 27, {}),
  nameLabel: cell(columnX.name, 130),
  levelLabel: cell(columnX.level),
  jobLevel: cell(columnX.post),
  gongxian_1: number(columnX.given + 40),
  battlePower: number(columnX.power + 50),
  offLineTime_1: cell(columnX.seen),
})
