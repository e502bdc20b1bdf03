import { button, image, label, layout, mainButton, node } from '../layout/layout'

export const taskAwardPanel = layout('taskAwardPanel.ExportJson', [523, 350], {
  bg: image(261.5, 175, { frame: 'boardNew/ui_board1.png', size: [523, 350] }),
  titleLabel: label(261, 325, { fontSize: 24, text: '提示' }),
  closeBtn: button(495, 322, { frame: 'btnNew/ui_closeBtn.png' }),
  textLabel: label(261, 266, { color: 0x245ebd }),
  awards: node(261, 182, {}),
  line: image(261, 102, { frame: 'boardNew/ui_board53.png', size: [430, 4] }),
  okBtn: mainButton(261, 58, { text: '确 定' }),
  againBtn: button(152, 58, { frame: 'btnNew/ui_btn2_2.png', size: [172, 54], text: '再来一次', fontSize: 24 }),
})
