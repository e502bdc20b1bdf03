import { int, long } from '../../core/kinds'
import { record } from '../../core/record'
import { triggerList } from '../triggers/TriggerInfo'
import { intRows, ints } from './textKinds'

/** The values that depend on the player's level. */
export class PlayerLevelTemplateInfo extends record({
  level: int,
  exp: long,
  /** The total experience at which the level begins. */
  totalExp: long,
  // The gains from one prayer
  prayExp: long,
  prayCoin: long,
  /** The second number is the value of a weapon's out-of-print effect. */
  juebanProp1: ints,
  /** The second number is the value of an off-hand's out-of-print effect. */
  juebanProp2: ints,
  /** Experience and guild contribution for an answer in the guild quiz. */
  clubAnswerAward: ints,
  /** Rows of task type and experience. */
  taskExps: intRows,
  preOpenTriggers: triggerList,
  expRate: long,
}) {
  get clubAnswerAwardExp() {
    return this.clubAnswerAward[0] ?? 0
  }
  get clubAnswerAwardBanggong() {
    return this.clubAnswerAward[1] ?? 0
  }
  getExpByTaskType(type: number) {
    return this.taskExps.find(([taskType]) => taskType === type)?.[1] ?? 0
  }
}
