import { image, label, layout, mainButton, sideButton, sprite } from '../../../ui/layout/layout'

const LINE_PICTURE = 'boardNew/ui_board53.png'

/** A pattern in the weapon: its attributes, those of the next level, and the price. */
export const longWenInsertOneView = layout('longWenInsertOneView.ExportJson', [374, 534], {
  bg0: sprite(187, 262, { outPic: 'longWenOneBack.png' }),
  txtName: label(187, 494, { maxWidth: 326 }),
  line: image(187, 346, { frame: LINE_PICTURE, size: [326, 4] }),
  txtNow: label(187, 322, { text: '当前属性', fontSize: 18, color: 0x795547 }),

  head0: image(187, 240, { frame: LINE_PICTURE, size: [326, 4] }),
  txt0: label(187, 217, { text: '下级属性', fontSize: 18, color: 0x795547 }),
  bg1: image(187, 102, { frame: 'plate/price.png', size: [326, 36] }),
  txt1: label(40, 102, { anchor: [0, 0.5], text: '消耗', fontSize: 20, color: 0x795547 }),
  icon: sprite(184, 102, { frame: 'iconNew/ui_jinghua.png' }),

  btnChange: sideButton(100, 42, { text: '替换' }),
  btnUp: mainButton(268, 42),
})
