import { image, label, layout, sprite } from '../../layout/layout'

export const tipRow = layout('tipRow.ExportJson', [307, 42], {
  captionLabel: label(0, 21, { anchor: [0, 0.5], fontSize: 20 }),
  plate: image(188, 21, { frame: 'boardNew/ui_board49.png', size: [238, 42] }),
  icon: sprite(92, 21, {}),
  valueLabel: label(188, 21, { fontSize: 22 }),
})
