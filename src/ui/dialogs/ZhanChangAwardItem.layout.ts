import { image, label, layout, node, sprite } from '../layout/layout'

export const zhanChangAwardItem = layout('zhanChangAwardItem.ExportJson', [700, 112], {
  bg: image(350, 56, { frame: 'boardNew/ui_board14.png', size: [700, 106] }),
  rankIcon: sprite(80, 56, { frame: 'flagNew/zhangChangRankIcon6.png' }),
  rankLabel: label(80, 24, { fontSize: 18 }),
  cellLayer1: node(170, 13, {}),
  cellLayer2: node(274, 13, {}),
  cellLayer3: node(378, 13, {}),
  cellLayer4: node(482, 13, {}),
  cellLayer5: node(586, 13, {}),
})
