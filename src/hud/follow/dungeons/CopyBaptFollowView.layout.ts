import { image, label, node } from '../../../ui/layout/layout'
import { followLayout, value } from '../followNodes'

export const copyBaptFollowView = followLayout('copyBaptFollowView.ExportJson', 256, '击杀顺序', {
  txtSec: label(114.5, 196, { fontSize: 20, color: 0xf3ebdf, shadow: true }),
  line0: image(114.5, 174, { frame: 'boardNew/ui_board53.png', size: [190, 4] }),
  txtName0: label(22, 148, value),
  txtValue0: label(150, 148, value),
  txtName1: label(22, 110, value),
  txtValue1: label(150, 110, value),
  txtName2: label(22, 72, value),
  txtValue2: label(150, 72, value),
  txtName3: label(22, 34, value),
  txtValue3: label(150, 34, value),
  /** The drops so far, beside the way out. */
  itemLayer: node(990, 220, {}),
  itemBg: image(80, 28, { in: 'itemLayer', frame: 'plate/float.png', size: [160, 48] }),
  itemCaption: label(16, 28, { ...value, in: 'itemLayer', text: '获得奖励' }),
})
