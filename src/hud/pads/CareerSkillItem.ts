import type { LockCommonItem } from '../../ui/grids/LockCommonItem'
import { SkillPadItem } from './SkillPadItem'

/** The button of a skill of the own career. While it is locked, it shows the level that unlocks it. */
export class CareerSkillItem extends SkillPadItem {
  protected override explain(lock: LockCommonItem) {
    lock.setLevel(`${this.template.useLevel[0] ?? 0}`)
  }
}
