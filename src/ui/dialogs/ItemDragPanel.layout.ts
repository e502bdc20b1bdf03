import { button, label, mainButton, node, popup } from '../layout/layout'

export const itemDragPanel = popup('itemDragPanel.ExportJson', [574, 400], '', {
  cell: node(244, 250, {}),
  txtName: label(287, 224, { fontSize: 22, mostWidth: 490 }),
  slider: node(155, 130, { depth: 20 }),
  btnCancel: button(178, 58, { frame: 'btnNew/ui_btn2_2.png', size: [172, 54], text: '取 消', fontSize: 24 }),
  btnDo: mainButton(396, 58, { text: '确 定' }),
})
