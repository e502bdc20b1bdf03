import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { CareerTaskState } from '../career/ZhuanZhiInfo'
import type { TaskTemplateInfo } from '../tables/TaskTemplateInfo'
import { walkToPerson } from '../triggers/walkToPerson'
import { COMMONSTATICTYPE } from '../types/CommonStaticType'
import { TASKTYPE } from '../types/TaskType'
import { DelayedCheck } from './DelayedCheck'

/**
 * Whether the player can accept a task. `later` = a main task for which only the level is too low. It is shown already.
 */
export const AcceptState = { no: 0, later: 1, now: 2 } as const

interface TaskChange {
  /** Whether the task was just added to the list. */
  isNew?: boolean
  /** Whether the task was just handed in. */
  isSubmitted?: boolean
  /** Whether the task is part of the first list after a login, which reports the current state and no changes. */
  isInitialList?: boolean
}

/** Runs the triggers of tasks, and accepts and hands in tasks for which the player need not do so himself. */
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

  // Triggers

  handleTaskTrigger(id: number, change: TaskChange = {}) {
    gameData.roleOrders.byItself(() => this.applyChange(id, change))
  }
  private applyChange(id: number, { isNew = false, isSubmitted = false, isInitialList = false }: TaskChange) {
    const { taskTemplateList } = gameData.templates
    const task = gameData.taskInfo.getTask(id)
    const isDoing = task?.state === COMMONSTATICTYPE.taskDoing
    const isDone = task?.state === COMMONSTATICTYPE.taskCanSubmit
    // These triggers open the window for something that the player may have done before.
    const needsNoWindow = isDone && app.taskClientTester.isClientCheckTask(id)
    // A new round of a ring must not lead the player away from the task that he has chosen.
    if (isNew && task?.template.isHasHuan() && task.template.isAutoAccept() && followsOther(task.template)) return
    if (isNew && task?.isNewAccept && !needsNoWindow) taskTemplateList.handleAcceptTrigger(id)
    else if (isSubmitted) this.onSubmitted(id)
    else if (isNew && isDoing && !isInitialList && gameData.copyInfo.copyId <= 0) taskTemplateList.runAcceptTriggers(id)

    if (!isDone || isInitialList) return
    const { type, title } = task.template
    const isSideTask = type === TASKTYPE.BRANCHTASK
    // Report what the player could miss: side tasks do not lead on by themselves, and windows hide the task list. Tasks
    // that are done as soon as they are accepted need no message.
    const isUnseen = isSideTask || !app.layerManager.hudLayer.visible
    const handIn = gameData.copyInfo.copyId > 0 ? '，离开副本后即可交付' : '，点任务栏即可回去交付'
    if (!isNew && isUnseen) say(`任务“${title[0]}”已达成${isSideTask ? handIn : ''}`)
    if (!isSideTask) taskTemplateList.handleCompleteTrigger(id)
  }
  private onSubmitted(id: number) {
    gameData.templates.taskTemplateList.handleSubmitTrigger(id)
    this.continueStory(id)
    if (!this.checkHuanTodayComplete(id) || TASKTYPE.isHuanPreTaskId(id)) return
    app.eventBus.announce(gameData.eventTypes.common_taskRewardPanel, id)
  }
  /**
   * Starts another talk if the person who took back a side task also continues the story. The player may have come for
   * that, and side tasks lead nowhere. Does not lead him away from another task that he has chosen.
   */
  private continueStory(id: number) {
    const { type, submitNpcId = 0 } = gameData.templates.taskTemplateList.getTask(id) ?? {}
    const offers = type === TASKTYPE.BRANCHTASK ? gameData.taskInfo.getAcceptableTasksByNpc(submitNpcId) : []
    const story = offers.find((task) => task.type === TASKTYPE.MAINTASK)
    if (story && !followsOther(story)) app.triggerDispatcher.handler(walkToPerson(submitNpcId))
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

  // Accepting tasks

  /** Accepts all automatic tasks a few frames later. */
  startAutoCheck() {
    this.autoCheck.start(app.ticker.frames10)
  }
  /** Requests the automatic tasks, but only one task of each type that runs in rings. */
  private acceptTasks() {
    const requestedRings = new Set<number>()
    for (const task of gameData.templates.taskTemplateList.records.values()) {
      if (!task.isAutoAccept() || requestedRings.has(task.type)) continue
      if (this.acceptTask(task.id) && task.isHasHuan()) requestedRings.add(task.type)
    }
  }
  /** Returns whether the task was requested. */
  acceptTask(id: number) {
    if (this.getAcceptState(id) !== AcceptState.now) return false
    app.selfDataMessageSender.sendAcceptTask(id)
    return true
  }

  /** Returns one of `AcceptState`. */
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
  /** Whether a task of the group is in progress or finished. */
  isHasSameGroup(groupId: number) {
    const { currentTasks, finishedTasks } = gameData.taskInfo
    return [...currentTasks.values(), ...finishedTasks.values()].some(({ template }) => template.groupId === groupId)
  }
}

/** Whether the task that the player has chosen last belongs to another group and is still in progress. */
function followsOther({ groupId }: TaskTemplateInfo) {
  const { lastTaskClickGroupId: chosen, taskInfo } = gameData
  return groupId !== chosen && [...taskInfo.currentTasks.values()].some(({ template }) => template.groupId === chosen)
}

/** Whether this is the next career task. The career tasks of all levels share one group, so the group cannot tell. */
function isNextCareerTask({ id, type, minLevel }: TaskTemplateInfo) {
  const { zhuanZhiInfo } = gameData
  if (type !== TASKTYPE.CAREERTASK || zhuanZhiInfo.getItemState(id) !== CareerTaskState.far) return false
  return zhuanZhiInfo.checkOneZhuanFinish(Math.floor(minLevel / 100) - 1)
}
