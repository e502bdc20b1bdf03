import { button, checkBox, image, label, layout, mainButton, node, sprite } from '../layout/layout'

export const numberPanel = layout('numberPanel.ExportJson', [640, 412], {
  bg: image(320, 206, { frame: 'boardNew/ui_board1.png', size: [640, 412] }),
  labelHead1: label(320, 387, { fontSize: 24, text: '购买物品' }),
  closeBtn: button(612, 384, { frame: 'btnNew/ui_closeBtn.png' }),

  cellBg: node(30, 254, {}),
  nameLabel: label(132, 326, { anchor: [0, 0.5], maxWidth: 244, fontSize: 24 }),
  vipWarnLabel: label(132, 281, { anchor: [0, 0.5], box: [244, 0], align: 'left', fontSize: 18, color: 0x795547 }),
  checkBox1: checkBox(132, 276, { text: '元宝', visible: false }),
  checkBox2: checkBox(246, 276, { text: '绑元', visible: false }),
  desLayer: node(32, 238, {}),

  buyCount: label(62, 108, { text: '数量：' }),
  countBg: image(228, 108, { frame: 'boardNew/ui_board10.png', size: [256, 42] }),
  countLabel: label(228, 108, { fontSize: 24 }),
  moneyTitle: label(62, 58, { text: '总价：' }),
  moneyBg: image(228, 58, { frame: 'boardNew/ui_board49.png', size: [256, 42] }),
  moneyIcon: sprite(128, 58, {}),
  moneyLabel: label(228, 58, { fontSize: 24 }),

  keys: node(384, 116, {}),
  buyBtn: mainButton(497, 58, { text: '购买' }),
})
