import { int, times } from '../../core/kinds'
import { record } from '../../core/record'
import { CATEGORYTYPE } from '../types/CategoryType'
import { propertyValues } from './textKinds'

/** A strengthening level for the equipment of mounts or partners. */
export class HorseStrengthenTemplateInfo extends record({
  level: int,
  /** The upgrade system: mount or partner. */
  type: int,
  /** Experience from the start to this level. */
  allExp: int,
  /** Experience within this level. */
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
