import { image, mainButton, node, popup, secondButton } from '../layout/layout'

export const itemAlertPanel = popup('itemAlertPanel.ExportJson', [523, 402], '', {
  point_2: node(218, 134, {}),
  line: image(261, 102, { frame: 'boardNew/ui_board53.png', size: [430, 4] }),
  btn1: mainButton(371, 58),
  btn2: secondButton(152, 58),
})
