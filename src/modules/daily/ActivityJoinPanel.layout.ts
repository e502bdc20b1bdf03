import { button, image, label, layout, node } from '../../ui/layout/layout'

export const activityJoinPanel = layout('ActivityJoinPanel.ExportJson', [200, 176], {
  bg: image(100, 88, { frame: 'plate/float.png', size: [200, 176] }),
  txtName: label(100, 154, { fontSize: 18, color: 0xe2b254, shadow: true, maxWidth: 150 }),
  cell: node(57, 60, {}),
  joinBtn: button(100, 36, { frame: 'btnNew/ui_btn2_1.png', size: [148, 48], text: '立即参加' }),
  closeBtn: button(190, 166, { frame: 'btnNew/ui_closeBtn.png', scale: 0.6 }),
})
