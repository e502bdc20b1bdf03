import { button, emptySign, image, label, layout, mainButton, node, sprite, title } from '../../ui/layout/layout'

const SIZE = [960, 664] as const

/** The looks for sale, next to each other. */
export const xuanZhuangShopPanel = layout('xuanZhuangShopPanel.ExportJson', [...SIZE], {
  bg: sprite(SIZE[0] / 2, SIZE[1] / 2, { outPic: 'xuanZhuangShopBg.png' }),
  titleLabel: title(SIZE[0] / 2, 638, '限时幻装'),
  closeBtn: button(SIZE[0] - 28, 636, { frame: 'btnNew/ui_closeBtn.png' }),
  timeCaption: label(SIZE[0] / 2 - 8, 586, { text: '剩余时间', anchor: [1, 0.5], fontSize: 20, color: 0x795547 }),
  timeLabel: label(SIZE[0] / 2 + 8, 586, { anchor: [0, 0.5], fontSize: 20 }),
  ...emptySign(SIZE[0] / 2, 300, 'noGoods.png', '今日没有幻装出售'),
})

const ITEM = [278, 524] as const
const MIDDLE = 139
const PRICE_Y = 102
const onScene = { color: 0xf3ebdf, shadow: true } as const

/** A look on its stage, above its price. */
export const xuanZhuangShopItem = layout('xuanZhuangShopItem.ExportJson', [...ITEM], {
  bg: sprite(MIDDLE, ITEM[1] / 2, { outPic: 'xuanZhuangShopItemBg.png' }),
  nameBand: image(MIDDLE, 498, { frame: 'barNew/ui_bar26.png', size: [266, 38], depth: 2 }),
  nameLabel: label(MIDDLE, 498, { fontSize: 22, maxWidth: 220, depth: 2, ...onScene }),
  typeFlag: sprite(40, 460, {}),
  maxLevelFlag: sprite(236, 422, { frame: 'flagNew/ui_isDone.png', scale: 0.6, visible: false }),
  characterView: node(209, 212, { scale: 0.7, depth: 1 }),
  figurePos: node(-100, 25, { in: 'characterView' }),
  combatLabel: label(262, 460, { anchor: [1, 0.5], fontSize: 20, depth: 2, ...onScene }),

  buyBtn: mainButton(MIDDLE, 160, { size: [125, 54], text: '购买' }),
  priceIcon: sprite(MIDDLE - 34, PRICE_Y, { frame: 'iconNew/ui_moneyIcon0.png', scale: 0.8 }),
  priceLabel: label(MIDDLE - 12, PRICE_Y, { anchor: [0, 0.5], fontSize: 24 }),
  sellOutFlag: sprite(MIDDLE, 130, { frame: 'flagNew/ui_missFlag.png', visible: false }),
  countLabel: label(MIDDLE - 48, 58, { fontSize: 20 }),
  limitCaption: label(MIDDLE + 24, 58, { text: '剩余', fontSize: 20, color: 0x795547 }),
  limitLabel: label(MIDDLE + 52, 58, { anchor: [0, 0.5], fontSize: 20 }),
})
