import { button, checkBox, image, label, layout } from '../layout/layout'

export const alertPanel = layout('alertPanel.ExportJson', [523, 402], {
  bg: image(261.5, 201, { frame: 'boardNew/ui_board1.png', size: [523, 402] }),
  titleLabel: label(261, 373, { fontSize: 24 }),
  closeBtn: button(493, 373, { frame: 'btnNew/ui_closeBtn.png' }),
  line0: image(261, 108, { frame: 'boardNew/ui_board53.png', size: [450, 4] }),
  checkBox: checkBox(180, 134, { fontSize: 20 }),
  btn1: button(372, 62, { frame: 'btnNew/ui_btn2_1.png' }),
  btn2: button(150, 62, { frame: 'btnNew/ui_btn2_2.png' }),
})
