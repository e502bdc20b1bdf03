import { app, gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import type { EventOf } from '../../core/GameEvent'
import { say } from '../../core/say'
import { TaskProgressInfo } from '../task/TaskProgressInfo'
import { walkToPerson } from '../triggers/walkToPerson'
import { COMMONSTATICTYPE } from '../types/CommonStaticType'
import { ICONTYPE } from '../types/IconType'
import { TASKTYPE } from '../types/TaskType'

const { taskDoing, taskCanSubmit } = COMMONSTATICTYPE
const { STRENGTH_ID, STAR_ID } = TASKTYPE

/** Progress of a career task: not reached, in progress, ready to be handed in, or finished. */
export const CareerTaskState = { far: 0, doing: 1, ready: 2, passed: 3 } as const
const { far, doing, ready, passed } = CareerTaskState

/**
 * The own player's way to the next career level. Each level has a chain of tasks with ascending ids, so the current
 * career task determines everything.
 */
export class ZhuanZhiInfo extends EventDispatcher {
  addListeners() {
    app.eventBus.addEventListener(gameData.eventTypes.playerInfo_selfInfoUpdate, this.onSelfInfo, this)
  }
  private onSelfInfo() {
    const { playerInfo_careerInfoUpdate } = gameData.eventTypes
    gameData.selfPlayerInfo.addEventListener(playerInfo_careerInfoUpdate, this.playerCareerInfoUpdate, this)
  }
  private playerCareerInfoUpdate({ data: roleId }: EventOf<'playerInfo_careerInfoUpdate'>) {
    if (roleId === gameData.selfPlayerInfo.roleId) gameData.iconInfo.updateItem(ICONTYPE.transfer)
  }

  // The tasks of a level

  getZhuanInfoList(level: number) {
    return gameData.templates.taskTemplateList.getZhuanZhiTaskList(level)
  }
  /** Returns the position of a task, starting at 1. Also 1 if the level has no such task. */
  getZhunJieDuan(level: number, taskId: number) {
    return Math.max(0, this.getZhuanInfoList(level)?.findIndex(({ id }) => id === taskId) ?? 0) + 1
  }
  checkOneZhuanFinish(level: number) {
    if (level <= 0) return false
    return this.getZhuanInfoList(level)?.every(({ id }) => this.getItemState(id) === passed) ?? false
  }

  // The current task

  /** Returns one of `CareerTaskState`. */
  getItemState(taskId: number) {
    const { zhuanZhiTask } = gameData.taskInfo
    if (!zhuanZhiTask || zhuanZhiTask.taskId < taskId) return far
    if (zhuanZhiTask.taskId > taskId || !(zhuanZhiTask instanceof TaskProgressInfo)) return passed
    if (zhuanZhiTask.state === taskDoing) return doing
    return zhuanZhiTask.state === taskCanSubmit ? ready : far
  }
  /** Returns 0 if the level has no tasks. */
  getCurShowTaskId(level: number) {
    return this.getCurShowTaskTemp(level)?.id ?? 0
  }
  /**
   * Returns the own career task, whatever its level, until the chain ends. After that, returns the first task of this
   * level.
   */
  getCurShowTaskTemp(level: number) {
    const own = gameData.taskInfo.zhuanZhiTask?.template
    const isOver = own && !own.nextTaskIds.length && this.getItemState(own.id) === passed
    return own && !isOver ? own : this.getZhuanInfoList(level)?.[0]
  }

  getCurBtnWord(level: number) {
    const task = this.getCurShowTaskTemp(level)
    if (!task) return ''
    switch (this.getItemState(task.id)) {
      case far:
        return '立即前往'
      case doing:
        return task.id === STRENGTH_ID ? '前往强化' : task.id === STAR_ID ? '立即完成' : '立即前往'
      case ready:
        return task.nextTaskIds.length ? '立即完成' : '完成转职'
      default:
        return ''
    }
  }
  /** Runs the action of the button that `getCurBtnWord` labels. */
  doCurTrigger(level: number) {
    const task = this.getCurShowTaskTemp(level)
    if (!task) return
    const { taskTemplateList } = gameData.templates
    switch (this.getItemState(task.id)) {
      case far:
        return app.triggerDispatcher.handler(walkToPerson(task.acceptNpcId))
      case doing:
        if (task.id === STAR_ID) return say('请先完成任务条件')
        return taskTemplateList.runAcceptTriggers(task.id)
      case ready:
        return taskTemplateList.handleSubmitTrigger(task.id)
    }
  }

  /** Whether the player's level is high enough to start the next career level. */
  isSceneIconShow() {
    const { careerLevel, level } = gameData.selfPlayerInfo
    const first = this.getZhuanInfoList(careerLevel + 1)?.[0]
    return first !== undefined && level >= first.minLevel
  }
}
