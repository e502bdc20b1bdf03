import { app, gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import type { TaskTemplateInfo } from '../tables/TaskTemplateInfo'
import { COMMONSTATICTYPE } from '../types/CommonStaticType'
import { TASKTYPE } from '../types/TaskType'

const { taskDoing, taskCanSubmit } = COMMONSTATICTYPE

interface Quietly {
  /** Nobody is told. */
  silent?: boolean
}

/** A task under way. */
export class TaskProgressInfo extends EventDispatcher {
  /** Whether the last message said that it was accepted just now. */
  isNewAccept = false
  /** What is left to do of each target; 0 or less is done. */
  progressList: readonly number[] = []
  /** `taskDoing` or `taskCanSubmit`; 0 before it was first worked out. */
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

  /** Call it when the progress may have changed. */
  updateState({ silent = false }: Quietly = {}) {
    const state = this.isComplete() ? taskCanSubmit : taskDoing
    if (state === this.state) return
    this.state = state
    if (!silent) app.eventBus.announce(gameData.eventTypes.common_taskStateUpdate, this)
  }

  /** Without targets there is nothing left to do, unless the client has yet to count. */
  isComplete() {
    if (!this.progressList.length) return this.template.condition !== TASKTYPE.CLIENT_CHECK
    return !this.progressList.some((left) => left > 0)
  }
}
