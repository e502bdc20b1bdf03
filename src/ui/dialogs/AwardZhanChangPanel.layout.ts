import { button, image, label, layout, listView } from '../layout/layout'

export const zhanChangAwardView = layout('zhanChangAwardView.ExportJson', [760, 560], {
  bg: image(380, 280, { frame: 'boardNew/ui_board1.png', size: [760, 560] }),
  tittleLabel: label(380, 531, { fontSize: 24 }),
  closeBtn: button(730, 531, { frame: 'btnNew/ui_closeBtn.png' }),
  listView: listView(30, 106, { size: [700, 386], spacing: 6 }),
  tipsLabel: label(380, 62, {}),
  okBtn: button(380, 62, { frame: 'btnNew/ui_btn2_1.png' }),
})
