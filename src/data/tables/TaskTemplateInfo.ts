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
  /** The first text is shown. */
  title: textsBy('#'),
  // What to do, before and after it is taken
  acceptTargetContent: text,
  targetContent: text,
  condition: int,
  /** Rows of what, how many and how it is counted. */
  targets: intRows,
  // 0 for nobody
  acceptNpcId: int,
  acceptTalkKey: text,
  submitNpcId: int,
  submitTalkKey: text,
  maxLevel: short,
  /** For career tasks, the hundreds are the career level. */
  minLevel: short,
  /** One of them must be finished. */
  preTaskIds: ints,
  /** None at the end of a chain. */
  nextTaskIds: ints,
  acceptTriggers: triggerList,
  /** Run when the player taps the task to go on with it. */
  progressTriggers: triggerList,
  /** Run when it can be handed in. */
  completeTriggers: triggerList,
  submitTriggers: triggerList,
  awards: taskAwards,
  is_A_Submit: bool,
  is_A_Accept: bool,
  /** Other than 0: one can fly there. */
  canFly: byte,
  /** Shown as its award; 0 for none. */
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

  // Some tasks go in rings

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
