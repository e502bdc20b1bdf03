import { expect, test, vi } from 'vitest'
import type { GameData } from '../../app/GameData'
import { setGameData } from '../../core/app'
import { TASKTYPE } from './TaskType'

const tasks = new Map([
  [1, { type: TASKTYPE.DAILYTASK, groupId: 31 }],
  [2, { type: TASKTYPE.CLUBTASK, groupId: 41 }],
  [3, { type: TASKTYPE.MAINTASK, groupId: 11 }],
])
const setClubTaskLeftNum = vi.fn()
const taskTemplateList = { getTask: (id: number) => tasks.get(id) }
setGameData({
  templates: { taskTemplateList },
  taskInfo: { setClubTaskLeftNum, leftHuanNums: new Map() },
} as unknown as GameData)

test('calculates the progress of a ring from the number of tasks left; guild tasks have several rings', () => {
  expect([TASKTYPE.isHasHuan(1), TASKTYPE.isHasHuan(3), TASKTYPE.isHasHuan(9)]).toEqual([true, false, false])
  expect(TASKTYPE.getFinishHuanNum(1)).toBe(0)
  TASKTYPE.setLeftHuanNum(1, 3)
  expect(TASKTYPE.getFinishHuanNum(1)).toBe(7)
  TASKTYPE.setLeftHuanNum(2, 23)
  expect(TASKTYPE.getLeftHuanNum(2)).toBe(3)
  expect(setClubTaskLeftNum).toHaveBeenCalledExactlyOnceWith(23)
})
