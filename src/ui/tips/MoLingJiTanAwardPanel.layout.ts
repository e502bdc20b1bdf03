import { button, image, label, layout, mainButton, node } from '../layout/layout'

export const warMoLingJiTanAwardPanel = layout('warMoLingJiTanAwardPanel.ExportJson', [523, 350], {
  bg: image(261.5, 175, { frame: 'boardNew/ui_board1.png', size: [523, 350] }),
  titleLabel: label(261, 325, { fontSize: 24, text: '奖励' }),
  closeBtn: button(495, 322, { frame: 'btnNew/ui_closeBtn.png' }),
  scoreLabel: label(261, 266, {}),
  cell1: node(118, 139, {}),
  cell2: node(218, 139, {}),
  cell3: node(318, 139, {}),
  line: image(261, 102, { frame: 'boardNew/ui_board53.png', size: [430, 4] }),
  okBtn: mainButton(261, 58, { text: '确 定' }),
})
