import { int, short } from '../../core/kinds'
import { record } from '../../core/record'
import { ints, intText, propertyValues } from './textKinds'

export class AdvanceStarInfo extends record({
  /** Counted through all stages. */
  star: short,
  properties: propertyValues,
  itemList: ints,
  exp: int,
  param1: int,
  param2: short,
  /** The id of a skill, followed by its highest level in two digits. */
  skillCode: intText,
}) {
  // Part of the agreed interface, not called yet

  get skillId() {
    return Math.floor(this.skillCode / 100)
  }
  get maxSkillLevel() {
    return this.skillCode % 100
  }
}
