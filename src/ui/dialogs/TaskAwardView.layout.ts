import { button, image, label, layout, mainButton, node } from '../layout/layout'

export const taskAwardView = layout('taskAwardView.ExportJson', [523, 470], {
  bg: image(261.5, 235, { frame: 'boardNew/ui_board1.png', size: [523, 470] }),
  titleLabel: label(261, 445, { fontSize: 24, text: '任务详情' }),
  closeBtn: button(495, 442, { frame: 'btnNew/ui_closeBtn.png' }),
  description: node(42, 314, {}),
  taskNumsLabel: label(261, 292, {}),
  line: image(261, 264, { frame: 'boardNew/ui_board53.png', size: [430, 4] }),
  awards: node(66, 114, {}),
  goBtn: mainButton(261, 58),
})
