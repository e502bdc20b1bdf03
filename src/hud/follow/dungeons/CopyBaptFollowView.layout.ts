import { image, label, layout, node } from '../../../ui/layout/layout'

const row = { anchor: [0, 0.5] as [number, number], fontSize: 18, color: 0xf3ebdf, shadow: true as const }

export const copyBaptFollowView = layout('copyBaptFollowView.ExportJson', [229, 256], {
  bg: image(114.5, 128, { frame: 'plate/float.png', size: [229, 256] }),
  title: label(114.5, 234, { fontSize: 20, color: 0xe2b254, shadow: true, text: '击杀顺序' }),
  txtSec: label(114.5, 196, { fontSize: 20, color: 0xf3ebdf, shadow: true }),
  line0: image(114.5, 174, { frame: 'boardNew/ui_board53.png', size: [190, 4] }),
  txtName0: label(22, 148, row),
  txtValue0: label(150, 148, row),
  txtName1: label(22, 110, row),
  txtValue1: label(150, 110, row),
  txtName2: label(22, 72, row),
  txtValue2: label(150, 72, row),
  txtName3: label(22, 34, row),
  txtValue3: label(150, 34, row),
  /** What has dropped so far, beside the way out. */
  itemLayer: node(990, 220, {}),
  itemBg: image(80, 28, { in: 'itemLayer', frame: 'plate/float.png', size: [160, 48] }),
  itemCaption: label(16, 28, { ...row, in: 'itemLayer', text: '获得奖励' }),
})
