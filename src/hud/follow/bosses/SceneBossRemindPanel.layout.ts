import { button, image, label, layout, sprite } from '../../../ui/layout/layout'

export const sceneBossRemindPanel = layout('sceneBossRemindPanel.ExportJson', [200, 176], {
  bg: image(100, 88, { frame: 'plate/float.png', size: [200, 176] }),
  cellIcon: sprite(52, 104, { outPic: 'activityIcon/8.png' }),
  txtTitle: label(100, 154, { fontSize: 18, color: 0xe2b254, shadow: true }),
  txtDes: label(140, 104, { fontSize: 18, color: 0xf3ebdf, shadow: true, box: [100, 0], align: 'center' }),
  sureBtn: button(100, 36, { frame: 'btnNew/ui_btn2_1.png', size: [148, 48], text: '立即前往' }),
  btnClose: button(190, 166, { frame: 'btnNew/ui_closeBtn.png', scale: 0.6 }),
})
