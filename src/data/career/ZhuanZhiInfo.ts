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

/** How far a career task is: not reached, under way, to be handed in, or passed. */
export const CareerTaskState = { far: 0, doing: 1, ready: 2, passed: 3 } as const
const { far, doing, ready, passed } = CareerTaskState

/**
 * The own player's way to the next career level. Each level has a chain of tasks with ascending ids; everything follows
 * from the career task in the list of tasks.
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
  /** From 1, which also stands for a task that is not among them. */
  getZhunJieDuan(level: number, taskId: number) {
    return Math.max(0, this.getZhuanInfoList(level)?.findIndex(({ id }) => id === taskId) ?? 0) + 1
  }
  checkOneZhuanFinish(level: number) {
    if (level <= 0) return false
    return this.getZhuanInfoList(level)?.every(({ id }) => this.getItemState(id) === passed) ?? false
  }

  // The current task

  /** One of `CareerTaskState`. */
  getItemState(taskId: number) {
    const { zhuanZhiTask } = gameData.taskInfo
    if (!zhuanZhiTask || zhuanZhiTask.taskId < taskId) return far
    if (zhuanZhiTask.taskId > taskId || !(zhuanZhiTask instanceof TaskProgressInfo)) return passed
    if (zhuanZhiTask.state === taskDoing) return doing
    return zhuanZhiTask.state === taskCanSubmit ? ready : far
  }
  /** 0 when the level has no tasks. */
  getCurShowTaskId(level: number) {
    return this.getCurShowTaskTemp(level)?.id ?? 0
  }
  /** The own task, of whatever level, until its chain has ended; then the level's first. */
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
  /** What that button does. */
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

  /** Whether the player's level is high enough to begin the next one. */
  isSceneIconShow() {
    const { careerLevel, level } = gameData.selfPlayerInfo
    const first = this.getZhuanInfoList(careerLevel + 1)?.[0]
    return first !== undefined && level >= first.minLevel
  }
}
