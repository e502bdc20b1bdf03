import { button, image, label, layout } from '../layout/layout'

export const numberInputView = layout('numberInputView.ExportJson', [216, 50], {
  minusBtn: button(24, 25, { frame: 'btnNew/ui_reduceBtn.png' }),
  numBoard: image(108, 25, { frame: 'boardNew/ui_board10.png', size: [104, 42] }),
  numLabel: label(108, 25, { fontSize: 24 }),
  addBtn: button(192, 25, { frame: 'btnNew/ui_addBtn.png' }),
})
