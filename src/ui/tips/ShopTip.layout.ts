import { button, image, label, layout, node, sprite } from '../layout/layout'

/** The tip stacks the head and the rows, because their number depends on the offer. */
export const shopTip = layout('shopTip.ExportJson', [355, 346], {
  bg: image(0, 0, { anchor: [0, 0], frame: 'boardNew/ui_board1.png', size: [355, 346] }),

  headLayer: node(0, 0, {}),
  nameLabel: label(177, -26, { in: 'headLayer', fontSize: 22 }),
  cellBg: node(24, -148, { in: 'headLayer' }),
  typeTitle: label(128, -84, { in: 'headLayer', anchor: [0, 0.5], fontSize: 20, text: '类型：' }),
  typeLabel: label(192, -84, { in: 'headLayer', anchor: [0, 0.5], fontSize: 20, text: '道具' }),
  levelTitle: label(128, -124, { in: 'headLayer', anchor: [0, 0.5], fontSize: 20, text: '需要等级：' }),
  levelLabel: label(228, -124, { in: 'headLayer', anchor: [0, 0.5], fontSize: 20 }),

  limitLabel: label(24, 0, { anchor: [0, 0.5], fontSize: 18 }),

  priceLayer: node(0, 0, {}),
  priceTitle: label(24, 0, { in: 'priceLayer', anchor: [0, 0.5], fontSize: 20, text: '价格：' }),
  priceBg: image(212, 0, { in: 'priceLayer', frame: 'boardNew/ui_board49.png', size: [238, 42] }),
  moneyIcon: sprite(116, 0, { in: 'priceLayer' }),
  priceLabel: label(212, 0, { in: 'priceLayer', fontSize: 22 }),

  createNumLayer: node(0, 0, {}),
  numTitle: label(24, 0, { in: 'createNumLayer', anchor: [0, 0.5], fontSize: 20, text: '数量：' }),
  reduceBtn: button(116, 0, { in: 'createNumLayer', frame: 'btnNew/ui_reduceBtn.png' }),
  numBg: image(212, 0, { in: 'createNumLayer', frame: 'boardNew/ui_board10.png', size: [130, 42] }),
  numLabel: label(212, 0, { in: 'createNumLayer', fontSize: 24 }),
  addBtn: button(308, 0, { in: 'createNumLayer', frame: 'btnNew/ui_addBtn.png' }),
})
