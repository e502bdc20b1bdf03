import {
  button,
  emptySign,
  image,
  label,
  layout,
  mainButton,
  node,
  scrollView,
  sideButton,
  sprite,
} from '../../ui/layout/layout'

/** Friends and contacts on the left, the conversation with the selected one on the right. */
export const friendTabPanel = layout('FriendTabPanel.ExportJson', [1200, 720], {
  friendNode: node(96, 117, { size: [322, 522] }),
  addBtn: sideButton(172, 63, { size: [152, 54], text: '添加好友' }),
  applyBtn: sideButton(342, 63, { size: [152, 54], text: '好友申请' }),

  talkBg: image(757, 372.5, { frame: 'plate/sheet.png', size: [646, 533] }),
  talk: node(0, 0, { visible: false }),
  partnerLabel: label(757, 611, { in: 'talk', fontSize: 24, maxWidth: 500, color: 0x64312c }),
  partnerLine: image(757, 584, { in: 'talk', frame: 'boardNew/ui_board53.png', size: [598, 4] }),
  scrollView__1: scrollView(466, 120, { in: 'talk', size: [583, 450] }),
  ...emptySign(757, 372, 'noOne.png', '选一位好友，说说江湖事'),

  vioceBtn: button(461, 63, { frame: 'btnNew/ui_chatVoiceBtn.png' }),
  inputBg: image(667, 63, { frame: 'boardNew/ui_board58.png', size: [326, 54] }),
  labelLayer: node(520, 43, { size: [294, 40] }),
  faceBtn: button(865, 63, { frame: 'btnNew/ui_chatFaceBtn.png' }),
  sendBtn: mainButton(994, 63, { text: '发送' }),
})

/** The heading of a group. */
export const friendTypeItem = layout('FriendTypeItem.ExportJson', [322, 60], {
  bgImg: image(161, 33, { frame: 'btnNew/ui_btn2_2.png', size: [322, 54] }),
  stateIcon: sprite(32, 33, {}),
  titleLabel: label(60, 33, { anchor: [0, 0.5] }),
  numLabel: label(300, 33, { anchor: [1, 0.5], fontSize: 20 }),
  redDotIcon: sprite(312, 52, { frame: 'flagNew/ui_flagImg1.png' }),
})

export const friendListItem = layout('FriendListItem.ExportJson', [301, 107], {
  bgImg1: image(150.5, 56.5, { frame: 'plate/row.png', size: [301, 101] }),
  selectIcon: image(150.5, 56.5, { frame: 'plate/chosen.png', size: [301, 101], visible: false }),
  headIcon: sprite(50, 56.5, {}),
  levelBg: sprite(26, 30, { scale: 1.3 }),
  levelLabel: label(26, 30, { fontSize: 18, maxWidth: 32, color: 0xffffff }),
  touxianImg: sprite(163, 56.5, { anchor: [1, 0.5], scale: 0.85 }),
  nameLabel: label(100, 56.5, { anchor: [0, 0.5] }),
  redDotIcon: sprite(287, 93, { frame: 'flagNew/ui_flagImg1.png' }),
})
