import { app, gameData } from '../../core/app'
import type { EventDispatcher } from '../../core/EventDispatcher'
import type { EventOf } from '../../core/GameEvent'
import type { TaskProgressInfo } from '../task/TaskProgressInfo'
import { TASKTYPE } from '../types/TaskType'

// What is counted: the third number of a task's first target
export const JOIN_CLUB = 1001
export const MONSTER = 1003
/** The total strengthening level of all worn equipment. */
export const ALL_STRENGTH = 1004
export const ALL_STAR = 1005

interface Check {
  task: TaskProgressInfo
  /** The object whose events show that something has to be counted again. */
  source: EventDispatcher | undefined
}

/** Counts the progress of tasks that the server leaves to the client. Tracks one task of each kind. */
export class TaskClientTester {
  private readonly checks = new Map<number, Check>()

  isClientCheckTask(id: number) {
    return gameData.templates.taskTemplateList.getTask(id)?.condition === TASKTYPE.CLIENT_CHECK
  }

  /** Starts counting. The task may be finished at once; running its triggers is up to the caller. */
  addTaskCheck(task: TaskProgressInfo) {
    const kind = kindOf(task)
    if (kind === undefined || !this.isClientCheckTask(task.taskId)) return
    this.checks.set(kind, { task, source: this.listenFor(kind) })
    const finished = countNow(kind)
    if (finished !== undefined) setFinished(task, finished)
  }
  /** Strengthening and star tasks share a listener, so removing one task stops the counting for both. */
  removeTaskCheck(id: number) {
    for (const [kind, { task, source }] of this.checks) {
      if (task.taskId !== id) continue
      source?.removeListenersOf(this)
      this.checks.delete(kind)
    }
  }

  private listenFor(kind: number) {
    const { eventTypes, clubInfo, bagInfo } = gameData
    switch (kind) {
      case JOIN_CLUB:
        clubInfo.addEventListener(eventTypes.club_infoUpdate, this.onClubChange, this)
        return clubInfo
      case MONSTER:
        app.eventBus.addEventListener(eventTypes.sceneInfo_monserDeadRemove, this.onMonsterDead, this)
        return app.eventBus
      case ALL_STRENGTH:
      case ALL_STAR:
        bagInfo.addEventListener(eventTypes.common_bagItemsChange, this.onEquipChange, this)
        return bagInfo
      default:
        return undefined
    }
  }

  private onClubChange() {
    this.updateTaskProgress(JOIN_CLUB, countNow(JOIN_CLUB))
  }
  private onEquipChange() {
    for (const kind of [ALL_STRENGTH, ALL_STAR]) this.updateTaskProgress(kind, countNow(kind))
  }
  private onMonsterDead({ data: monsterId }: EventOf<'sceneInfo_monserDeadRemove'>) {
    const task = this.checks.get(MONSTER)?.task
    const [target, required = 0] = task?.template.targets[0] ?? []
    const [left = 0] = task?.progressList ?? []
    if (monsterId === target) this.updateTaskProgress(MONSTER, required - left + 1)
  }

  /** Handles new progress as if the server had sent it. */
  private updateTaskProgress(kind: number, finished = 0) {
    const task = this.checks.get(kind)?.task
    if (!task || !setFinished(task, finished)) return
    app.taskAutoTester.handleTaskTrigger(task.taskId)
    app.taskAutoTester.autoSubmitTask(task.taskId)
  }
}

const kindOf = ({ template }: TaskProgressInfo) => template.targets[0]?.[2]

/** Returns `undefined` for unknown kinds. */
function countNow(kind: number) {
  const { selfPlayerInfo, bagInfo } = gameData
  switch (kind) {
    case JOIN_CLUB:
      return selfPlayerInfo.clubId > 0 ? 1 : 0
    case MONSTER:
      return 0
    case ALL_STRENGTH:
      return bagInfo.getEquipStrengthAllLv()
    case ALL_STAR:
      return bagInfo.getEquipStarAllLv()
    default:
      return undefined
  }
}

/** Returns whether the progress changed. */
function setFinished(task: TaskProgressInfo, finished: number) {
  const [, required = 0] = task.template.targets[0] ?? []
  const left = Math.max(0, required - finished)
  if (left === task.progressList[0]) return false
  task.updateProgress([left])
  task.updateState()
  return true
}
