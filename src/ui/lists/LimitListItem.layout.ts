import { image, label, layout, sprite } from '../layout/layout'

export const limitListItem = layout('limitListItem.ExportJson', [213, 38], {
  selectImg: image(106.5, 19, { frame: 'boardNew/ui_board16.png', size: [205, 36] }),
  levelLabel: label(106.5, 19, { fontSize: 20 }),
  selectIcon: sprite(186, 19, { frame: 'btnNew/ui_checkBox2.png', scale: 0.7 }),
})
