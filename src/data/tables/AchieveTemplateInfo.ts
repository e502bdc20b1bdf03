import { int, short, text } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows } from './textKinds'

/** The state of an achievement's award. */
export const AchievementState = { claimed: 0, open: 1, claimable: 2 } as const

/** The tab that shows the steps of the quest for a skill instead of achievements. */
export const SKILL_QUEST = 8

/** An achievement. */
export class AchieveTemplateInfo extends record({
  /** One row: the tab, and the group within the tab. */
  type: intRows,
  id: short,
  /** Achievement points. */
  success_award: int,
  /** Rows of item and count. */
  item_list: intRows,
  description: text,
  cond_description: text,
  /** The name of the group. */
  title_name: text,
  title_id: int,
  /** What is counted, how often, and for what career. */
  condition: intRows,
  /** A drop bag whose items are shown. */
  icon_list: intRows,
}) {
  /** One of `AchievementState`. */
  flag: number = AchievementState.open

  get bigtype() {
    return this.type[0]?.[0] ?? 0
  }
  get smalltype() {
    return this.type[0]?.[1] ?? 0
  }

  setFlag(flag: number) {
    this.flag = flag
  }

  // Part of the agreed interface, not called yet

  getFlag() {
    return this.flag
  }
}
