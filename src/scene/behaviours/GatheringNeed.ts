import { gameData } from '../../core/app'

/** Remembers whether the own role gathers for a task, because it stops when the task has enough. */
export class GatheringNeed {
  private isForTask = false

  /** Call this when the role starts to gather objects of a kind, or to wait for them. */
  update(templateId: number) {
    const { roleOrders, taskInfo } = gameData
    // If the role continues by itself, the task may have got enough while it was on its way to the next object.
    if (!roleOrders.isByItself) this.isForTask = false
    this.isForTask ||= taskInfo.needs(templateId)
  }
  /** Whether the task has enough of these objects. */
  isMet(templateId: number) {
    return this.isForTask && !gameData.taskInfo.needs(templateId)
  }
}
