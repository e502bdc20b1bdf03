import { int, times } from '../../core/kinds'
import { record } from '../../core/record'
import { propertyValues } from './textKinds'

/** The highest category of armour, of bracelets and rings, of the rest. */
const GROUPS = [5, 7, 10]

/** A level of strengthening of the equipment that people wear. */
export class StrengthTemplateInfo extends record({
  strengthLevel: int,
  /** Copper for one step at this level. */
  needMoney: int,
  jindu: int,
  /** From this level to the next. */
  needJindu: int,
  /** From the start to this level. */
  needAllJinDu: int,
  propertyLst: times(GROUPS.length, propertyValues),
}) {
  getPropertyByCategoryId(category: number) {
    return this.propertyLst[GROUPS.findIndex((highest) => category <= highest)]
  }
}
