import { image, label, layout, node, tileContainer } from '../../ui/layout/layout'

export const buffPanel = layout('buffPanel.ExportJson', [305, 360], {
  scrollView__1: tileContainer(0, 0, { size: [305, 360] }),
})

export const buffItem = layout('buffItem.ExportJson', [305, 82], {
  ground: image(152.5, 41, { frame: 'boardNew/ui_board212.png', size: [305, 82] }),
  cell: node(21, 61, { scale: 0.85 }),
  nameLabel: label(50, 61, { anchor: [0, 0.5], fontSize: 20, color: 0xf6dfa4 }),
  timeLabel: label(292, 61, { anchor: [1, 0.5], fontSize: 18, color: 0xf3ebdf }),
})
