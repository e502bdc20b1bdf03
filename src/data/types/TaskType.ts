import { gameData } from '../../core/app'
import { COLORTYPE } from './ColorType'

export const TASKTYPE = {
  // Types
  MAINTASK: 1,
  BRANCHTASK: 2,
  /** Daily, guild and bounty tasks run in rings of ten tasks. */
  DAILYTASK: 3,
  CLUBTASK: 4,
  GUIDETASK: 5,
  XUANSHANGTASK: 7,
  /** Escort. */
  HUSONGTASK: 8,
  GOLDTASK: 9,
  CAREERTASK: 13,
  /** Not a task, but the row that leads to monsters of suitable strength. */
  ADITIONTASK: 100,
  taskSortTypeList: [1, 13, 3, 4, 2, 100] as readonly number[],
  /** Used instead of a type: selects the first task that can be clicked. */
  AUTOCLICKTYPE: 99999,

  // Conditions
  /** The client counts the progress itself. */
  CLIENT_CHECK: 3,
  OTHER_CONDITION1: 108,
  OTHER_CONDITION2: 124,
  OTHER_CONDITION3: 133,
  /** Conditions whose progress is not shown as a number. */
  OTHER_CONDITIONS: [108, 124, 133] as readonly number[],

  // Tasks
  DIANJIN_TASK1: 900001,
  DIANJIN_TASK2: 900002,
  /** The first task, which starts the ring. */
  DAILYTASK_PRE_ID: 120000,
  CLUBTASK_PRE_ID: 130000,
  /** Career transfer tasks about strengthening and stars. */
  STRENGTH_ID: 111010,
  STAR_ID: 111009,
  HUSONGTASK0: 800001,
  HUSONGTASK1: 800002,
  HUSONGTASK2: 800003,
  HUSONGTASK3: 800004,
  HUSONGTASKS: [800001, 800002, 800003, 800004] as readonly number[],
  /** −1 until the tables are loaded. */
  get firstTaskId(): number {
    return gameData.templates.taskTemplateList.getFirstTaskId()
  },

  // Awards
  /** The drop bags for a finished ring. */
  DAILYTASK_REWARDID: 301006,
  CLUBTASK_REWARDID: 100039,
  /** The rewards that the hunt for dragon patterns shows: a drop bag, and the highlighted item. */
  LONGWENDROP_ID: 910013,
  LONGWENSHI_ID: 401003,

  getTaskColor(type: number): number {
    switch (type) {
      case this.BRANCHTASK:
      case this.GUIDETASK:
      case this.HUSONGTASK:
        return COLORTYPE.blue
      case this.DAILYTASK:
      case this.CLUBTASK:
        return COLORTYPE.orange
      case this.XUANSHANGTASK:
        return COLORTYPE.purple
      default:
        return COLORTYPE.yellow
    }
  },

  // Rings

  isHasHuan(taskId: number) {
    return this.getTotalHuanNum(taskId) > 0
  },
  isHuanPreTaskId(taskId: number) {
    return taskId === this.DAILYTASK_PRE_ID || taskId === this.CLUBTASK_PRE_ID
  },
  getTotalHuanNum(taskId: number) {
    const type = taskOf(taskId)?.type
    return type === this.DAILYTASK || type === this.CLUBTASK || type === this.XUANSHANGTASK ? RING : 0
  },
  getFinishHuanNum(taskId: number) {
    const total = this.getTotalHuanNum(taskId)
    return total - (this.getLeftHuanNum(taskId) ?? total)
  },
  /** Returns `undefined` until the server has sent the number. */
  getLeftHuanNum(taskId: number) {
    const task = taskOf(taskId)
    return task && gameData.taskInfo.leftHuanNums.get(task.groupId)
  },
  /** Stores how many tasks are left. For guild tasks, the server sends the number for all rings of the day. */
  setLeftHuanNum(taskId: number, left: number) {
    const task = taskOf(taskId)
    if (!task) return
    const isClubTask = task.type === this.CLUBTASK
    if (isClubTask) gameData.taskInfo.setClubTaskLeftNum(left)
    gameData.taskInfo.leftHuanNums.set(task.groupId, isClubTask ? left % RING : left)
  },
} as const

/** The number of tasks in a ring. */
export const RING = 10
const taskOf = (taskId: number) => gameData.templates.taskTemplateList.getTask(taskId)
