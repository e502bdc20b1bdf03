import { gameData } from '../../core/app'

/** Remembers what the own role gathers for a task, because it stops when the task has enough. */
export class GatheringNeed {
  private templateId: number | undefined
  private isSentElsewhere = () => false

  /** Call this when the role starts to gather objects of a kind, or to wait for them. */
  update(templateId: number) {
    const { roleOrders, taskInfo } = gameData
    if (this.isSentElsewhere()) this.templateId = undefined
    if (!taskInfo.needs(templateId)) return
    this.templateId = templateId
    this.isSentElsewhere = roleOrders.watch()
  }
  /** Whether the task has enough of these objects. */
  isMet(templateId: number) {
    return templateId === this.templateId && !gameData.taskInfo.needs(templateId)
  }
}
