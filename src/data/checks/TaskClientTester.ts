import { app, gameData } from '../../core/app'
import type { GameEvent } from '../../core/GameEvent'
import type { TaskProgressInfo } from '../task/TaskProgressInfo'
import { TASKTYPE } from '../types/TaskType'

// What is counted: the third number of a task's first target
const JOIN_CLUB = 1001
const MONSTER = 1003
/** Levels of everything that is worn. */
const ALL_STRENGTH = 1004
const ALL_STAR = 1005

/** Counts for the tasks that the server leaves to the client, one of each kind. */
export class TaskClientTester {
  private readonly checkedTasks = new Map<number, TaskProgressInfo>()

  isClientCheckTask(id: number) {
    return gameData.templates.taskTemplateList.getTask(id)?.condition === TASKTYPE.CLIENT_CHECK
  }

  addTaskCheck(task: TaskProgressInfo) {
    const kind = kindOf(task)
    if (kind === undefined || !this.isClientCheckTask(task.taskId)) return
    this.checkedTasks.set(kind, task)
    const source = this.sourceOf(kind)
    source?.on.addEventListener(source.event, source.handler, this)
    if (kind === JOIN_CLUB) this.checkClub()
    else if (kind === MONSTER) this.updateTaskProgress(task, 0)
    else if (kind === ALL_STRENGTH || kind === ALL_STAR) this.checkEquips()
  }
  /** Strengthening and stars have one listener: with either, both end. */
  removeTaskCheck(id: number) {
    for (const [kind, { taskId }] of this.checkedTasks) {
      if (taskId !== id) continue
      const source = this.sourceOf(kind)
      source?.on.removeEventListener(source.event, source.handler, this)
      this.checkedTasks.delete(kind)
    }
  }

  private sourceOf(kind: number) {
    const { eventTypes, clubInfo, bagInfo } = gameData
    switch (kind) {
      case JOIN_CLUB:
        return { on: clubInfo, event: eventTypes.club_infoUpdate, handler: this.checkClub }
      case MONSTER:
        return { on: app.eventBus, event: eventTypes.sceneInfo_monserDeadRemove, handler: this.onMonsterDead }
      case ALL_STRENGTH:
      case ALL_STAR:
        return { on: bagInfo, event: eventTypes.common_bagItemsChange, handler: this.checkEquips }
      default:
        return undefined
    }
  }

  private checkClub() {
    this.updateTaskProgress(this.checkedTasks.get(JOIN_CLUB), (gameData.selfPlayerInfo?.clubId ?? 0) > 0 ? 1 : 0)
  }
  private checkEquips() {
    const { bagInfo } = gameData
    this.updateTaskProgress(this.checkedTasks.get(ALL_STRENGTH), bagInfo.getEquipStrengthAllLv())
    this.updateTaskProgress(this.checkedTasks.get(ALL_STAR), bagInfo.getEquipStarAllLv())
  }
  private onMonsterDead({ data: monsterId }: GameEvent<number>) {
    const task = this.checkedTasks.get(MONSTER)
    const [target, required = 0] = task?.template.targets[0] ?? []
    const [left = 0] = task?.progressList ?? []
    if (monsterId === target) this.updateTaskProgress(task, required - left + 1)
  }

  /** As if the server had told it; it tells only what has changed. */
  private updateTaskProgress(task: TaskProgressInfo | undefined, finished: number) {
    if (!task) return
    const [, required = 0] = task.template.targets[0] ?? []
    const left = Math.max(0, required - finished)
    if (left === task.progressList[0]) return
    task.updateProgress([left])
    task.updateState()
    app.taskAutoTester.handleTaskTrigger(task.taskId)
    app.taskAutoTester.autoSubmitTask(task.taskId)
  }
}

const kindOf = ({ template }: TaskProgressInfo) => template.targets[0]?.[2]
