import { image, label, layout, node } from '../layout/layout'

export const equipGrid = layout('equipGrid.ExportJson', [100, 122], {
  cellImg: node(7, 30, { size: [86, 86] }),
  imgIcon: image(76, 48, { frame: 'iconNew/arrowSmall.png', depth: 1 }),
  equipPosName: label(50, 14, { fontSize: 20 }),
})
