import { button, image, label, layout, listView, sprite, tileContainer } from '../ui/layout/layout'

export const startServerChooseView = layout('startServerChooseView.ExportJson', [880, 550], {
  bg1: sprite(440, 275, { outPic: 'ui_panelBg1.png' }),
  serverLabel: label(440, 526, { text: '选择服务器', fontSize: 24 }),
  backBtn: button(850, 524, { frame: 'btnNew/ui_closeBtn.png' }),
  btnListView: listView(28, 66, { size: [196, 414], spacing: 8 }),
  lastBg: image(546, 452, { frame: 'boardNew/ui_board10.png', size: [590, 54] }),
  lastLabel: label(270, 452, { anchor: [0, 0.5], text: '上次登录', fontSize: 18, color: 0x9a715d }),
  lastRoleName: label(364, 452, { anchor: [0, 0.5], fontSize: 22 }),
  lastRoleLevel: label(566, 452, { fontSize: 20 }),
  lastServerStateIcon: sprite(634, 452, {}),
  lastServerName: label(654, 452, { anchor: [0, 0.5], fontSize: 22 }),
  line: image(546, 415, { frame: 'boardNew/ui_board53.png', size: [590, 4] }),
  emptyLabel: label(546, 300, { text: '还没有角色，请从左边选择服务器', fontSize: 22, color: 0x9a715d }),
  serverItemScrollView__1: tileContainer(252, 66, { size: [588, 342] }),
  stateIcon2: sprite(400, 42, { frame: 'iconNew/ui_severState_orangeIcon.png' }),
  stateLabel2: label(418, 42, { anchor: [0, 0.5], text: '开放', fontSize: 18 }),
  stateIcon3: sprite(510, 42, { frame: 'iconNew/ui_severState_greenIcon.png' }),
  stateLabel3: label(528, 42, { anchor: [0, 0.5], text: '推荐', fontSize: 18 }),
  stateIcon4: sprite(620, 42, { frame: 'iconNew/ui_severState_grayIcon.png' }),
  stateLabel4: label(638, 42, { anchor: [0, 0.5], text: '维护', fontSize: 18 }),
})

export const startServerBtn = layout('startServerBtn.ExportJson', [196, 56], {
  areaBtn: button(98, 28, { frame: 'boardNew/ui_board42.png', size: [196, 56], fontSize: 22 }),
})

/** A server on which the account has a role. */
export const startServerItem1 = layout('startServerItem1.ExportJson', [290, 76], {
  bg: button(145, 38, { frame: 'boardNew/ui_board42.png', size: [284, 70] }),
  roleName: label(20, 52, { anchor: [0, 0.5], fontSize: 22 }),
  roleLevel: label(270, 52, { anchor: [1, 0.5], fontSize: 18, color: 0x9a715d }),
  stateIcon: sprite(30, 24, {}),
  serverName: label(46, 24, { anchor: [0, 0.5], fontSize: 18 }),
})

export const startServerItem2 = layout('startServerItem2.ExportJson', [290, 76], {
  bg: button(145, 38, { frame: 'boardNew/ui_board42.png', size: [284, 70] }),
  stateIcon: sprite(30, 38, {}),
  serverName: label(50, 38, { anchor: [0, 0.5], fontSize: 22 }),
  newIcon: image(246, 38, { frame: 'boardNew/ui_board16.png', size: [56, 30] }),
  newLabel: label(28, 15, { in: 'newIcon', text: '推荐', fontSize: 18, color: 0xe62e2e }),
  stateLabel: label(252, 38, { text: '维护', fontSize: 20, color: 0x4e4e4e }),
})
