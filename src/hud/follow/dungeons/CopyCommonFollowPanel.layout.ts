import { image, label, layout } from '../../../ui/layout/layout'
import { title, value } from '../followNodes'

export const copyCommonFollowPanel = layout('copyCommonFollowPanel.ExportJson', [229, 88], {
  bg: image(114.5, 44, { frame: 'plate/float.png', size: [229, 88] }),
  titleLabel: label(114, 68, title),
  missionLabel: label(22, 42, value),
  targetLabel: label(22, 18, value),
})
