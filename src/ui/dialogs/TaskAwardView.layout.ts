import { image, label, mainButton, node, popup } from '../layout/layout'

export const taskAwardView = popup('taskAwardView.ExportJson', [523, 470], '任务详情', {
  description: node(42, 314, {}),
  taskNumsLabel: label(261, 292, {}),
  line: image(261, 264, { frame: 'boardNew/ui_board53.png', size: [430, 4] }),
  awards: node(66, 114, {}),
  goBtn: mainButton(261, 58),
})
