import { beforeEach, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { dataOf } from '../../../test/events'
import { app, gameData } from '../../core/app'
import { fill } from '../../data/tables/templateFile'
import { EVENTTYPE } from '../../data/types/EventType'
import { MAPTYPE } from '../../data/types/MapType'
import { TaskGroupsRemoveAnswer, TaskListAnswer } from '../../net/task/taskMessages'
import { TaskMark } from './SceneNpcInfo'
import type { SceneNpcList } from './SceneNpcList'

const { BORN_MAP_ID, CITY_MAP_ID } = MAPTYPE
const HIDDEN = 1
const ERRAND = 2001
const DUEL = 2002
// Tasks that follow the errand.
const LETTER = 2003
const ANSWER = 2004

let client: TestClient
let npcList: SceneNpcList
let shown: { getObjId(): number }[]
beforeEach(async () => {
  client = await TestClient.onMap(BORN_MAP_ID)
  npcList = client.sceneModule.sceneInfo.npcList
  const { npcTemplateList, taskTemplateList } = gameData.templates
  const npc = { mapId: CITY_MAP_ID, figureId: 1 }
  fill(npcTemplateList, [
    { templateId: 11, ...npc },
    { templateId: 12, ...npc, hideCode: HIDDEN },
    { templateId: 13, ...npc, hideCode: ERRAND },
    { templateId: 14, ...npc, mapId: BORN_MAP_ID },
    { templateId: 15, ...npc },
  ])
  taskTemplateList.records.clear()
  fill(taskTemplateList, [
    { id: ERRAND, acceptNpcId: 11, submitNpcId: 15, groupId: 1, maxLevel: 99 },
    { id: DUEL, acceptNpcId: 15, submitNpcId: 15, groupId: 2, maxLevel: 99 },
    { id: LETTER, groupId: 1, minLevel: 99, preTaskIds: [ERRAND] },
    { id: ANSWER, groupId: 1, minLevel: 99, preTaskIds: [LETTER] },
  ])
  client.receive(TaskListAnswer, { tasks: [] })
  shown = dataOf(npcList, EVENTTYPE.sceneInfo_npcAdd)
  await client.enterMap(CITY_MAP_ID)
})

type TaskStage = { isNewAccept: boolean; progress: number[] } | { isSubmitted: boolean; unused: number }
const accepted = { isNewAccept: true, progress: [1] }
const done = { isNewAccept: false, progress: [0] }
const handedIn = { isSubmitted: true, unused: 0 }
const tell = (taskId: number, stage: TaskStage) =>
  client.receive(TaskListAnswer, { tasks: [{ groupId: taskId - 2000, taskId, leftHuanNum: 0, stage }] })

it('shows some NPCs at once, some after a task, and some when a guide calls them', () => {
  const ids = () => shown.map((npc) => npc.getObjId())
  expect(ids()).toEqual([11, 15])
  tell(ERRAND, handedIn)
  app.eventBus.announce(EVENTTYPE.npcShowHide, [1, 12])
  client.tick(4)
  expect(ids()).toEqual([11, 15, 13, 12])
  app.eventBus.announce(EVENTTYPE.npcShowHide, [0, 12])
  expect(npcList.getNpc(12)).toBeUndefined()
})

it.each([
  ['just finished', ERRAND, { ...handedIn, isSubmitted: false }],
  ['finished long ago', ANSWER, accepted],
])('shows an NPC who appears after a task, even if the tasks arrive after the ground: %s', (_, task, stage) => {
  app.selfDataMessageSender.isFirstTaskList = true
  tell(task, stage)
  expect(npcList.getNpc(13)).toBeDefined()
})

it('marks NPCs, first for finished tasks, then for available ones', () => {
  const marks = () => [11, 15].map((id) => npcList.getNpc(id)?.taskMark)
  const { none, canSubmit, canAccept, doing } = TaskMark
  expect(marks()).toEqual([canAccept, canAccept])
  const steps: [number, TaskStage, number[]][] = [
    [ERRAND, accepted, [none, canAccept]],
    [DUEL, accepted, [none, doing]],
    [ERRAND, done, [none, canSubmit]],
    [ERRAND, handedIn, [none, doing]],
    [DUEL, done, [none, canSubmit]],
    [DUEL, handedIn, [none, none]],
  ]
  for (const [task, stage, expected] of steps) {
    tell(task, stage)
    expect(marks()).toEqual(expected)
  }
})

it('updates the marks when the level or the tasks change', () => {
  const mark = () => npcList.getNpc(15)?.taskMark
  Object.assign(gameData.templates.taskTemplateList.getTask(DUEL) ?? {}, { minLevel: 51 })
  tell(ERRAND, accepted)
  const seen = [mark()]
  client.receive(TaskGroupsRemoveAnswer, { groups: [{ groupId: 1, taskId: ERRAND }] })
  seen.push(mark())
  gameData.selfPlayerInfo.setLevel(51)
  seen.push(mark())
  expect(seen).toEqual([TaskMark.doing, TaskMark.none, TaskMark.canAccept])
})

it('marks an NPC who offers a task after one that needed no NPC', () => {
  const { taskTemplateList } = gameData.templates
  Object.assign(taskTemplateList.getTask(ERRAND) ?? {}, { acceptNpcId: 0, submitNpcId: 0 })
  Object.assign(taskTemplateList.getTask(DUEL) ?? {}, { preTaskIds: [ERRAND] })
  tell(ERRAND, accepted)
  npcList.updateAllTaskMarks()
  expect(npcList.getNpc(15)?.taskMark).toBe(TaskMark.none)
  tell(ERRAND, handedIn)
  expect(npcList.getNpc(15)?.taskMark).toBe(TaskMark.canAccept)
})

it('keeps NPCs and marks when the own role enters the same map again', async () => {
  const before = npcList.getNpc(11)
  await client.enterMap(CITY_MAP_ID)
  expect(npcList.getNpc(11)).toBe(before)
  await client.enterMap(BORN_MAP_ID)
  expect([npcList.getNpc(11), npcList.getNpc(14)?.getObjId()]).toEqual([undefined, 14])
})
