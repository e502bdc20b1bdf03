import { image, label, layout } from '../../../ui/layout/layout'

const white = 0xf3ebdf

/** The stars land above it. */
export const copyJuexueFollowPanel = layout('copyJuexueFollowPanel.ExportJson', [229, 200], {
  bg: image(114.5, 140, { frame: 'plate/float.png', size: [229, 120] }),
  titleLabel: label(114.5, 178, { fontSize: 20, color: 0xe2b254, shadow: true }),
  levelLabel: label(22, 142, { anchor: [0, 0.5], fontSize: 18, color: white, shadow: true }),
  targetLabel: label(22, 104, { anchor: [0, 0.5], fontSize: 18, color: white, shadow: true }),
})
