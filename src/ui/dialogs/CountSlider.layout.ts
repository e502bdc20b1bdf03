import { button, layout, node } from '../layout/layout'

export const countSlider = layout('countSlider.ExportJson', [420, 100], {
  reduceBtn: button(22, 24, { frame: 'btnNew/ui_reduceBtn.png' }),
  bar: node(79, 24, {}),
  addBtn: button(398, 24, { frame: 'btnNew/ui_addBtn.png' }),
})
