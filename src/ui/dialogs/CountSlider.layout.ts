import { button, image, label, layout, loadingBar } from '../layout/layout'

export const countSlider = layout('countSlider.ExportJson', [420, 100], {
  reduceBtn: button(22, 24, { frame: 'btnNew/ui_reduceBtn.png' }),
  track: image(210, 24, { frame: 'barNew/ui_expBack0.png', size: [262, 24] }),
  bar: loadingBar(210, 24, { frame: 'barNew/ui_expBack1.png', size: [262, 24] }),
  addBtn: button(398, 24, { frame: 'btnNew/ui_addBtn.png' }),
  knob: button(210, 24, { frame: 'btnNew/ui_btn59.png' }),
  countBg: image(20, 62, { in: 'knob', frame: 'boardNew/ui_board52.png' }),
  countLabel: label(20, 66, { in: 'knob', fontSize: 20, color: 0xf3ebdf }),
})
