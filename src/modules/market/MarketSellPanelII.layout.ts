import { image, label, layout, node, sprite, tileContainer } from '../../ui/layout/layout'

/** The own offers on the left, the bag on the right. */
export const marketSellPanelII = layout('marketSellPanelII.ExportJson', [1200, 720], {
  titleLabel: label(104, 565, { anchor: [0, 0.5], fontSize: 24, color: 0x64312c, text: '我的摊位' }),
  countPos: node(578, 565, {}),
  sellItemscrollView__1: tileContainer(96, 97, { size: [490, 452] }),
  bagPos: node(610, 43, { depth: 5 }),
  tipLabel1: label(588, 62, {
    fontSize: 18,
    color: 0x795547,
    text: '点击背包中的物品即可上架，点击已上架的物品即可下架',
  }),
})

export const marketSellItemII = layout('marketSellItemII.ExportJson', [240, 108], {
  clickBg: image(120, 54, { frame: 'plate/row.png', size: [240, 108] }),
  cell: node(11, 11, {}),
  nameLabel: label(108, 76, { anchor: [0, 0.5], maxWidth: 122 }),
  money_bg_0: image(108, 32, { anchor: [0, 0.5], frame: 'plate/price.png', size: [122, 36], visible: false }),
  moneyIcon: sprite(128, 32, { frame: 'iconNew/ui_moneyIcon0.png', scale: 0.8, visible: false }),
  priceLabel: label(150, 32, { anchor: [0, 0.5], maxWidth: 74 }),
})
