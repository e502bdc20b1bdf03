import { beforeEach, describe, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { dataOf } from '../../../test/events'
import { app, gameData } from '../../core/app'
import { fill } from '../../data/tables/templateFile'
import { TriggerInfo } from '../../data/triggers/TriggerInfo'
import { EVENTTYPE, type EventId } from '../../data/types/EventType'
import { TASKTYPE } from '../../data/types/TaskType'
import { RoleLevelAnswer } from '../../net/player/playerMessages'
import { TaskListAnswer } from '../../net/task/taskMessages'
import { RichLabel } from '../../ui/text/RichLabel'
import { FlyShoesTipsPanel } from './FlyShoesTipsPanel'
import { SceneTaskItem } from './SceneTaskItem'

const { MAINTASK, BRANCHTASK, GUIDETASK, HUSONGTASK, DAILYTASK, CAREERTASK, DAILYTASK_PRE_ID } = TASKTYPE
const LEVEL = 30
const WOLF = 200101
const ESCORT = 100101
const SMITH = 100202
const to = (eventType: number, target: number) => [new TriggerInfo({ type: 3, eventType, params: [target] })]
const toNpc = 103
const toMonster = 104

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: LEVEL })
  const { taskTemplateList } = gameData.templates
  taskTemplateList.records.clear()
  const task = { maxLevel: 999, acceptNpcId: ESCORT, acceptTargetContent: '拜见镖头', targetContent: '击败灰狼' }
  const errand = { ...task, progressTriggers: to(toMonster, WOLF), completeTriggers: to(toNpc, SMITH) }
  const branch = { ...errand, type: BRANCHTASK }
  fill(taskTemplateList, [
    { ...errand, id: 1, groupId: 1, type: MAINTASK, title: ['初入江湖'], targets: [[WOLF, 5]] },
    { ...errand, id: 2, groupId: 1, type: MAINTASK, title: ['江湖路远'], minLevel: 31, preTaskIds: [1] },
    {
      ...branch,
      id: 11,
      groupId: 11,
      title: ['采药'],
      targets: [
        [WOLF, 5],
        [SMITH, 8],
      ],
    },
    { ...branch, id: 12, groupId: 12, title: ['送信'], canFly: 1 },
    { ...branch, id: 13, groupId: 13, title: ['寻人'], minLevel: 31 },
    { ...errand, id: 21, groupId: 21, type: CAREERTASK, title: ['破境'] },
    { ...errand, id: 31, groupId: 31, type: DAILYTASK, title: ['行侠'], targets: [[WOLF, 5]] },
    { ...errand, id: 41, groupId: 41, type: GUIDETASK, title: ['指点'], targets: [[WOLF, 5]] },
    { ...errand, id: 51, groupId: 51, type: HUSONGTASK, title: ['护送'] },
    { ...errand, id: DAILYTASK_PRE_ID, groupId: 61, type: DAILYTASK, title: ['轶事'] },
  ])
  receive()
})

/** Sends the tasks by id, each with its remaining progress. */
function receive(tasks: Record<number, number[]> = {}) {
  const entries = Object.entries(tasks)
  client.receive(TaskListAnswer, {
    tasks: entries.map(([id, progress]) => ({
      ...{ groupId: 0, taskId: Number(id), leftHuanNum: 7 },
      stage: { isNewAccept: false, progress },
    })),
  })
  app.eventBus.announce(EVENTTYPE.common_taskInfoListUpdate)
  client.tick(12)
}
const rows = () =>
  client.nodes.filter((node) => node instanceof SceneTaskItem).sort((a, b) => b.toWorld().y - a.toWorld().y)
const row = (id: number) => {
  const found = rows().find(({ template }) => template.id === id)
  if (!found) throw new Error(`No task ${id} is listed`)
  return found
}

/** Tasks further down are visible only after scrolling. */
function reach(id: number) {
  if (rows().indexOf(row(id)) > 2) client.drag(row(1), 0, 250)
  client.seconds(1)
  return row(id)
}
const ids = () => rows().map(({ template }) => template.id)
const aim = (id: number) =>
  row(id)
    .children.find((node) => node instanceof RichLabel)
    ?.getString()
const selected = () => rows().flatMap((row) => (row.getChildByName('selectImg').visible ? [row.template.id] : []))

it('lists the story first, then finished tasks, available ones and those under way', () => {
  expect(ids()).toEqual([1, 21, 31, 11, 12, 41])
  receive({ 1: [5], 11: [0, 0], 31: [5], 41: [0], 51: [] })
  expect(ids()).toEqual([1, 11, 41, 51, 21, 12, 31])
})

it('shows the progress of each task', () => {
  const before = row(1)
  receive({ 1: [3], 11: [5, 6] })
  expect([aim(1), aim(11), aim(12)]).toEqual(['击败灰狼  2/5', '击败灰狼  2/8', '拜见镖头'])
  receive({ 1: [0], 31: [5] })
  expect([aim(1), client.findText('[常] 行侠 (3/10)')]).toEqual(['击败灰狼  5/5', expect.anything()])
  // It is still the row that offered the task.
  expect(row(1)).toBe(before)
})

it.each<[string, number, Record<number, number[]>, EventId<number>, number]>([
  ['the character who gives it', 11, {}, EVENTTYPE.trigger_walkToNpc, ESCORT],
  ['its target', 11, { 11: [5, 5] }, EVENTTYPE.trigger_walkToMonster, WOLF],
  ['the character who waits for it', 11, { 11: [0, 0] }, EVENTTYPE.trigger_walkToNpc, SMITH],
])('a tap leads to %s, and selects the next task of that kind too', (_, id, tasks, event, target) => {
  receive(tasks)
  const walks = dataOf(app.eventBus, event)
  client.tap(reach(id))
  expect(walks).toEqual([target])
  expect(selected()).toEqual([id])
  receive(tasks)
  expect(selected()).toEqual([id])
})

it('the story waits for its level', () => {
  client.receive(TaskListAnswer, {
    tasks: [{ groupId: 1, taskId: 1, leftHuanNum: 0, stage: { isSubmitted: true, unused: 0 } }],
  })
  client.tick(12)
  const walks = dataOf(app.eventBus, EVENTTYPE.trigger_walkToNpc)
  client.tap(row(2))
  expect([aim(2), walks]).toEqual(['31级可接取', []])
  expect(client.texts).toContain('等级不足，挂机和支线任务都能升级')
  client.receive(RoleLevelAnswer, { roleId: 1, level: 31, totalHp: 1000, hp: 1000, levelUpTime: 0 })
  client.tap(row(2))
  expect([aim(2), walks]).toEqual(['拜见镖头', [ESCORT]])
})

describe('the fly button', () => {
  const tap = () => client.tap(reach(12).flyBtn)

  it('explains to players without shoes where to get them', () => {
    tap()
    expect(client.nodes.some((node) => node instanceof FlyShoesTipsPanel)).toBe(true)
    expect(selected()).toEqual([1])
  })

  it('flies to the place to which the task would walk', () => {
    client.give(gameData.templates.itemTemplateList.flyShose)
    const flights = dataOf(app.eventBus, EVENTTYPE.trigger_flyToNpc)
    const walks = dataOf(app.eventBus, EVENTTYPE.trigger_walkToNpc)
    tap()
    expect([flights, walks, selected()]).toEqual([[ESCORT], [], [12]])
  })
})

it('tasks lead nowhere during an escort', () => {
  gameData.selfPlayerInfo.escorting = true
  const walks = dataOf(app.eventBus, EVENTTYPE.trigger_walkToNpc)
  client.tap(reach(11))
  expect([walks, selected()]).toEqual([[], [1]])
})

it.each<[string, number[] | undefined, number[]]>([
  ['the story', undefined, [WOLF]],
  ['a task of its kind', [DAILYTASK, 31], [WOLF]],
  ['nothing if the task is missing', [DAILYTASK, 32], []],
  ['the first task', [TASKTYPE.AUTOCLICKTYPE], [WOLF]],
])('a guide continues with %s', (_, step, expected) => {
  receive({ 1: [5], 31: [5] })
  const walks = dataOf(app.eventBus, EVENTTYPE.trigger_walkToMonster)
  app.eventBus.announce(EVENTTYPE.guide_taskViewSwitch, step)
  expect(walks).toEqual(expected)
})

it('clears the list for the next role', () => {
  app.resetGameState()
  client.tick()
  expect(rows()).toEqual([])
})
