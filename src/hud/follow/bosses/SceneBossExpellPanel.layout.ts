import { button, label, layout, sprite } from '../../../ui/layout/layout'

export const bossExpellPanel = layout('bossExpellPanel.ExportJson', [760, 230], {
  imgBg: sprite(380, 135, { outPic: 'boss/expellPnlBg.png' }),
  imgNote: sprite(380, 190, { outPic: 'boss/expellNote.png', depth: 1 }),
  Label_bossName: label(380, 140, { fontSize: 22, color: 0xe2b254, depth: 1 }),
  Label_note1: label(380, 106, { fontSize: 20, color: 0xf3ebdf, depth: 1 }),
  Button_enter: button(380, 34, { frame: 'btnNew/ui_btn2_1.png', fontSize: 20, depth: 1 }),
})
