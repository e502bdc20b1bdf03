import { image, label, layout, node, sideButton, tileContainer } from '../../ui/layout/layout'

export const socreShopPanel = layout('socreShopPanel.ExportJson', [1200, 720], {
  scoreTitle: label(113, 559, { anchor: [0, 0.5], text: '寻宝积分', fontSize: 20, color: 0x795547 }),
  scoreLabel: label(205, 559, { anchor: [0, 0.5], fontSize: 24 }),
  scrollView__1: tileContainer(110, 36, { size: [970, 499] }),
})

/** The item on the left, the price on the right. */
export const socreShopItem = layout('socreShopItem.ExportJson', [485, 119], {
  bg: image(242.5, 59.5, { frame: 'plate/row.png', size: [479, 113] }),
  cell: node(17, 16.5, {}),
  nameLabel: label(115, 94, { anchor: [0, 0.5], fontSize: 22, maxWidth: 212 }),
  descLabel: label(115, 45, { anchor: [0, 0.5], fontSize: 18, color: 0x795547, box: [218, 0], align: 'left' }),
  priceBg: image(406, 84, { frame: 'plate/price.png', size: [122, 36] }),
  priceTitle: label(355, 84, { anchor: [0, 0.5], text: '积分', fontSize: 18, color: 0x795547 }),
  priceLabel: label(457, 84, { anchor: [1, 0.5], fontSize: 22, maxWidth: 62 }),
  getBtn: sideButton(406, 36, { text: '兑换', size: [122, 50] }),
})
