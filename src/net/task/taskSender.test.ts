import { beforeEach, describe, expect, it, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { fill } from '../../data/tables/templateFile'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { EVENTTYPE } from '../../data/types/EventType'
import { TASKTYPE } from '../../data/types/TaskType'
import { TaskGroupsRemoveAnswer, TaskListAnswer } from './taskMessages'

const { taskDoing, taskCanSubmit } = COMMONSTATICTYPE
const { common_taskStateUpdate, common_taskProgressUpdate, common_taskListChange } = EVENTTYPE
const { common_taskFinished, common_taskCanSubmit, common_taskInfoListUpdate } = EVENTTYPE

// Task ids. The first two belong to one group.
const WOLVES = 11
const ELDER = 12
const JOIN_CLUB = 21
const CLUB = 31
const CLUB_OPENING = 32
const CAREER = 41

let client: TestClient
/** Announced events and calls to the task flow, in order. */
let announced: unknown[]
const taskAutoTester = {
  startAutoCheck: () => announced.push('check'),
  handleTaskTrigger: vi.fn(),
  autoSubmitTask: vi.fn(),
  getAcceptState: vi.fn(),
}
const taskClientTester = { addTaskCheck: vi.fn(), removeTaskCheck: vi.fn() }

beforeEach(async () => {
  client = await TestClient.inGame()
  Object.assign(app, { taskAutoTester, taskClientTester })
  vi.clearAllMocks()
  const { MAINTASK, BRANCHTASK, CLUBTASK, CAREERTASK, CLIENT_CHECK } = TASKTYPE
  fill(gameData.templates.taskTemplateList, [
    { id: WOLVES, groupId: 1, type: MAINTASK },
    { id: ELDER, groupId: 1, type: MAINTASK, submitNpcId: 7 },
    { id: JOIN_CLUB, groupId: 2, type: BRANCHTASK, condition: CLIENT_CHECK, submitNpcId: 7 },
    { id: CLUB, groupId: 3, type: CLUBTASK, submitNpcId: 7 },
    { id: CLUB_OPENING, groupId: 5, type: CLUBTASK },
    { id: CAREER, groupId: 4, type: CAREERTASK },
  ])
  announced = []
  const events = [common_taskStateUpdate, common_taskFinished, common_taskCanSubmit, common_taskInfoListUpdate]
  for (const type of events) app.eventBus.addEventListener(type, note, announced)
  gameData.taskInfo.addEventListener(common_taskListChange, note, announced)
})

function note({ type, data }: EventOf<'common_taskFinished' | 'common_taskCanSubmit' | 'common_taskInfoListUpdate'>) {
  const id = typeof data === 'object' ? data.taskId : data
  announced.push(id ? [type, id] : type)
}

const doing = (taskId: number, progress: number[] = [], isNewAccept = false, leftHuanNum = 0) => ({
  ...{ groupId: 0, taskId, leftHuanNum },
  stage: { isNewAccept, progress },
})
const finished = (taskId: number, isSubmitted = false) => ({
  ...{ groupId: 0, taskId, leftHuanNum: 0 },
  stage: { isSubmitted, unused: 0 },
})
/** Clears `announced` and receives a task list. */
function receive(...tasks: (ReturnType<typeof doing> | ReturnType<typeof finished>)[]) {
  announced = []
  client.receive(TaskListAnswer, { tasks })
}

describe('the first list after a login', () => {
  it.each([
    ['without tasks', []],
    ['with tasks', [doing(WOLVES, [3]), finished(CLUB)]],
  ])('%s announces only one update', (_, tasks) => {
    receive(...tasks)
    expect(announced).toEqual(['check', common_taskInfoListUpdate])
    receive(...tasks)
    expect(announced).toEqual([])
    app.resetGameState()
    receive(...tasks)
    expect(announced).toEqual(['check', common_taskInfoListUpdate])
  })

  it('starts only the triggers of the very first task', () => {
    receive(doing(WOLVES), doing(CLUB))
    receive(doing(CAREER))
    expect(taskAutoTester.handleTaskTrigger.mock.calls).toEqual([
      [WOLVES, { isNew: true, isSubmitted: false, isInitialList: false }],
      [CLUB, { isNew: true, isSubmitted: false, isInitialList: true }],
      [CAREER, { isNew: true, isSubmitted: false, isInitialList: false }],
    ])
  })
})

describe('later', () => {
  beforeEach(() => receive(doing(WOLVES, [3, 1])))

  it('the task announces its progress, and the event bus that the task can be handed in', () => {
    const task = gameData.taskInfo.getTask(WOLVES)
    const progressed = vi.fn()
    task?.addEventListener(common_taskProgressUpdate, progressed, announced)
    receive(doing(WOLVES, [3, 1]))
    expect(progressed).not.toHaveBeenCalled()
    receive(doing(WOLVES, [0, 1]))
    expect([progressed.mock.calls.length, announced]).toEqual([1, []])
    receive(doing(WOLVES, [0, -1]))
    expect([progressed.mock.calls.length, announced]).toEqual([2, [[common_taskStateUpdate, WOLVES]]])
    expect(gameData.taskInfo.getTask(WOLVES)).toBe(task)
  })

  it('a finished task replaces the current one of its group until the next one arrives', () => {
    const { taskInfo } = gameData
    receive(finished(WOLVES, true))
    expect(announced).toEqual([[common_taskListChange, WOLVES], [common_taskFinished, WOLVES], 'check'])
    expect(taskClientTester.removeTaskCheck).toHaveBeenCalledWith(WOLVES)
    expect([taskInfo.getTask(WOLVES), taskInfo.getFinishedTask(WOLVES)?.taskId]).toEqual([undefined, WOLVES])
    receive(doing(ELDER, [], true))
    expect(announced).toEqual([
      [common_taskStateUpdate, ELDER],
      [common_taskCanSubmit, ELDER],
    ])
    expect([...taskInfo.currentTasks.keys(), ...taskInfo.finishedTasks.keys()]).toEqual([ELDER])
    receive(doing(ELDER, [], true))
    expect(announced).toEqual([[common_taskCanSubmit, ELDER]])
  })

  it('skips tasks that are missing in the tables', () => {
    vi.spyOn(console, 'warn').mockReturnValueOnce()
    receive(doing(999), finished(998, true), doing(WOLVES, [2, 1]))
    expect(gameData.taskInfo.getTask(WOLVES)?.progressList).toEqual([2, 1])
    expect(gameData.taskInfo.currentTasks.size).toBe(1)
  })

  it('ignores the progress of tasks that the client counts itself', () => {
    receive(doing(JOIN_CLUB, [1]))
    const task = gameData.taskInfo.getTask(JOIN_CLUB)
    expect(taskClientTester.addTaskCheck).toHaveBeenLastCalledWith(task)
    expect([task?.progressList, task?.state, task?.isComplete()]).toEqual([[], 0, false])
  })

  it('removes task groups', () => {
    receive(doing(CLUB), finished(CAREER))
    announced = []
    const groups = [1, 4].map((groupId) => ({ groupId, taskId: 0 }))
    client.receive(TaskGroupsRemoveAnswer, { groups })
    expect(announced).toEqual([[common_taskListChange, WOLVES], common_taskInfoListUpdate])
    const { currentTasks, finishedTasks, zhuanZhiTask } = gameData.taskInfo
    expect([[...currentTasks.keys()], finishedTasks.size, zhuanZhiTask?.taskId]).toEqual([[CLUB], 0, CAREER])
  })
  it.each([
    ['that replaces a removed group starts no triggers', 1, true],
    ['that arrives after the removal of another group starts its triggers', 2, false],
  ])('a task %s', (_, removed, isInitialList) => {
    client.receive(TaskGroupsRemoveAnswer, { groups: [{ groupId: removed, taskId: 0 }] })
    receive({ ...doing(ELDER, [3]), groupId: 1 })
    const change = { isNew: true, isSubmitted: false, isInitialList }
    expect(taskAutoTester.handleTaskTrigger).toHaveBeenLastCalledWith(ELDER, change)
  })
})

it('lists the tasks of an NPC, separated into finished and unfinished ones', () => {
  receive(doing(CLUB, [0]), doing(JOIN_CLUB), doing(ELDER, [1]))
  const lists = gameData.taskInfo.getCurrentTasksByNpc(7).map((tasks) => tasks.map(({ taskId }) => taskId))
  expect(lists).toEqual([[CLUB], [ELDER]])
  expect(gameData.taskInfo.getTask(CLUB)?.state).toBe(taskCanSubmit)
  expect(gameData.taskInfo.getTask(ELDER)?.state).toBe(taskDoing)
})

it('offers one task of each group', () => {
  taskAutoTester.getAcceptState.mockImplementation((id: number) => (id === WOLVES ? 0 : id === ELDER ? 1 : 2))
  expect(gameData.taskInfo.getAcceptableTasks().map(({ id }) => id)).toEqual([
    ELDER,
    JOIN_CLUB,
    CLUB,
    CLUB_OPENING,
    CAREER,
  ])
  taskAutoTester.getAcceptState.mockReturnValue(2)
  expect(gameData.taskInfo.getAcceptableTasks().map(({ id }) => id)).toEqual([
    WOLVES,
    JOIN_CLUB,
    CLUB,
    CLUB_OPENING,
    CAREER,
  ])
})

it.each([
  ['none yet', [], 0],
  ['the opening one is under way', [doing(CLUB, [1], false, 70)], 0],
  ['one under way', [doing(CLUB, [1], false, 12)], 57],
  ['the last one is under way, long after the opening one', [finished(CLUB_OPENING), doing(CLUB, [1])], 69],
  ['the last is done', [finished(CLUB)], 70],
])('counts the guild tasks of a day: %s', (_, tasks, done) => {
  receive(...tasks)
  expect(gameData.taskInfo.getClubTaskNums()).toEqual([done, 70])
})

it('clears tasks and rings when the role changes', () => {
  receive(doing(CLUB, [1], false, 12))
  gameData.resetData()
  expect(taskClientTester.removeTaskCheck).toHaveBeenCalledWith(CLUB)
  expect(gameData.taskInfo.getClubTaskNums()).toEqual([0, 70])
  expect(TASKTYPE.getFinishHuanNum(CLUB)).toBe(0)
})
