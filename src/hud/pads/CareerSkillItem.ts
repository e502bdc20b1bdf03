import type { LockCommonItem } from '../../ui/grids/LockCommonItem'
import { SkillPadItem } from './SkillPadItem'

/** The button of a skill of the own career. Until then it tells at which level the player learns it. */
export class CareerSkillItem extends SkillPadItem {
  protected override explain(lock: LockCommonItem) {
    lock.setLevel(`${this.template.useLevel[0] ?? 0}`)
  }
}
