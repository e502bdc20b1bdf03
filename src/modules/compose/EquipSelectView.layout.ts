import { image, label, layout, node, sprite } from '../../ui/layout/layout'

export const composeEquipSelectView = layout('composeEquipSelectView.ExportJson', [722, 544], {
  typeListView: node(6, 78, {}),
  emptyBg: sprite(361, 300, { outPic: 'noGoods.png' }),
  emptyLabel: label(361, 180, { text: '暂无可合成的装备', color: 0x795547 }),
})

export const composeEquipTypeItem = layout('composeEquipTypeItem.ExportJson', [234, 104], {
  bg: image(117, 52, { frame: 'plate/row.png', size: [234, 104] }),
  cell: node(9, 9, {}),
  nameLabel: label(111, 52, { anchor: [0, 0.5] }),
})
