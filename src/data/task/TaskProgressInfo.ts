import { app, gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import type { TaskTemplateInfo } from '../tables/TaskTemplateInfo'
import { COMMONSTATICTYPE } from '../types/CommonStaticType'
import { TASKTYPE } from '../types/TaskType'

const { taskDoing, taskCanSubmit } = COMMONSTATICTYPE

interface Quietly {
  /** If true, the change is not announced. */
  silent?: boolean
}

/** A current task. */
export class TaskProgressInfo extends EventDispatcher {
  /** Whether the player has just accepted the task, according to the last message. */
  isNewAccept = false
  /** The remaining number for each target. 0 or less = done. */
  progressList: readonly number[] = []
  /** `taskDoing` or `taskCanSubmit`. 0 before the first update. */
  state = 0

  constructor(readonly template: TaskTemplateInfo) {
    super()
  }

  get taskId() {
    return this.template.id
  }

  updateProgress(progress: readonly number[], { silent = false }: Quietly = {}) {
    const { progressList } = this
    if (progress.length === progressList.length && progress.every((left, i) => left === progressList[i])) return
    this.progressList = progress
    if (!silent) this.announce(gameData.eventTypes.common_taskProgressUpdate)
  }

  /** Call this when the progress may have changed. */
  updateState({ silent = false }: Quietly = {}) {
    const state = this.isComplete() ? taskCanSubmit : taskDoing
    if (state === this.state) return
    this.state = state
    if (!silent) app.eventBus.announce(gameData.eventTypes.common_taskStateUpdate, this)
  }

  /** Returns the triggers that take the player to the next step. */
  get nextTriggers() {
    const { state, template } = this
    return state === taskCanSubmit ? template.completeTriggers : template.getNotFinishTrigger()
  }

  /** A task without targets is complete, unless the client still has to check it. */
  isComplete() {
    if (!this.progressList.length) return this.template.condition !== TASKTYPE.CLIENT_CHECK
    return !this.progressList.some((left) => left > 0)
  }
}
