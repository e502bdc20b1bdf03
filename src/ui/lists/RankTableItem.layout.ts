import { image, label, layout, sprite } from '../layout/layout'

export const rankTableItem = layout('rankTableItem.ExportJson', [825, 58], {
  line: image(400, 1, { frame: 'boardNew/ui_board53.png', size: [780, 4], opacity: 110 }),
  rankIcon: sprite(70, 29, { scale: 0.75 }),
  rankNumLabel: label(70, 29, { fontSize: 20 }),
  mingPos: sprite(187, 29, { anchor: [0, 0.5] }),
  txtName: label(265, 29, { anchor: [0, 0.5], fontSize: 20, maxWidth: 150 }),
})
