import { image, label, layout, sprite } from '../layout/layout'

export const propertyItemView = layout('propertyItemView.ExportJson', [300, 30], {
  bg0: image(150, 15, { outPic: 'ui_clubImg1.png', size: [300, 30] }),
  txtName: label(14, 15, { anchor: [0, 0.5], fontSize: 18, color: 0x795547 }),
  txtValue: label(112, 15, { anchor: [0, 0.5], fontSize: 18 }),
  arrowPos: sprite(214, 15, { frame: 'iconNew/ui_arrowIcon4.png', scale: 0.7 }),
  txt_add: label(228, 15, { anchor: [0, 0.5], fontSize: 18 }),
})
