import { button, emptySign, image, label, layout, node, sprite, tileContainer } from '../../ui/layout/layout'

// From the left end of the rows: the middle of the stages, and the right end of the prices.
const stage = 402
const onePrice = 546
const allPrice = 666
const left = 359.5
const head = (x: number, text: string) => label(left + x, 560, { fontSize: 20, color: 0x795547, text })
const arrow = (x: number) => sprite(left + x, 560, { frame: 'flagNew/ui_arrowIcon2.png', rotation: 90, scale: 0.7 })

export const marketBuyGoodsViewII = layout('marketBuyGoodsViewII.ExportJson', [1200, 720], {
  sheet: image(715.5, 341, { frame: 'plate/sheet.png', size: [729, 478] }),
  headBg: image(715.5, 560, { frame: 'plate/foot.png', size: [723, 40] }),
  nameTitle: head(136, '物品'),
  jieshu: head(stage, '阶数'),
  onePriceBtn: button(left + onePrice - 38, 560, { size: [116, 40] }),
  onePriceLabel: head(onePrice - 46, '单价'),
  Image_16: arrow(onePrice - 10),
  allPriceBtn: button(left + allPrice - 38, 560, { size: [116, 40] }),
  allPriceLabel: head(allPrice - 46, '总价'),
  Image_16_0: arrow(allPrice - 10),
  itemscrollView__1: tileContainer(left, 105, { size: [712, 435] }),

  ...emptySign(715.5, 322, 'noGoods.png', '当前分类下暂无售卖的商品'),
  /** The place of the last filter. */
  filters: node(954, 601, { depth: 22 }),
})

const price = (x: number) => label(x, 54, { anchor: [1, 0.5], fontSize: 20, maxWidth: 66 })
const ingot = (x: number) => sprite(x, 54, { frame: 'iconNew/ui_moneyIcon0.png', scale: 0.7 })

export const marketGoodsItemII = layout('marketGoodsItemII.ExportJson', [712, 108], {
  clickBg: image(356, 54, { outPic: 'ui_clubImg1.png', size: [712, 108] }),
  cell: node(11, 11, {}),
  namePos: node(114, 69, {}),
  fightLabelName: label(114, 36, { anchor: [0, 0.5], fontSize: 18, color: 0x795547, text: '评分' }),
  fightLabel: label(158, 36, { anchor: [0, 0.5], fontSize: 18, color: 0x795547 }),
  pinjieLabel: label(stage, 54, { fontSize: 20, maxWidth: 70 }),
  moneyIcon1: ingot(onePrice - 86),
  onePriceLabel: price(onePrice),
  moneyIcon2: ingot(allPrice - 86),
  allPriceLabel: price(allPrice),
  arrowImg: sprite(690, 54, { frame: 'flagNew/ui_arrowIcon2.png', scale: 0.8 }),
})
