import { image, label, layout } from '../../../ui/layout/layout'

const white = 0xf3ebdf

export const copyCommonFollowPanel = layout('copyCommonFollowPanel.ExportJson', [229, 88], {
  bg: image(114.5, 44, { frame: 'plate/float.png', size: [229, 88] }),
  titleLabel: label(114, 68, { fontSize: 20, color: 0xe2b254, shadow: true }),
  missionLabel: label(22, 42, { anchor: [0, 0.5], fontSize: 18, color: white, shadow: true }),
  targetLabel: label(22, 18, { anchor: [0, 0.5], fontSize: 18, color: white, shadow: true }),
})
