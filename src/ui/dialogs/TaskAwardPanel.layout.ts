import { image, label, mainButton, node, popup, secondButton } from '../layout/layout'

export const taskAwardPanel = popup('taskAwardPanel.ExportJson', [523, 350], '提示', {
  textLabel: label(261, 266, { color: 0x245ebd }),
  awards: node(261, 182, {}),
  line: image(261, 102, { frame: 'boardNew/ui_board53.png', size: [430, 4] }),
  okBtn: mainButton(261, 58, { text: '确定' }),
  againBtn: secondButton(152, 58, { text: '再来一次' }),
})
