import { button, image, label, layout, node } from '../../ui/layout/layout'

export const betterEquipPanel = layout('betterEquipPanel.ExportJson', [200, 176], {
  bg: image(100, 88, { frame: 'plate/float.png', size: [200, 176] }),
  cell: node(13, 76, {}),
  txtNote: label(150, 138, { fontSize: 18, color: 0x8fdc7c, shadow: true, text: '获得物品' }),
  txtDes: label(150, 122, { anchor: [0.5, 1], fontSize: 18, shadow: true, box: [92, 0], align: 'center' }),
  sureBtn: button(100, 36, { frame: 'btnNew/ui_btn2_1.png', size: [148, 48] }),
  btnClose: button(190, 166, { frame: 'btnNew/ui_closeBtn.png', scale: 0.6 }),
})
