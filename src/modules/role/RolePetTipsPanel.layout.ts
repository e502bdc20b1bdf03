import { button, image, label, layout, node, sprite } from '../../ui/layout/layout'

/** A message about a pet, above the skills. */
export const rolePetAlertPanel = layout('rolePetAlertPanel.ExportJson', [240, 176], {
  bg: image(120, 88, { frame: 'plate/float.png', size: [240, 176] }),
  cell: node(13, 76, { size: [86, 86] }),
  headImg: sprite(43, 43, { in: 'cell' }),
  txtTitle: label(166, 142, { fontSize: 20, color: 0xf6dfa4, shadow: true }),
  txtDes: label(166, 126, {
    anchor: [0.5, 1],
    fontSize: 18,
    color: 0xf3ebdf,
    shadow: true,
    box: [130, 0],
    align: 'center',
  }),
  sureBtn: button(120, 36, { frame: 'btnNew/ui_btn2_1.png', size: [172, 48] }),
  btnClose: button(230, 166, { frame: 'btnNew/ui_closeBtn.png', scale: 0.6 }),
})
