import { button, checkBox, image, label, layout, node, sprite } from '../layout/layout'

export const numberPanel = layout('numberPanel.ExportJson', [640, 420], {
  bg: image(320, 210, { frame: 'boardNew/ui_board1.png', size: [640, 420] }),
  labelHead1: label(320, 391, { fontSize: 24, text: '购买物品' }),
  closeBtn: button(610, 391, { frame: 'btnNew/ui_closeBtn.png' }),

  cellBg: node(30, 262, {}),
  nameLabel: label(132, 326, { anchor: [0, 0.5], fontSize: 24 }),
  vipWarnLabel: label(132, 286, { anchor: [0, 0.5], box: [244, 0], align: 'left', fontSize: 16 }),
  checkBox1: checkBox(132, 284, { text: '元宝', visible: false }),
  checkBox2: checkBox(246, 284, { text: '绑元', visible: false }),
  desLayer: node(32, 248, {}),

  buyCount: label(62, 118, { text: '数量：' }),
  countBg: image(228, 118, { frame: 'boardNew/ui_board10.png', size: [256, 42] }),
  countLabel: label(228, 118, { fontSize: 24 }),
  moneyTitle: label(62, 66, { text: '总价：' }),
  moneyBg: image(228, 66, { frame: 'boardNew/ui_board49.png', size: [256, 42] }),
  moneyIcon: sprite(128, 66, {}),
  moneyLabel: label(228, 66, { fontSize: 24 }),

  keys: node(386, 122, {}),
  buyBtn: button(499, 66, { frame: 'btnNew/ui_btn2_1.png', text: '购 买' }),
})
