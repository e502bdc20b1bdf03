import { image, label, layout, sprite } from '../../../ui/layout/layout'

/** The weapon with its nine holes. The details of the selected hole open next to it. */
export const longWenInsertView = layout('longWenInsertView.ExportJson', [1200, 720], {
  backPos: sprite(393, 308, {}),
  conditionBand: image(393, 76, { frame: 'barNew/ui_bar26.png', size: [560, 44] }),
  txtCondition: label(393, 76, { fontSize: 20, color: 0xf3ebdf, shadow: true }),
})
