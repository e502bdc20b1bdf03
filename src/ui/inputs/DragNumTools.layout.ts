import { button, layout } from '../layout/layout'

/** The bar is between the buttons, and its left end is the origin. */
export const dragNumTools = layout('dragNumTools.ExportJson', [0, 0], {
  btnSub: button(-32, 0, { frame: 'btnNew/ui_reduceBtn.png' }),
  btnAdd: button(296, 0, { frame: 'btnNew/ui_addBtn.png' }),
})
