import { beforeEach, describe, expect, it, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { TaskAcceptRequest, TaskListAnswer, TaskSubmitRequest } from '../../net/task/taskMessages'
import { BasePanel } from '../../ui/panels/BasePanel'
import { ItemInfo } from '../items/ItemInfo'
import type { SelfPlayerInfo } from '../player/SelfPlayerInfo'
import { fill } from '../tables/templateFile'
import { TriggerInfo } from '../triggers/TriggerInfo'
import { EVENTTYPE } from '../types/EventType'
import { TASKTYPE } from '../types/TaskType'

const { MAINTASK, BRANCHTASK, DAILYTASK, CLUBTASK, GUIDETASK, CAREERTASK, CLIENT_CHECK, DAILYTASK_PRE_ID } = TASKTYPE
const { club_infoUpdate, common_bagItemsChange, common_taskRewardPanel, sceneInfo_monserDeadRemove } = EVENTTYPE

const triggers = Object.fromEntries(
  ['accept', 'progress', 'complete', 'submit'].map((step) => [
    `${step}Triggers`,
    [new TriggerInfo({ type: 3, text: step })],
  ]),
)
const open = { type: MAINTASK, minLevel: 1, maxLevel: 999 }
const byItself = { is_A_Accept: true, is_A_Submit: true }
const counted = { condition: CLIENT_CHECK, ...byItself, is_A_Accept: false }

const FIRST = 1
const NEXT = 2
const DONE = 11
const SIDE = 12
const LESSON = 13
const RING = 30
const OTHER_RING = 31
const LAST_OF_RING = 39
const JOIN = 50
const WOLVES = 51
const STRENGTH = 52
const STARS = 53
const MORE_STRENGTH = 54
const rows = [
  { ...open, ...triggers, id: FIRST, groupId: 1, title: ['木材'] },
  { ...open, ...triggers, id: NEXT, groupId: 1, preTaskIds: [FIRST, 99] },
  { ...open, id: 3, groupId: 1 },
  { ...open, id: 4, groupId: 4, preTaskIds: [0] },
  { ...open, id: 5, groupId: 5, minLevel: 51 },
  { ...open, id: 6, groupId: 6, minLevel: 51, type: BRANCHTASK },
  { ...open, id: 7, groupId: 7, maxLevel: 49 },
  { ...open, id: 8, groupId: 8, type: CLUBTASK },
  { ...open, id: 9, groupId: 9 },
  { ...open, id: 10, groupId: 1, type: CAREERTASK },
  { ...open, id: DONE, groupId: 11, preTaskIds: [FIRST] },
  { ...open, ...triggers, id: SIDE, groupId: 12, type: BRANCHTASK, title: ['矿石'] },
  { ...open, ...triggers, ...byItself, id: LESSON, groupId: 13, preTaskIds: [99], type: GUIDETASK },
  { ...open, ...triggers, ...byItself, id: RING, groupId: 30, type: DAILYTASK },
  { ...open, ...byItself, id: OTHER_RING, groupId: 31, type: DAILYTASK },
  { ...open, id: LAST_OF_RING, groupId: 39, type: DAILYTASK },
  { ...open, ...triggers, ...counted, id: JOIN, groupId: 50, targets: [[0, 1, 1001]] },
  { ...open, ...counted, id: WOLVES, groupId: 51, targets: [[700, 5, 1003]] },
  { ...open, ...counted, id: STRENGTH, groupId: 52, targets: [[0, 30, 1004]] },
  { ...open, ...counted, id: STARS, groupId: 53, targets: [[0, 3, 1005]] },
  { ...open, ...counted, id: MORE_STRENGTH, groupId: 54, targets: [[0, 100, 1004]] },
  { ...open, ...triggers, id: DAILYTASK_PRE_ID, groupId: 60, type: DAILYTASK },
]

let client: TestClient
let player: SelfPlayerInfo
let done: string[]

beforeEach(async () => {
  client = await TestClient.inGame({ level: 50 })
  player = gameData.selfPlayerInfo
  player.notifySelfInfoUpdate()
  fill(gameData.templates.taskTemplateList, rows)
  done = []
  app.triggerDispatcher.registerHandler(3, ({ text }) => done.push(text))
  app.selfDataMessageSender.isFirstTaskList = false
})

const task = (taskId: number, stage: { isNewAccept?: boolean; progress?: number[] }, leftHuanNum = 0) => ({
  ...{ groupId: 0, taskId, leftHuanNum },
  stage: { isNewAccept: false, progress: [], ...stage },
})
const finished = (taskId: number, isSubmitted = false, leftHuanNum = 0) => ({
  ...{ groupId: 0, taskId, leftHuanNum },
  stage: { isSubmitted, unused: 0 },
})
const receive = (...tasks: (ReturnType<typeof task> | ReturnType<typeof finished>)[]) =>
  client.receive(TaskListAnswer, { tasks })
const accepted = () => client.sent(TaskAcceptRequest).map(({ taskId }) => taskId)
const submitted = () => client.sent(TaskSubmitRequest).map(({ taskId }) => taskId)

describe('whether a task can be accepted', () => {
  it.each([
    ['nothing prevents it', 9, 2],
    ['it is finished', DONE, 0],
    ['one of its previous tasks is finished', NEXT, 2],
    ['another task of its group was accepted', 3, 0],
    ['its previous task does not exist', 4, 0],
    ['the level is too low for a main task', 5, 1],
    ['the level is too low for a side task', 6, 0],
    ['the level is too high', 7, 0],
    ['the player has no guild', 8, 0],
    ['the previous career level is missing', 10, 0],
    ['its ring has not begun', RING, 0],
    ['it is missing in the tables', 404, 0],
  ])('if %s', (_, id, state) => {
    receive(finished(FIRST), finished(DONE))
    expect(app.taskAutoTester.getAcceptState(id)).toBe(state)
  })
})

describe('automatic tasks', () => {
  it('are requested once, ten frames after the last change, and only one for each type of ring', () => {
    TASKTYPE.setLeftHuanNum(RING, 9)
    TASKTYPE.setLeftHuanNum(OTHER_RING, 9)
    player.setLevel(51)
    client.tick(5)
    player.setClubInfo({ clubId: 7, clubName: '青城', clubJob: 1, clubLevel: 1 })
    client.tick(9)
    expect(accepted()).toEqual([])
    client.tick(20)
    expect(accepted()).toEqual([RING])
  })
})

describe('a change of a task', () => {
  it.each([
    ['runs the accept triggers when it is new', task(FIRST, { isNewAccept: true, progress: [1] }), ['accept']],
    [
      'runs the accept and complete triggers when it is done at once',
      task(FIRST, { isNewAccept: true }),
      ['accept', 'complete'],
    ],
    ['runs the progress triggers when it continues', task(FIRST, { progress: [1] }), ['progress']],
    ['runs the complete triggers when its targets are reached', task(FIRST, { progress: [0] }), ['complete']],
    ['runs no triggers when a side task reaches its targets', task(SIDE, { progress: [0] }), []],
    ['runs the submit triggers when it is handed in', finished(FIRST, true), ['submit']],
    ['runs no triggers if it was finished before', finished(FIRST), []],
  ])('%s', (_, record, expected) => {
    receive(record)
    expect(done).toEqual(expected)
  })

  it('shows a message when a side task is done, or when a window hides the task list', () => {
    receive(task(FIRST, { progress: [1] }), task(SIDE, { progress: [1] }))
    const plain = '任务“木材”已达成'
    const leading = '任务“矿石”已达成，点任务栏即可回去交付'
    const reach = (id: number) => client.textsAfter(() => receive(task(id, { progress: [0] })), plain, leading)
    expect([reach(FIRST), reach(SIDE)]).toEqual([[], [leading]])
    gameData.copyInfo.copyId = 70001
    receive(task(SIDE, { progress: [1] }))
    const away = '任务“矿石”已达成，离开副本后即可交付'
    expect(client.textsAfter(() => receive(task(SIDE, { progress: [0] })), away)).toEqual([away])
    gameData.copyInfo.copyId = 0
    app.layerManager.addPanel(Object.assign(new BasePanel(), { isHideBack: true }))
    expect(reach(FIRST)).toContain(plain)
  })

  it('runs no progress triggers in a dungeon', () => {
    gameData.copyInfo.copyId = 70001
    receive(task(FIRST, { progress: [1] }))
    expect(done).toEqual([])
  })

  it('leads to the next round of a ring, unless the player has chosen another task that is in progress', () => {
    const beginAfterChoosing = (lastTaskClickGroupId: number) => {
      Object.assign(gameData, { lastTaskClickGroupId })
      done = []
      receive(finished(RING), task(RING, { isNewAccept: true, progress: [10] }))
      return done
    }
    receive(task(FIRST, { progress: [1] }))
    expect([-1, 1, 30].map(beginAfterChoosing)).toEqual([['accept'], [], ['accept']])
    receive(finished(FIRST))
    expect(beginAfterChoosing(1)).toEqual(['accept'])
  })

  it('runs the triggers of other automatic tasks also if the player has chosen another task', () => {
    receive(task(FIRST, { progress: [1] }))
    gameData.lastTaskClickGroupId = 1
    done = []
    receive(task(LESSON, { isNewAccept: true, progress: [1] }))
    expect(done).toEqual(['accept'])
  })

  it('shows the award of a ring after its last task', () => {
    const rings = vi.fn()
    app.eventBus.addEventListener(common_taskRewardPanel, ({ data }) => rings(data), rings)
    receive(finished(LAST_OF_RING, true, 1), finished(DAILYTASK_PRE_ID, true))
    expect(rings).not.toHaveBeenCalled()
    receive(finished(LAST_OF_RING, true))
    expect(rings.mock.calls).toEqual([[LAST_OF_RING]])
  })
})

describe('the client counts', () => {
  const leftOf = (id: number) => gameData.taskInfo.getTask(id)?.progressList[0]
  const wear = (qhLevel: number, starCount: number) => {
    gameData.bagInfo.bagLists[4] = [Object.assign(new ItemInfo(), { qhLevel, starCount })]
    gameData.bagInfo.announce(common_bagItemsChange)
  }

  it('joining a guild, and hands the task in', () => {
    receive(task(JOIN, {}))
    expect([leftOf(JOIN), submitted()]).toEqual([1, []])
    player.clubId = 7
    gameData.clubInfo.announce(club_infoUpdate)
    gameData.clubInfo.announce(club_infoUpdate)
    expect([leftOf(JOIN), submitted()]).toEqual([0, [JOIN]])
  })

  it('what was done before, hands the task in once, and opens no window for it', () => {
    player.clubId = 7
    receive(task(JOIN, { isNewAccept: true }))
    expect([leftOf(JOIN), submitted(), done]).toEqual([0, [JOIN], ['complete']])
  })

  it('dead monsters of the right kind', () => {
    receive(task(WOLVES, {}))
    for (const id of [700, 701, 700]) app.eventBus.announce(sceneInfo_monserDeadRemove, id)
    expect(leftOf(WOLVES)).toBe(3)
  })

  it('strengthening levels and stars of worn equipment, for several tasks at once', () => {
    receive(task(MORE_STRENGTH, {}), task(STRENGTH, {}), task(STARS, {}))
    wear(12, 2)
    expect([MORE_STRENGTH, STRENGTH, STARS].map(leftOf)).toEqual([88, 18, 1])
    wear(31, 2)
    expect([leftOf(STRENGTH), submitted()]).toEqual([0, [STRENGTH]])
    receive(finished(STRENGTH, true))
    wear(40, 3)
    expect([MORE_STRENGTH, STARS].map(leftOf)).toEqual([60, 0])
  })
})
