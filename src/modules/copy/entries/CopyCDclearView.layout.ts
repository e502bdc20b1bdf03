import { label, layout, sideButton, sprite } from '../../../ui/layout/layout'

export const copyCDclearView = layout('copyCDclearView.ExportJson', [220, 150], {
  bg: sprite(110, 75, { outPic: 'clearCD.png' }),
  title: label(24, 116, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, text: '冷却时间' }),
  txtTime: label(196, 116, { anchor: [1, 0.5] }),
  btnDo: sideButton(110, 51, { size: [172, 54], text: '清 除' }),
})
