import { button, emptySign, image, label, layout, popup, sideButton, tileContainer } from '../../../ui/layout/layout'

/** x of the columns, from the left end of the rows. */
const columnX = { name: 86, level: 200, club: 326, power: 482, answer: 630 }
const left = 93
const head = (x: number, text: string) => label(left + x, 420, { fontSize: 20, color: 0x795547, text })
const cell = (x: number, maxWidth = 0) => label(x, 22.5, { fontSize: 20, maxWidth })
const tab = (x: number, text: string) =>
  button(x, 470, { frame: 'btnNew/ui_btn9_3.png', size: [132, 46], fontSize: 22, text })

export const war2v2InvitePanel = popup('war2v2InvitePanel.ExportJson', [880, 550], '邀请队友', {
  backPos: image(440, 270, { outPic: 'commonPanelBack0.png', size: [760, 348] }),
  btnFriend: tab(126, '在线好友'),
  btnClub: tab(266, '帮派成员'),
  headBg: image(440, 420, { frame: 'plate/foot.png', size: [752, 40] }),
  head0: head(columnX.name, '玩家'),
  head1: head(columnX.level, '等级'),
  head2: head(columnX.club, '帮派'),
  head3: head(columnX.power, '战力'),
  head4: head(columnX.answer, '操作'),
  scrollLayer__1: tileContainer(left, 97, { size: [694, 302], spacing: 6 }),
  ...emptySign(440, 228, 'noOne.png', '这里暂时没有可以邀请的人'),
  btnRefrsh: sideButton(440, 54, { size: [172, 54], text: '刷新列表' }),
})

export const war2v2InviteItem = layout('war2v2InviteItem.ExportJson', [694, 45], {
  bgImg: image(347, 22.5, { outPic: 'ui_clubImg1.png', size: [694, 45] }),
  txtName: cell(columnX.name, 160),
  txt_lv: cell(columnX.level),
  txt_club: cell(columnX.club, 150),
  txt_power: label(columnX.power + 50, 22.5, { anchor: [1, 0.5], fontSize: 20 }),
  btnDo: button(columnX.answer, 22.5, { frame: 'btnNew/ui_btn2_2.png', size: [104, 42], fontSize: 20, text: '邀请' }),
  txt_has: label(columnX.answer, 22.5, { fontSize: 20, color: 0x795547, text: '已邀请', visible: false }),
})
