import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { CareerTaskState } from '../career/ZhuanZhiInfo'
import type { TaskTemplateInfo } from '../tables/TaskTemplateInfo'
import { COMMONSTATICTYPE } from '../types/CommonStaticType'
import { TASKTYPE } from '../types/TaskType'
import { DelayedCheck } from './DelayedCheck'

/** Whether a task can be taken. One for which only the level is too low is `later`, and shown already. */
export const AcceptState = { no: 0, later: 1, now: 2 } as const

interface TaskChange {
  /** It came into the list just now. */
  isNew?: boolean
  /** It was handed in just now. */
  isSubmitted?: boolean
  /** It belongs to the first list after a login, which only says how things are. */
  isInitialList?: boolean
}

/** Keeps the chain of tasks moving: what a task sets off, and what is taken and handed in without the player. */
export class TaskAutoTester {
  private readonly autoCheck = new DelayedCheck(() => this.acceptTasks())

  addListeners() {
    app.eventBus.addEventListener(gameData.eventTypes.playerInfo_selfInfoUpdate, this.onSelfInfo, this)
  }
  private onSelfInfo() {
    const { playerInfo_levelUpdate, playerInfo_clubIdChange } = gameData.eventTypes
    gameData.selfPlayerInfo.addEventListener(playerInfo_levelUpdate, this.startAutoCheck, this)
    gameData.selfPlayerInfo.addEventListener(playerInfo_clubIdChange, this.startAutoCheck, this)
  }

  // What a change of a task sets off

  handleTaskTrigger(id: number, change: TaskChange = {}) {
    gameData.roleOrders.byItself(() => this.goOn(id, change))
  }
  private goOn(id: number, { isNew = false, isSubmitted = false, isInitialList = false }: TaskChange) {
    const { taskTemplateList } = gameData.templates
    const task = gameData.taskInfo.getTask(id)
    const isDoing = task?.state === COMMONSTATICTYPE.taskDoing
    if (isNew && task?.isNewAccept) taskTemplateList.handleAcceptTrigger(id)
    else if (isSubmitted) this.onSubmitted(id)
    else if (isNew && isDoing && !isInitialList && gameData.copyInfo.copyId <= 0) taskTemplateList.runAcceptTriggers(id)

    const isDone = task?.state === COMMONSTATICTYPE.taskCanSubmit
    if (!isDone || isInitialList) return
    const { type, title } = task.template
    const isSide = type === TASKTYPE.BRANCHTASK
    // Nothing leads on from side tasks, and under a window nobody sees the list. One without targets is no news.
    const isUnseen = isSide || !app.layerManager.hudLayer.visible
    if (!isNew && isUnseen) say(`任务“${title[0]}”已达成${isSide ? '，点任务栏即可回去交付' : ''}`)
    if (!isSide) taskTemplateList.handleCompleteTrigger(id)
  }
  private onSubmitted(id: number) {
    gameData.templates.taskTemplateList.handleSubmitTrigger(id)
    if (!this.checkHuanTodayComplete(id) || TASKTYPE.isHuanPreTaskId(id)) return
    app.eventBus.announce(gameData.eventTypes.common_taskRewardPanel, id)
  }
  /** Whether this was the last task of today's ring. */
  checkHuanTodayComplete(id: number) {
    const template = gameData.taskInfo.getFinishedTask(id)?.template
    return !!template?.isHasHuan() && !template.nextTaskIds.length && TASKTYPE.getLeftHuanNum(id) === 0
  }

  autoSubmitTask(id: number) {
    const task = gameData.taskInfo.getTask(id)
    if (task?.state !== COMMONSTATICTYPE.taskCanSubmit || !task.template.isAutoSubmit()) return
    app.selfDataMessageSender.sendSubmitTask(id)
  }

  // Taking tasks

  /** Soon takes the tasks that the player need not take by hand. */
  startAutoCheck() {
    this.autoCheck.start(app.ticker.frames10)
  }
  /** Takes one task at a time of each type that goes in rings. */
  private acceptTasks() {
    const requestedRings = new Set<number>()
    for (const task of gameData.templates.taskTemplateList.records.values()) {
      if (!task.isAutoAccept() || requestedRings.has(task.type)) continue
      if (this.acceptTask(task.id) && task.isHasHuan()) requestedRings.add(task.type)
    }
  }
  /** Answers whether it was asked for. */
  acceptTask(id: number) {
    if (this.getAcceptState(id) !== AcceptState.now) return false
    app.selfDataMessageSender.sendAcceptTask(id)
    return true
  }

  /** One of `AcceptState`. */
  getAcceptState(id: number) {
    const { no, later, now } = AcceptState
    const { taskInfo, templates, selfPlayerInfo } = gameData
    const task = templates.taskTemplateList.getTask(id)
    if (!task || taskInfo.getTask(id) || taskInfo.getFinishedTask(id)) return no
    const { type, minLevel, maxLevel, preTaskIds } = task
    const { level, clubId } = selfPlayerInfo
    if (level > maxLevel) return no
    if (preTaskIds.length && !preTaskIds.some((before) => taskInfo.getFinishedTask(before))) return no
    if (level < minLevel) return type === TASKTYPE.MAINTASK ? later : no
    if (type === TASKTYPE.CLUBTASK && clubId <= 0) return no
    if (!preTaskIds.length && this.isHasSameGroup(task.groupId) && !isNextCareerTask(task)) return no
    return task.isHasHuan() && task.isAutoAccept() && task.getFinishHuanNum() <= 0 ? no : now
  }
  /** Whether a task of the group is under way or finished. */
  isHasSameGroup(groupId: number) {
    const { currentTasks, finishedTasks } = gameData.taskInfo
    return [...currentTasks.values(), ...finishedTasks.values()].some(({ template }) => template.groupId === groupId)
  }
}

/** The tasks of all career levels are one group. */
function isNextCareerTask({ id, type, minLevel }: TaskTemplateInfo) {
  const { zhuanZhiInfo } = gameData
  if (type !== TASKTYPE.CAREERTASK || zhuanZhiInfo.getItemState(id) !== CareerTaskState.far) return false
  return zhuanZhiInfo.checkOneZhuanFinish(Math.floor(minLevel / 100) - 1)
}
