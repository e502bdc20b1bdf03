import { app } from '../../core/app'
import { bool, byte, int, short, text } from '../../core/kinds'
import { record } from '../../core/record'
import { triggerList } from '../triggers/TriggerInfo'
import { TASKTYPE } from '../types/TaskType'
import { taskAwards } from './TaskAwardInfo'
import { intRows, ints, textsBy } from './textKinds'

export class TaskTemplateInfo extends record({
  id: int,
  /** Only one task of a group is offered at a time. */
  groupId: int,
  type: byte,
  /** Only the first text is shown. */
  title: textsBy('#'),
  /** What to do before the task is accepted. */
  acceptTargetContent: text,
  /** What to do after the task is accepted. */
  targetContent: text,
  condition: int,
  /** Rows of target, required number and way of counting. */
  targets: intRows,
  // 0 = no NPC
  acceptNpcId: int,
  acceptTalkKey: text,
  submitNpcId: int,
  submitTalkKey: text,
  maxLevel: short,
  /** For career tasks, the hundreds are the career level. */
  minLevel: short,
  /** At least one of these tasks must be finished. */
  preTaskIds: ints,
  /** Empty at the end of a chain. */
  nextTaskIds: ints,
  acceptTriggers: triggerList,
  /** Run when the player taps the task to continue it. */
  progressTriggers: triggerList,
  /** Run when the task can be handed in. */
  completeTriggers: triggerList,
  submitTriggers: triggerList,
  awards: taskAwards,
  is_A_Submit: bool,
  is_A_Accept: bool,
  /** If not 0, players can fly to the target. */
  canFly: byte,
  /** The drop bag that is shown as the award. 0 = none. */
  dropBagId: int,
}) {
  getTypeName() {
    return app.languagePack.getText(`SceneTaskPanel.typeName${this.type}`)
  }
  getAcceptTalk() {
    return app.descriptionTable.getDescription(this.acceptTalkKey)
  }
  getFinishTalk() {
    return app.descriptionTable.getDescription(this.submitTalkKey)
  }
  getNotFinishTrigger() {
    return this.progressTriggers.length ? this.progressTriggers : this.acceptTriggers
  }
  isAutoSubmit() {
    return this.is_A_Submit
  }
  isAutoAccept() {
    return this.is_A_Accept
  }

  // Rings, which are series of ten tasks

  isHasHuan() {
    return TASKTYPE.isHasHuan(this.id)
  }
  getTotalHuanNum() {
    return TASKTYPE.getTotalHuanNum(this.id)
  }
  getFinishHuanNum() {
    return TASKTYPE.getFinishHuanNum(this.id)
  }
}
