import { int, times } from '../../core/kinds'
import { record } from '../../core/record'
import { CATEGORYTYPE } from '../types/CategoryType'
import { propertyValues } from './textKinds'

/** A level of strengthening of what mounts or partners wear. */
export class HorseStrengthenTemplateInfo extends record({
  level: int,
  /** The upgrade system: mount or partner. */
  type: int,
  /** From the start to this level. */
  allExp: int,
  /** Within the level. */
  exp: int,
  /** By slot. */
  propertyList: times(6, propertyValues),
}) {
  getPropertyByCategoryId(category: number) {
    if (CATEGORYTYPE.isHorseEquip(category)) return this.propertyList[category - CATEGORYTYPE.HORSE_CLAW]
    if (CATEGORYTYPE.isPartnerEquip(category)) return this.propertyList[category - CATEGORYTYPE.PARTNER_MOE]
    return undefined
  }
}
