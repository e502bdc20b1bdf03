import { int, short } from '../../core/kinds'
import { record } from '../../core/record'
import { ints, intText, propertyValues } from './textKinds'

export class AdvanceStarInfo extends record({
  /** Counts through all stages. */
  star: short,
  properties: propertyValues,
  itemList: ints,
  exp: int,
  param1: int,
  param2: short,
  /** A skill and its highest level in the last two digits. */
  skillCode: intText,
}) {
  // Agreed on, not used yet

  get skillId() {
    return Math.floor(this.skillCode / 100)
  }
  get maxSkillLevel() {
    return this.skillCode % 100
  }
}
