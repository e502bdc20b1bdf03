import { image, label, layout, sideButton } from '../../../ui/layout/layout'

export const copyCDclearView = layout('copyCDclearView.ExportJson', [196, 150], {
  bg: image(98, 75, { frame: 'plate/letter.png', size: [196, 150] }),
  title: label(20, 116, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, text: '冷却时间' }),
  txtTime: label(176, 116, { anchor: [1, 0.5] }),
  btnDo: sideButton(98, 51, { size: [156, 54], text: '清除' }),
})
