import { beforeEach, describe, expect, it, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { fill } from '../tables/templateFile'
import { TaskItemInfo } from '../task/TaskItemInfo'
import { TaskProgressInfo } from '../task/TaskProgressInfo'
import { TriggerInfo } from '../triggers/TriggerInfo'
import { COMMONSTATICTYPE } from '../types/CommonStaticType'
import { TASKTYPE } from '../types/TaskType'

const { taskDoing, taskCanSubmit } = COMMONSTATICTYPE
const { STAR_ID, STRENGTH_ID } = TASKTYPE
const FIRST = 111001
const LAST = 111020
const NEXT_LEVEL = 112001
const [offer, submit] = [1, 2].map((eventType) => new TriggerInfo({ type: 3, eventType }))

const doTrigger = vi.fn()

beforeEach(async () => {
  await TestClient.start()
  vi.clearAllMocks()
  app.triggerDispatcher.registerHandler(3, ({ eventType, params }) => doTrigger(eventType, params[0]))
  fill(gameData.templates.costTemplateList, [
    { id: 134, value: 1, costValues: [0, LAST] },
    { id: 135, value: 2, costValues: [0, 112020] },
  ])
  const triggers = { acceptTriggers: offer ? [offer] : [], submitTriggers: submit ? [submit] : [] }
  const task = { type: TASKTYPE.CAREERTASK, acceptNpcId: 77, minLevel: 160, nextTaskIds: [1], ...triggers }
  fill(gameData.templates.taskTemplateList, [
    { ...task, id: FIRST },
    { ...task, id: STAR_ID },
    { ...task, id: STRENGTH_ID },
    { ...task, id: LAST, nextTaskIds: [] },
    { ...task, id: NEXT_LEVEL },
  ])
})

/** Without a state, the task is finished. */
function reach(taskId: number, state?: number) {
  const template = gameData.templates.taskTemplateList.getTask(taskId)
  if (!template) throw new Error(`There is no task ${taskId}`)
  const task = state === undefined ? new TaskItemInfo(template) : new TaskProgressInfo(template)
  gameData.taskInfo.zhuanZhiTask = Object.assign(task, state === undefined ? {} : { state })
}

describe('the window of career changes', () => {
  it.each([
    ['nothing yet', undefined, undefined, FIRST, '立即前往', [[103, 77]]],
    ['a task in progress', FIRST, taskDoing, FIRST, '立即前往', [[1, 0]]],
    ['the star task in progress', STAR_ID, taskDoing, STAR_ID, '立即完成', []],
    ['the strengthening task in progress', STRENGTH_ID, taskDoing, STRENGTH_ID, '前往强化', [[1, 0]]],
    ['a task that is done', FIRST, taskCanSubmit, FIRST, '立即完成', [[2, 0]]],
    ['the last task that is done', LAST, taskCanSubmit, LAST, '完成转职', [[2, 0]]],
    ['a task that is not counted yet', FIRST, 0, FIRST, '立即前往', [[103, 77]]],
    ['a task that was handed in', FIRST, undefined, FIRST, '', []],
    ['the last task handed in', LAST, undefined, FIRST, '', []],
  ])('with %s', (_, taskId, state, shown, word, triggers) => {
    if (taskId) reach(taskId, state)
    const { zhuanZhiInfo } = gameData
    expect([zhuanZhiInfo.getCurShowTaskId(1), zhuanZhiInfo.getCurBtnWord(1)]).toEqual([shown, word])
    zhuanZhiInfo.doCurTrigger(1)
    expect(doTrigger.mock.calls).toEqual(triggers)
  })

  it('knows the progress of each career level', () => {
    const { zhuanZhiInfo } = gameData
    reach(STRENGTH_ID, taskDoing)
    expect([FIRST, STAR_ID, STRENGTH_ID, LAST].map((id) => zhuanZhiInfo.getItemState(id))).toEqual([3, 3, 1, 0])
    expect([STRENGTH_ID, NEXT_LEVEL].map((id) => zhuanZhiInfo.getZhunJieDuan(1, id))).toEqual([3, 1])
    expect(zhuanZhiInfo.checkOneZhuanFinish(1)).toBe(false)
    reach(LAST)
    expect([0, 1, 2, 3].map((level) => zhuanZhiInfo.checkOneZhuanFinish(level))).toEqual([false, true, false, false])
    expect([2, 3].map((level) => zhuanZhiInfo.getCurShowTaskId(level))).toEqual([NEXT_LEVEL, 0])
  })
})

it.each([
  [159, 0, false],
  [160, 0, true],
  [400, 2, false],
])('at level %i and career level %i the icon is shown: %s', (level, careerLevel, isShown) => {
  Object.assign(gameData.selfPlayerInfo, { level, careerLevel })
  expect(gameData.zhuanZhiInfo.isSceneIconShow()).toBe(isShown)
})
