import { button, image, label, layout, node, sprite, tileContainer } from '../../ui/layout/layout'

/** The shopkeeper on the left, the offers on the right, the money above them. */
export const shopTabPanel = layout('shopTabPanel.ExportJson', [1200, 720], {
  headPic: sprite(240, 337.5, { outPic: 'shop/head/1.png' }),
  note: image(240, 86, { frame: 'plate/note.png', size: [257, 68] }),
  despLabel: label(240, 87, { fontSize: 18, color: 0xf3ebdf, shadow: true }),
  goldPos: node(478, 617, {}),
  chargeBtn: button(1017.5, 614, { outPic: 'shop/chargeBtn.png', size: [125, 51] }),
  itemContainer__1: tileContainer(401, 36, { size: [679, 546] }),
})

export const shopTabItemView = layout('shopTabItemView.ExportJson', [336, 108], {
  bg: image(168, 54, { frame: 'plate/row.png', size: [336, 108] }),
  cellLayer: node(11, 11, {}),
  bindBg: image(43, 17, { in: 'cellLayer', frame: 'boardNew/ui_grayBoard.png', size: [78, 25], visible: false }),
  cellNumLabel: label(77, 17, {
    in: 'cellLayer',
    anchor: [1, 0.5],
    fontSize: 18,
    depth: 9,
    shadow: true,
    maxWidth: 74,
  }),
  nameLabel: label(112, 76, { anchor: [0, 0.5], fontSize: 22, maxWidth: 162 }),
  priceLayer: node(112, 14, {}),
  priceBg: image(0, 18, { in: 'priceLayer', anchor: [0, 0.5], frame: 'plate/price.png', size: [148, 36] }),
  costPic: sprite(22, 18, { in: 'priceLayer' }),
  numLabel: label(46, 18, { in: 'priceLayer', anchor: [0, 0.5], fontSize: 22, maxWidth: 98 }),
  warningLabel: label(112, 32, { anchor: [0, 0.5], fontSize: 20, color: 0x795547 }),
  flagPic: sprite(306, 90, { frame: 'flagNew/act_discount_100.png', visible: false }),
})
