import { button, image, label, layout, mainButton, sideButton, sprite, tileContainer } from '../../ui/layout/layout'

/** x of the columns, from the left end of the rows. */
const [title, name, level, post, given, power, seen] = [52, 160, 276, 372, 486, 622, 762]
const left = 171
const head = (x: number, text: string) => label(left + x, 558, { fontSize: 20, color: 0x795547, text })
const cell = (x: number, maxWidth = 0) => label(x, 27, { fontSize: 20, maxWidth })
const number = (x: number) => label(x, 27, { anchor: [1, 0.5], fontSize: 20 })

export const clubMembersView = layout('clubMembersView.ExportJson', [1200, 720], {
  sheet: image(588, 342, { frame: 'plate/sheet.png', size: [866, 476] }),
  headBg: image(588, 558, { frame: 'plate/foot.png', size: [860, 40] }),
  head0: head(title, '头衔'),
  head1: head(name, '成员'),
  head2: head(level, '等级'),
  head3: head(post, '职位'),
  head4: head(given, '本周帮贡'),
  head5: head(power, '战力'),
  head6: head(seen, '最近在线'),
  scrollView__1: tileContainer(left, 105, { size: [834, 432] }),

  checkBoxBtn: button(177, 63, { frame: 'btnNew/ui_checkBox1.png' }),
  checkBoxTips: label(205, 63, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, text: '符合条件者自动入帮' }),
  settingBtn: sideButton(767, 63, { text: '入帮条件' }),
  applyListBtn: mainButton(935, 63, { text: '申请列表' }),
})

export const clubMembersItem = layout('clubMembersItem.ExportJson', [834, 54], {
  bg: image(417, 27, { outPic: 'ui_clubImg1.png', size: [834, 54] }),
  selectIcon: image(417, 27, { frame: 'plate/chosen.png', size: [834, 54], visible: false }),
  touxianImg: sprite(title, 27, {}),
  nameLabel: cell(name, 130),
  levelLabel: cell(level),
  jobLevel: cell(post),
  gongxian_1: number(given + 40),
  battlePower: number(power + 50),
  offLineTime_1: cell(seen),
})
