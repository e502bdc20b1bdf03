import { int, long } from '../../core/kinds'
import { record } from '../../core/record'
import { triggerList } from '../triggers/TriggerInfo'
import { intRows, ints } from './textKinds'

/** What a player's level is worth. */
export class PlayerLevelTemplateInfo extends record({
  level: int,
  exp: long,
  /** All experience at which the level begins. */
  totalExp: long,
  // What one prayer brings
  prayExp: long,
  prayCoin: long,
  /** Second number: what the out-of-print effect of a weapon does. */
  juebanProp1: ints,
  /** The same of an off-hand. */
  juebanProp2: ints,
  /** Experience and guild contribution for an answer in the guild's quiz. */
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
