import { app, gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { findIn } from '../../core/utils/lists'
import { SortedMap } from '../../core/utils/SortedMap'
import { AcceptState } from '../checks/TaskAutoTester'
import type { TaskTemplateInfo } from '../tables/TaskTemplateInfo'
import { COMMONSTATICTYPE } from '../types/CommonStaticType'
import { TASKTYPE } from '../types/TaskType'
import type { TaskItemInfo } from './TaskItemInfo'
import type { TaskProgressInfo } from './TaskProgressInfo'

const { taskDoing, taskCanSubmit } = COMMONSTATICTYPE
const { HUSONGTASK, CAREERTASK, CLUBTASK } = TASKTYPE

/** The own player's tasks. Each group has at most one task: the current one, or the last finished one. */
export class TaskInfo extends EventDispatcher {
  /** Guild tasks per day. */
  readonly CLUB_TOTAL_NUM = 70
  // By task id
  readonly currentTasks = new SortedMap<TaskProgressInfo>()
  readonly finishedTasks = new SortedMap<TaskItemInfo>()
  escortTask: TaskProgressInfo | undefined
  /** Keeps the last career task after it was removed. */
  zhuanZhiTask: TaskProgressInfo | TaskItemInfo | undefined
  /** Keeps the last guild task after it was removed. */
  currentClubTask: TaskProgressInfo | undefined
  /** As last sent by the server. Does not include the current task. */
  clubTaskLeftNum = 0
  /** Remaining tasks in a ring of tasks, by group. */
  readonly leftHuanNums = new Map<number, number>()

  // Current tasks

  addCurrentTask(task: TaskProgressInfo) {
    this.currentTasks.set(task.taskId, task)
    const { type } = task.template
    if (type === HUSONGTASK) this.escortTask = task
    if (type === CAREERTASK) this.zhuanZhiTask = task
    if (type === CLUBTASK) this.currentClubTask = task
    app.taskClientTester.addTaskCheck(task)
  }
  getTask(id: number) {
    return this.currentTasks.get(id)
  }
  getCurrentTaskByType(type: number) {
    return findIn(this.currentTasks.values(), ({ template }) => template.type === type)
  }
  /** Whether a current task still requires this target, which can be killed, gathered or worn. */
  needs(targetId: number) {
    const isLeft = ({ template, progressList }: TaskProgressInfo) =>
      template.targets.some(([id], i) => id === targetId && (progressList[i] ?? 0) > 0)
    return [...this.currentTasks.values()].some(isLeft)
  }
  private removeCurrentTask({ taskId, template }: TaskProgressInfo) {
    app.taskClientTester.removeTaskCheck(taskId)
    if (template.type === HUSONGTASK) this.escortTask = undefined
    this.currentTasks.delete(taskId)
    this.announce(gameData.eventTypes.common_taskListChange, taskId)
  }

  // Finished tasks

  addTask(task: TaskItemInfo) {
    this.finishedTasks.set(task.taskId, task)
    if (task.template.type === CAREERTASK) this.zhuanZhiTask = task
  }
  getFinishedTask(id: number) {
    return this.finishedTasks.get(id)
  }
  /** Also true for old tasks that were replaced by later ones of their group. */
  hasFinished(id: number) {
    const { taskTemplateList } = gameData.templates
    // Tasks have higher ids than the tasks that they follow.
    const follows = ({ preTaskIds }: TaskTemplateInfo): boolean =>
      preTaskIds.some((before) => {
        const template = before > id && taskTemplateList.getTask(before)
        return before === id || (template && follows(template))
      })
    const latest = [...this.currentTasks.values(), ...this.finishedTasks.values()]
    return this.finishedTasks.has(id) || latest.some(({ template }) => follows(template))
  }
  getFinishedTaskByType(type: number) {
    return findIn(this.finishedTasks.values(), ({ template }) => template.type === type)
  }

  removeTasksByGroup(group: number) {
    for (const task of [...this.currentTasks.values()]) {
      if (task.template.groupId === group) this.removeCurrentTask(task)
    }
    for (const [id, { template }] of this.finishedTasks) if (template.groupId === group) this.finishedTasks.delete(id)
  }

  // Tasks to accept and to hand in

  getAcceptableTasksByNpc(npcId: number) {
    const offers = (npcId && gameData.templates.taskTemplateList.tasksByAcceptNpc.get(npcId)) || []
    return offers.filter(({ id }) => app.taskAutoTester.getAcceptState(id) === AcceptState.now)
  }
  /** Returns the tasks that can be handed in at this NPC, then those that are not complete yet. */
  getCurrentTasksByNpc(npcId: number) {
    const tasks = [...this.currentTasks.values()].filter(({ template }) => template.submitNpcId === npcId)
    const inState = (wanted: number) => tasks.filter(({ state }) => state === wanted)
    return [inState(taskCanSubmit), inState(taskDoing)] as const
  }
  /**
   * Returns the first task of each group that the player has to accept manually. Includes a main task for which the
   * player's level is still too low.
   */
  getAcceptableTasks() {
    const byGroup = new Map<number, TaskTemplateInfo>()
    for (const task of gameData.templates.taskTemplateList.records.values()) {
      if (task.isAutoAccept() || byGroup.has(task.groupId)) continue
      if (app.taskAutoTester.getAcceptState(task.id) !== AcceptState.no) byGroup.set(task.groupId, task)
    }
    return [...byGroup.values()]
  }
  isDoFirstTask() {
    return this.currentTasks.has(TASKTYPE.firstTaskId)
  }

  // Guild tasks

  /** Returns how many of today's guild tasks are done, and how many there are. */
  getClubTaskNums(): [done: number, total: number] {
    const { CLUB_TOTAL_NUM: total, clubTaskLeftNum: left } = this
    const isUnderWay = this.getCurrentTaskByType(CLUBTASK) !== undefined
    if (!left && !isUnderWay && this.getFinishedTaskByType(CLUBTASK)) return [total, total]
    if (!this.currentClubTask) return [0, total]
    // The opening task is not one of the day's tasks, so the difference can be −1.
    return [Math.max(0, total - left - Number(isUnderWay)), total]
  }
  setClubTaskLeftNum(left: number) {
    if (left === this.clubTaskLeftNum) return
    this.clubTaskLeftNum = left
    app.eventBus.announce(gameData.eventTypes.taskClubNumUpdate)
  }

  resetData() {
    for (const id of this.currentTasks.keys()) app.taskClientTester.removeTaskCheck(id)
    this.resetTo(new TaskInfo())
  }
}
