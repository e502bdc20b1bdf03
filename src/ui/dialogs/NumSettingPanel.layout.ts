import { button, image, label, layout } from '../layout/layout'

export const numSettingPanel = layout('numSettingPanel.ExportJson', [523, 350], {
  bg: image(261.5, 175, { frame: 'boardNew/ui_board1.png', size: [523, 350] }),
  titleLabel: label(261, 321, { fontSize: 24, text: '入帮要求' }),
  closeBtn: button(493, 321, { frame: 'btnNew/ui_closeBtn.png' }),

  levelTitle: label(120, 232, { text: '最低等级' }),
  highMinusBtn: button(210, 232, { frame: 'btnNew/ui_reduceBtn.png' }),
  highBoard: image(320, 232, { frame: 'boardNew/ui_board10.png', size: [160, 42] }),
  minLabel: label(320, 232, { text: '0' }),
  highAddBtn: button(430, 232, { frame: 'btnNew/ui_addBtn.png' }),

  powerTitle: label(120, 166, { text: '最低战力' }),
  lowMinusBtn: button(210, 166, { frame: 'btnNew/ui_reduceBtn.png' }),
  lowBoard: image(320, 166, { frame: 'boardNew/ui_board10.png', size: [160, 42] }),
  lowLabel: label(320, 166, { text: '0' }),
  lowAddBtn: button(430, 166, { frame: 'btnNew/ui_addBtn.png' }),

  line: image(261, 112, { frame: 'boardNew/ui_board53.png', size: [450, 4] }),
  cancelBtn: button(150, 62, { frame: 'btnNew/ui_btn2_2.png', text: '取 消' }),
  okBtn: button(372, 62, { frame: 'btnNew/ui_btn2_1.png', text: '确 定' }),
})
