import { label, mainButton, node, popup, secondButton } from '../layout/layout'

export const itemDragPanel = popup('itemDragPanel.ExportJson', [574, 400], '', {
  cell: node(244, 250, {}),
  txtName: label(287, 224, { fontSize: 22, maxWidth: 490 }),
  slider: node(155, 130, { depth: 20 }),
  btnCancel: secondButton(178, 58, { text: '取消' }),
  btnDo: mainButton(396, 58, { text: '确定' }),
})
