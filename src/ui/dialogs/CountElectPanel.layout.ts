import { button, image, label, layout, node } from '../layout/layout'

export const resRescoverElectView = layout('resRescoverElectView.ExportJson', [560, 400], {
  bg: image(280, 200, { frame: 'boardNew/ui_board1.png', size: [560, 400] }),
  titleLabel: label(280, 371, { fontSize: 24, text: '资源找回' }),
  closeBtn: button(530, 371, { frame: 'btnNew/ui_closeBtn.png' }),
  allCountLabel: label(280, 312, { box: [500, 0] }),
  slider: node(70, 178, {}),
  costLabel: label(280, 142, { box: [500, 0], fontSize: 20 }),
  line: image(280, 108, { frame: 'boardNew/ui_board53.png', size: [480, 4] }),
  okBtn: button(392, 62, { frame: 'btnNew/ui_btn2_1.png', text: '找 回' }),
  resBtn: button(168, 62, { frame: 'btnNew/ui_btn2_2.png', text: '取 消' }),
})
