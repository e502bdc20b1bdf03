import { button, image, label, layout, node } from '../layout/layout'

export const taskAwardView = layout('taskAwardView.ExportJson', [523, 470], {
  bg: image(261.5, 235, { frame: 'boardNew/ui_board1.png', size: [523, 470] }),
  titleLabel: label(261, 441, { fontSize: 24, text: '任务详情' }),
  closeBtn: button(493, 441, { frame: 'btnNew/ui_closeBtn.png' }),
  delLabel: label(261, 356, { box: [450, 84] }),
  taskNumsLabel: label(261, 296, {}),
  line: image(261, 268, { frame: 'boardNew/ui_board53.png', size: [450, 4] }),
  awards: node(66, 118, {}),
  goBtn: button(261, 62, { frame: 'btnNew/ui_btn2_1.png' }),
})
