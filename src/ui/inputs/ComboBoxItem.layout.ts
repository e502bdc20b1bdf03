import { image, label, layout } from '../layout/layout'

export const comboBoxItem = layout('comboBoxItem.ExportJson', [120, 41], {
  line: image(60, 0, { frame: 'boardNew/ui_board53.png', size: [110, 2] }),
  itemLabel: label(60, 20, { fontSize: 20, maxWidth: 112 }),
})
