import { button, image, label, mainButton, popup, secondButton } from '../layout/layout'

export const numSettingPanel = popup('numSettingPanel.ExportJson', [523, 350], '入帮要求', {
  levelTitle: label(112, 235, { text: '最低等级' }),
  highMinusBtn: button(198, 235, { frame: 'btnNew/ui_reduceBtn.png' }),
  highBoard: image(312, 235, { frame: 'boardNew/ui_board10.png', size: [168, 42] }),
  minLabel: label(312, 235, { text: '0' }),
  highAddBtn: button(426, 235, { frame: 'btnNew/ui_addBtn.png' }),

  powerTitle: label(112, 169, { text: '最低战力' }),
  lowMinusBtn: button(198, 169, { frame: 'btnNew/ui_reduceBtn.png' }),
  lowBoard: image(312, 169, { frame: 'boardNew/ui_board10.png', size: [168, 42] }),
  lowLabel: label(312, 169, { text: '0' }),
  lowAddBtn: button(426, 169, { frame: 'btnNew/ui_addBtn.png' }),

  line: image(261, 102, { frame: 'boardNew/ui_board53.png', size: [430, 4] }),
  cancelBtn: secondButton(152, 58, { text: '取消' }),
  okBtn: mainButton(371, 58, { text: '确定' }),
})
