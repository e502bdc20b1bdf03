import { image, label, mainButton, node, popup, secondButton } from '../layout/layout'

export const resRescoverElectView = popup('resRescoverElectView.ExportJson', [560, 400], '资源找回', {
  allCountLabel: label(280, 316, { box: [476, 0] }),
  slider: node(70, 178, {}),
  costLabel: label(280, 138, { box: [500, 0], fontSize: 20 }),
  line: image(280, 102, { frame: 'boardNew/ui_board53.png', size: [476, 4] }),
  okBtn: mainButton(389, 58, { text: '找回' }),
  resBtn: secondButton(171, 58, { text: '取消' }),
})
