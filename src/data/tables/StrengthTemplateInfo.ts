import { int, times } from '../../core/kinds'
import { record } from '../../core/record'
import { propertyValues } from './textKinds'

/** The last category of each group: armour, bracelets and rings, all others. */
const GROUPS = [5, 7, 10]

/** A strengthening level for the equipment of players. */
export class StrengthTemplateInfo extends record({
  strengthLevel: int,
  /** The price of one step at this level, in copper. */
  needMoney: int,
  jindu: int,
  /** Progress from this level to the next. */
  needJindu: int,
  /** Progress from the start to this level. */
  needAllJinDu: int,
  propertyLst: times(GROUPS.length, propertyValues),
}) {
  getPropertyByCategoryId(category: number) {
    return this.propertyLst[GROUPS.findIndex((highest) => category <= highest)]
  }
}
