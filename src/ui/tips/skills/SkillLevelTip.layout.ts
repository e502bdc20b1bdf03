import { label, layout } from '../../layout/layout'

/** Labels beside the cell of a `SkillTip`. y counts from its upper edge. */
export const skillLevelTip = layout('skillLevelTip.ExportJson', [355, 0], {
  typeLabel: label(128, -84, { anchor: [0, 0.5], fontSize: 20 }),
  levelLabel: label(128, -124, { anchor: [0, 0.5], fontSize: 20 }),
})
