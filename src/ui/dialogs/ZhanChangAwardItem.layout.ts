import { image, label, layout, node, sprite } from '../layout/layout'

export const zhanChangAwardItem = layout('zhanChangAwardItem.ExportJson', [796, 110], {
  bg: image(398, 55, { frame: 'plate/row.png', size: [796, 110] }),
  rankIcon: sprite(120, 55, { frame: 'flagNew/zhangChangRankIcon6.png' }),
  rankLabel: label(120, 24, { fontSize: 20 }),
  cellLayer1: node(310, 12, {}),
  cellLayer2: node(404, 12, {}),
  cellLayer3: node(498, 12, {}),
  cellLayer4: node(592, 12, {}),
  cellLayer5: node(686, 12, {}),
})
