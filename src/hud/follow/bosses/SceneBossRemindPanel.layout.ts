import { button, image, label, layout, sprite } from '../../../ui/layout/layout'

export const sceneBossRemindPanel = layout('sceneBossRemindPanel.ExportJson', [200, 176], {
  bg: image(100, 88, { frame: 'plate/float.png', size: [200, 176] }),
  cellIcon: sprite(56, 112, {}),
  txtTitle: label(146, 138, { fontSize: 18, shadow: true, box: [96, 0], align: 'center' }),
  txtDes: label(146, 96, { fontSize: 18, shadow: true, box: [92, 0], align: 'center' }),
  sureBtn: button(100, 36, { frame: 'btnNew/ui_btn2_1.png', size: [148, 48], text: '立即前往' }),
  btnClose: button(190, 166, { frame: 'btnNew/ui_closeBtn.png', scale: 0.6 }),
})
