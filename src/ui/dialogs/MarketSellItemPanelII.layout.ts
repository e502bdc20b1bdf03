import { button, image, label, layout, node, sprite } from '../layout/layout'

export const marketSellItemViewII = layout('marketSellItemViewII.ExportJson', [640, 460], {
  bg: image(320, 230, { frame: 'boardNew/ui_board1.png', size: [640, 460] }),
  titleLabel: label(320, 431, { fontSize: 24 }),
  closeBtn: button(610, 431, { frame: 'btnNew/ui_closeBtn.png' }),

  cellBg: node(40, 304, {}),
  nameLabel: label(146, 368, { anchor: [0, 0.5], fontSize: 24 }),
  taxLabel: label(146, 326, { anchor: [0, 0.5], fontSize: 20 }),

  countTitle: label(76, 246, { text: '数量' }),
  slider: node(126, 222, {}),

  priceTitle: label(76, 182, { text: '总价' }),
  countBg2: image(240, 182, { frame: 'boardNew/ui_board49.png', size: [228, 42] }),
  moneyIcon: sprite(150, 182, { frame: 'iconNew/ui_moneyIcon0.png' }),
  allPriceLabel: label(252, 182, { fontSize: 20 }),
  onePriceTitle: label(410, 182, { text: '单价' }),
  onePriceLabel: label(446, 182, { anchor: [0, 0.5] }),

  line: image(320, 138, { frame: 'boardNew/ui_board53.png', size: [560, 4] }),
  passwordBtn: button(168, 84, { frame: 'btnNew/ui_btn2_2.png', text: '交易密码', fontSize: 20 }),
  isPasswordLabel: label(168, 40, { fontSize: 18 }),
  sellBtn: button(472, 84, { frame: 'btnNew/ui_btn2_1.png', text: '上 架' }),
  slots: node(472, 40, {}),
})
