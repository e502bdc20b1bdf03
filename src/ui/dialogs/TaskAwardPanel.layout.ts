import { button, image, label, layout, node } from '../layout/layout'

export const taskAwardPanel = layout('taskAwardPanel.ExportJson', [523, 350], {
  bg: image(261.5, 175, { frame: 'boardNew/ui_board1.png', size: [523, 350] }),
  titleLabel: label(261, 321, { fontSize: 24, text: '提示' }),
  closeBtn: button(493, 321, { frame: 'btnNew/ui_closeBtn.png' }),
  textLabel: label(261, 266, { color: 0x245ebd }),
  awards: node(261, 186, {}),
  line: image(261, 112, { frame: 'boardNew/ui_board53.png', size: [450, 4] }),
  okBtn: button(261, 62, { frame: 'btnNew/ui_btn2_1.png', text: '确 定' }),
  againBtn: button(150, 62, { frame: 'btnNew/ui_btn2_2.png', text: '再来一次', fontSize: 20 }),
})
