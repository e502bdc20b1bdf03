import { button, image, label, layout, mainButton, node } from '../layout/layout'

export const itemAlertPanel = layout('itemAlertPanel.ExportJson', [523, 402], {
  bg: image(261.5, 201, { frame: 'boardNew/ui_board1.png', size: [523, 402] }),
  titleLabel: label(261, 377, { fontSize: 24 }),
  closeBtn: button(495, 374, { frame: 'btnNew/ui_closeBtn.png' }),
  point_2: node(218, 134, {}),
  line: image(261, 102, { frame: 'boardNew/ui_board53.png', size: [430, 4] }),
  btn1: mainButton(371, 58),
  btn2: button(152, 58, { frame: 'btnNew/ui_btn2_2.png', size: [172, 54], fontSize: 24 }),
})
