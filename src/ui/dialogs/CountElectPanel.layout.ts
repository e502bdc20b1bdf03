import { button, image, label, layout, mainButton, node } from '../layout/layout'

export const resRescoverElectView = layout('resRescoverElectView.ExportJson', [560, 400], {
  bg: image(280, 200, { frame: 'boardNew/ui_board1.png', size: [560, 400] }),
  titleLabel: label(280, 375, { fontSize: 24, text: '资源找回' }),
  closeBtn: button(532, 372, { frame: 'btnNew/ui_closeBtn.png' }),
  allCountLabel: label(280, 316, { box: [476, 0] }),
  slider: node(70, 178, {}),
  costLabel: label(280, 138, { box: [500, 0], fontSize: 20 }),
  line: image(280, 102, { frame: 'boardNew/ui_board53.png', size: [476, 4] }),
  okBtn: mainButton(389, 58, { text: '找 回' }),
  resBtn: button(171, 58, { frame: 'btnNew/ui_btn2_2.png', size: [172, 54], text: '取 消', fontSize: 24 }),
})
