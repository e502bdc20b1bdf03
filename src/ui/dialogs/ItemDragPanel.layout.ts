import { button, image, label, layout, mainButton, node } from '../layout/layout'

export const itemDragPanel = layout('itemDragPanel.ExportJson', [574, 400], {
  bg: image(287, 200, { frame: 'boardNew/ui_board1.png', size: [574, 400] }),
  titleLabel: label(287, 375, { fontSize: 24 }),
  closeBtn: button(546, 372, { frame: 'btnNew/ui_closeBtn.png' }),
  cell: node(244, 250, {}),
  txtName: label(287, 224, { fontSize: 22, mostWidth: 490 }),
  slider: node(155, 130, { depth: 20 }),
  btnCancel: button(178, 58, { frame: 'btnNew/ui_btn2_2.png', size: [172, 54], text: '取 消', fontSize: 24 }),
  btnDo: mainButton(396, 58, { text: '确 定' }),
})
