import { button, image, label, layout, sprite } from '../../layout/layout'

export const clubAddTip = layout('clubAddTip.ExportJson', [307, 92], {
  priceTitle: label(0, 71, { anchor: [0, 0.5], fontSize: 20, text: '积分：' }),
  priceBg: image(188, 71, { frame: 'boardNew/ui_board49.png', size: [238, 42] }),
  moneyIcon: sprite(92, 71, { frame: 'iconNew/ui_club_cang.png' }),
  priceLabel: label(188, 71, { fontSize: 22 }),
  numLabel: label(0, 21, { anchor: [0, 0.5], fontSize: 20, text: '数量：' }),
  reduceBtn: button(92, 21, { frame: 'btnNew/ui_reduceBtn.png' }),
  numBg: image(188, 21, { frame: 'boardNew/ui_board10.png', size: [130, 42] }),
  limitLabel: label(188, 21, { fontSize: 24 }),
  addBtn: button(284, 21, { frame: 'btnNew/ui_addBtn.png' }),
})
