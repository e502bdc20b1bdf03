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
  kind: number
  /** The object whose events show that something has to be counted again. */
  source: EventDispatcher | undefined
}

/** Counts the progress of tasks that the server leaves to the client. */
export class TaskClientTester {
  /** By task id. */
  private readonly checks = new Map<number, Check>()

  isClientCheckTask(id: number) {
    return gameData.templates.taskTemplateList.getTask(id)?.condition === TASKTYPE.CLIENT_CHECK
  }

  /** Starts counting. The task may be finished at once; running its triggers is up to the caller. */
  addTaskCheck(task: TaskProgressInfo) {
    const kind = kindOf(task)
    if (kind === undefined || !this.isClientCheckTask(task.taskId)) return
    this.checks.set(task.taskId, { task, kind, source: this.listenFor(kind) })
    const finished = countNow(kind)
    if (finished !== undefined) setFinished(task, finished)
  }
  removeTaskCheck(id: number) {
    const source = this.checks.get(id)?.source
    this.checks.delete(id)
    const isNeeded = [...this.checks.values()].some((check) => check.source === source)
    if (!isNeeded) source?.removeListenersOf(this)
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
    this.countAgain(JOIN_CLUB)
  }
  private onEquipChange() {
    this.countAgain(ALL_STRENGTH, ALL_STAR)
  }
  private countAgain(...kinds: readonly number[]) {
    for (const { task, kind } of [...this.checks.values()]) {
      if (kinds.includes(kind)) this.updateTaskProgress(task, countNow(kind))
    }
  }
  private onMonsterDead({ data: monsterId }: EventOf<'sceneInfo_monserDeadRemove'>) {
    for (const { task, kind } of [...this.checks.values()]) {
      const [target, required = 0] = task.template.targets[0] ?? []
      const [left = 0] = task.progressList
      if (kind === MONSTER && monsterId === target) this.updateTaskProgress(task, required - left + 1)
    }
  }

  /** Handles new progress as if the server had sent it. */
  private updateTaskProgress(task: TaskProgressInfo, finished = 0) {
    if (!setFinished(task, finished)) return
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
