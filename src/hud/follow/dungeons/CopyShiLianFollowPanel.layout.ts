import { image, label, layout } from '../../../ui/layout/layout'

/** The stars land above it. */
export const copyShilianFollowPanel = layout('copyShilianFollowPanel.ExportJson', [229, 216], {
  bg: image(114.5, 166, { frame: 'plate/float.png', size: [229, 100] }),
  titleLabel: label(114.5, 194, { fontSize: 20, color: 0xe2b254, shadow: true, text: '试炼目标' }),
  targetLabel: label(22, 176, { anchor: [0, 1], fontSize: 18, color: 0xf3ebdf, shadow: true, box: [190, 0] }),
})
