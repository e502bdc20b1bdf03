import { gameData } from '../../core/app'
import { int, long } from '../../core/kinds'
import { record } from '../../core/record'
import { ints, propertyValues } from './textKinds'

/** A level of the divine weapon. */
export class CuiLianTemplateInfo extends record({
  level: int,
  /** Experience from this level to the next. */
  needExp: long,
  /** Experience from the start to this level. */
  totalExp: long,
  propertyList: propertyValues,
  /** By career. */
  skillGroupLst: ints,
}) {
  /** Returns the skill for the own career, or 0 if there is none. */
  getShowSkillId() {
    return this.skillGroupLst[gameData.selfPlayerInfo.career - 1] ?? 0
  }
}
