import { image, label, mainButton, node, popup } from '../layout/layout'

export const warMoLingJiTanAwardPanel = popup('warMoLingJiTanAwardPanel.ExportJson', [523, 350], '奖励', {
  scoreLabel: label(261, 266, {}),
  cell1: node(118, 139, {}),
  cell2: node(218, 139, {}),
  cell3: node(318, 139, {}),
  line: image(261, 102, { frame: 'boardNew/ui_board53.png', size: [430, 4] }),
  okBtn: mainButton(261, 58, { text: '确定' }),
})
