import { image, label, layout, node } from '../../layout/layout'

/** The tip stacks its parts, because their heights depend on the item. */
export const goodsItemTip = layout('goodsItemTip.ExportJson', [355, 260], {
  bg1: image(0, 0, { anchor: [0, 0], frame: 'boardNew/ui_board1.png', size: [355, 260] }),

  layerHead: node(0, 0, {}),
  nameLabel: label(177, -26, { in: 'layerHead', fontSize: 22 }),
  cellBg: node(24, -148, { in: 'layerHead' }),
  typeTitle: label(128, -84, { in: 'layerHead', anchor: [0, 0.5], fontSize: 20, text: '类型：' }),
  fightLabel: label(192, -84, { in: 'layerHead', anchor: [0, 0.5], fontSize: 20 }),
  levelTitle: label(128, -124, { in: 'layerHead', anchor: [0, 0.5], fontSize: 20, text: '需要等级：' }),
  fightLabel1: label(228, -124, { in: 'layerHead', anchor: [0, 0.5], fontSize: 20 }),
})
