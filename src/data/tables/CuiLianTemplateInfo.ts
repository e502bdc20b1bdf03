import { gameData } from '../../core/app'
import { int, long } from '../../core/kinds'
import { record } from '../../core/record'
import { ints, propertyValues } from './textKinds'

/** A level of the divine weapon. */
export class CuiLianTemplateInfo extends record({
  level: int,
  /** From this level to the next. */
  needExp: long,
  /** From the start to this level. */
  totalExp: long,
  propertyList: propertyValues,
  /** By career. */
  skillGroupLst: ints,
}) {
  /** The skill for the own career; 0 for none. */
  getShowSkillId() {
    return this.skillGroupLst[gameData.selfPlayerInfo.career - 1] ?? 0
  }
}
