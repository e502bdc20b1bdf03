import { image, label, layout } from '../../../ui/layout/layout'
import { title, value } from '../followNodes'

/** The stars are above this panel. */
export const copyShilianFollowPanel = layout('copyShilianFollowPanel.ExportJson', [229, 216], {
  bg: image(114.5, 172, { frame: 'plate/float.png', size: [229, 88] }),
  titleLabel: label(114.5, 194, { ...title, text: '试炼目标' }),
  targetLabel: label(12, 150, value),
})
