import {
  button,
  emptySign,
  image,
  label,
  layout,
  popup,
  sideButton,
  sprite,
  tileContainer,
} from '../../ui/layout/layout'

/** x of the columns, from the left end of the rows. */
const columnX = { name: 150, career: 334, level: 436, power: 548, answer: 709 }
const left = 38
const head = (x: number, text: string) => label(left + x, 430, { fontSize: 20, color: 0x795547, text })
const cell = (x: number, maxWidth = 0) => label(x, 31, { fontSize: 20, maxWidth })
const tab = (x: number, text: string) =>
  button(x, 477, { frame: 'btnNew/ui_btn3_2.png', size: [132, 44], fontSize: 22, text })

export const teamInvitePanel = popup('teamInvitePanel.ExportJson', [880, 550], '邀请入队', {
  friendBtn: tab(104, '在线好友'),
  clubMemberBtn: tab(244, '帮派成员'),
  nearbyPlayerBtn: tab(384, '附近玩家'),
  headBg: image(440, 430, { frame: 'plate/foot.png', size: [804, 40] }),
  head0: head(columnX.name, '玩家'),
  head1: head(columnX.career, '职业'),
  head2: head(columnX.level, '等级'),
  head3: head(columnX.power, '战力'),
  head4: head(columnX.answer, '操作'),
  scrollView__1: tileContainer(left, 123, { size: [804, 285] }),
  ...emptySign(440, 238, 'noOne.png', '这里暂时没有可以邀请的人'),
  freshBtn: sideButton(440, 58, { size: [172, 54], text: '刷新列表' }),
})

export const teamInviteItem = layout('teamInviteItem.ExportJson', [804, 62], {
  bgImg: image(402, 31, { outPic: 'ui_clubImg1.png', size: [804, 62] }),
  touxianImg: sprite(columnX.name - 90, 31, {}),
  nameLabel: cell(columnX.name + 24, 140),
  jobLabel: cell(columnX.career),
  levelLabel: cell(columnX.level),
  battlePower: label(columnX.power + 50, 31, { anchor: [1, 0.5], fontSize: 20 }),
  optionBtn: button(columnX.answer, 31, { frame: 'btnNew/ui_btn2_2.png', size: [110, 48], text: '邀请' }),
})
