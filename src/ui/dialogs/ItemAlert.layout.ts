import { button, image, label, layout, node } from '../layout/layout'

export const itemAlertPanel = layout('itemAlertPanel.ExportJson', [523, 402], {
  bg: image(261.5, 201, { frame: 'boardNew/ui_board1.png', size: [523, 402] }),
  titleLabel: label(261, 373, { fontSize: 24 }),
  closeBtn: button(493, 373, { frame: 'btnNew/ui_closeBtn.png' }),
  point_0: node(261, 290, {}),
  point_1: node(261, 232, {}),
  point_2: node(218, 138, {}),
  line: image(261, 108, { frame: 'boardNew/ui_board53.png', size: [450, 4] }),
  btn1: button(372, 62, { frame: 'btnNew/ui_btn2_1.png' }),
  btn2: button(150, 62, { frame: 'btnNew/ui_btn2_2.png' }),
})
