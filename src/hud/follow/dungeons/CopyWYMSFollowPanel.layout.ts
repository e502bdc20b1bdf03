import { image, label, layout } from '../../../ui/layout/layout'
import { title, value } from '../followNodes'

/** The stars are above this panel. */
export const copyJuexueFollowPanel = layout('copyJuexueFollowPanel.ExportJson', [229, 200], {
  bg: image(114.5, 140, { frame: 'plate/float.png', size: [229, 120] }),
  titleLabel: label(114.5, 178, { ...title, text: '遗武密室' }),
  levelLabel: label(22, 142, value),
  targetLabel: label(22, 104, value),
})
