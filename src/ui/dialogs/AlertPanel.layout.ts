import { checkBox, image, mainButton, popup, secondButton } from '../layout/layout'

export const alertPanel = popup('alertPanel.ExportJson', [523, 402], '', {
  line0: image(261, 102, { frame: 'boardNew/ui_board53.png', size: [430, 4] }),
  checkBox: checkBox(180, 130, { text: '今日不再提示', fontSize: 20 }),
  btn1: mainButton(371, 58),
  btn2: secondButton(152, 58),
})
