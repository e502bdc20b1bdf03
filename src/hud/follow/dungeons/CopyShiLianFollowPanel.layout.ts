import { image, label, layout } from '../../../ui/layout/layout'

/** The stars land above it. */
export const copyShilianFollowPanel = layout('copyShilianFollowPanel.ExportJson', [229, 216], {
  bg: image(114.5, 172, { frame: 'plate/float.png', size: [229, 88] }),
  titleLabel: label(114.5, 194, { fontSize: 20, color: 0xe2b254, shadow: true, text: '试炼目标' }),
  targetLabel: label(12, 150, { anchor: [0, 0.5], fontSize: 18, color: 0xf3ebdf, shadow: true }),
})
