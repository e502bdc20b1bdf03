import { button, label, layout, listView, mainButton, sprite } from '../layout/layout'

export const zhanChangAwardView = layout('zhanChangAwardView.ExportJson', [880, 550], {
  bg: sprite(440, 275, { outPic: 'ui_panelBg1.png' }),
  tittleLabel: label(440, 525, { fontSize: 24 }),
  closeBtn: button(852, 522, { frame: 'btnNew/ui_closeBtn.png' }),
  listView: listView(42, 104, { size: [796, 384], spacing: 6 }),
  tipsLabel: label(440, 58, {}),
  okBtn: mainButton(440, 58),
})
