import { image, label, mainButton, node, popup, secondButton, sprite } from '../layout/layout'

export const marketSellItemViewII = popup('marketSellItemViewII.ExportJson', [640, 460], '', {
  cellBg: node(42, 302, {}),
  nameLabel: label(144, 366, { anchor: [0, 0.5], maxWidth: 454, fontSize: 24 }),
  taxLabel: label(144, 324, { anchor: [0, 0.5], fontSize: 20, color: 0x795547 }),

  countTitle: label(64, 246, { text: '数量' }),
  slider: node(118, 222, {}),

  priceTitle: label(64, 182, { text: '总价' }),
  countBg2: image(240, 182, { frame: 'boardNew/ui_board49.png', size: [244, 42] }),
  moneyIcon: sprite(142, 182, { frame: 'iconNew/ui_moneyIcon0.png' }),
  allPriceLabel: label(252, 182, { fontSize: 24 }),
  onePriceTitle: label(410, 182, { text: '单价' }),
  onePriceLabel: label(446, 182, { anchor: [0, 0.5], fontSize: 24 }),

  line: image(320, 138, { frame: 'boardNew/ui_board53.png', size: [556, 4] }),
  passwordBtn: secondButton(211, 90, { text: '交易密码' }),
  isPasswordLabel: label(211, 44, { fontSize: 18 }),
  sellBtn: mainButton(429, 90, { text: '上架' }),
  slots: node(429, 44, {}),
})
