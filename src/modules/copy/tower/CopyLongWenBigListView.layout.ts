import { image, label, layout, sprite, tileContainer } from '../../../ui/layout/layout'

export const copyLongWenBigLstView = layout('copyLongWenBigLstView.ExportJson', [984, 430], {
  itemLayer__1: tileContainer(0, 0, { size: [984, 430], direction: 'horizontal' }),
})

export const copyLongWenBigItemView = layout('copyLongWenBigItemView.ExportJson', [143, 430], {
  bg0: sprite(71.5, 215, { outPic: 'copyLongWen/copyLongWenBigBack.png' }),
  txtIndex: label(71.5, 398, { fontSize: 20, color: 0x795547 }),
  txt1: label(71.5, 292, { box: [32, 0], fontSize: 32, color: 0x64312c }),
  txt2: label(71.5, 180, { box: [102, 0], fontSize: 20, color: 0x795547 }),
  selectImg: image(71.5, 215, { frame: 'plate/around.png', size: [143, 430], visible: false }),
})
