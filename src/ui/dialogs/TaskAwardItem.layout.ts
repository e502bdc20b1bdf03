import { label, layout, node } from '../layout/layout'

export const taskAwardItem = layout('taskAwardItem.ExportJson', [120, 122], {
  itemBg: node(17, 34, {}),
  nameLabel: label(60, 16, { fontSize: 18 }),
})
