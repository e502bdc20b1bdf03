import { beforeEach, expect, test } from 'vitest'
import { places } from '../../../content/tables/places'
import { enterCopy } from '../../../content/tables/triggers'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { descriptionFile } from '../../core/DescriptionTable'
import { bytesOf } from '../../core/kinds'
import { MS } from '../../core/utils/times'
import type { TaskTemplateInfo } from '../../data/tables/TaskTemplateInfo'
import { EVENTTYPE } from '../../data/types/EventType'
import { TASKTYPE } from '../../data/types/TaskType'
import { TaskAcceptRequest, TaskListAnswer, TaskSubmitRequest } from '../../net/task/taskMessages'
import type { EngineNode } from '../../platform/engine/EngineNode'
import { ItemGrid } from '../../ui/grids/ItemGrid'
import { ScrollContainer } from '../../ui/scroll/ScrollContainer'
import { RichLabel } from '../../ui/text/RichLabel'

const ESCORT = 100101
const HERBALIST = 100102
const FIRST = 1001
/** The upper edge of the panel, which is at the bottom of the window. */
const PANEL_TOP = 232

const texts = [
  { key: `npc${HERBALIST}`, text: '{0}，别踩！' },
  { key: `task${FIRST}`, text: '把家伙拿稳。' },
  { key: `task${FIRST}done`, text: '是块料。' },
  { key: 'long', text: '江湖路远，且行且珍惜。'.repeat(20) },
]

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.bamboo, { level: 1, roleName: '青衫客' })
  app.descriptionTable.init(bytesOf(descriptionFile, texts))
})

function visit(npcId: number) {
  app.eventBus.announce(EVENTTYPE.show_npcPanel, npcId)
  client.tick(2)
}
/** Marks a task as done. */
const finish = (taskId: number) =>
  client.receive(TaskListAnswer, {
    tasks: [{ groupId: 1, taskId, leftHuanNum: 0, stage: { isNewAccept: false, progress: [0] } }],
  })
/** How often the task was accepted, and how often it was handed in. */
const answers = () =>
  [client.sent(TaskAcceptRequest), client.sent(TaskSubmitRequest)].map(
    (all) => all.filter(({ taskId }) => taskId === FIRST).length,
  )
const isTalking = () => !app.layerManager.panelLayer.visible
const speech = () => client.nodes.findLast((node) => node instanceof RichLabel)?.getString()

test.each<[does: string, npcId: number, prepare: () => void, caption: string, words: string, sent: number[]]>([
  ['offers a task', ESCORT, () => {}, '接受任务', '把家伙拿稳。', [1, 0]],
  ['takes a task back', ESCORT, () => finish(FIRST), '完成任务', '是块料。', [0, 1]],
  ['has only a few words', HERBALIST, () => {}, '继 续', '青衫客，别踩！', [0, 0]],
])('somebody %s: a tap on the button or anywhere else continues', (_, npcId, prepare, caption, words, sent) => {
  prepare()
  const name = gameData.templates.npcTemplateList.getNpc(npcId)?.name ?? ''
  for (const target of [caption, name]) {
    const before = answers()
    visit(npcId)
    expect([isTalking(), speech()]).toEqual([true, words])
    client.tapText(target)
    expect(answers()).toEqual(before.map((count, i) => count + (sent[i] ?? 0)))
    client.seconds(0.4)
    expect(isTalking()).toBe(false)
  }
})

test("a side task that is accepted here becomes the player's current one in the list", () => {
  const task = gameData.templates.taskTemplateList.getTask(FIRST) as TaskTemplateInfo
  Object.assign(task, { type: TASKTYPE.BRANCHTASK, groupId: 7 })
  visit(ESCORT)
  client.tapText('接受任务')
  expect(gameData.lastTaskClickGroupId).toBe(7)
})

test('never leads into a dungeon by itself', () => {
  const task = gameData.templates.taskTemplateList.getTask(FIRST) as TaskTemplateInfo
  Object.assign(task, { progressTriggers: [enterCopy(1)] })
  const before = answers()
  visit(ESCORT)
  client.seconds(20)
  expect([isTalking(), answers()]).toEqual([true, before])
})

test('continues a task after ten seconds on the screen, but waits after mere words', () => {
  const [taken = 0] = answers()
  visit(ESCORT)
  // The page is hidden.
  client.platform.clock.advance(MS.minute)
  client.tick()
  client.seconds(9)
  expect([client.texts.includes('1秒后自动继续任务'), answers()]).toEqual([true, [taken, 0]])
  client.seconds(1.4)
  expect([isTalking(), answers()]).toEqual([false, [taken + 1, 0]])
  visit(HERBALIST)
  client.seconds(20)
  expect(isTalking()).toBe(true)
})

test('shows nothing else between two talks, and ignores a second tap', () => {
  const [taken = 0] = answers()
  visit(ESCORT)
  for (let taps = 0; taps < 2; taps++) client.tapText('接受任务')
  client.seconds(0.2)
  expect([isTalking(), answers()]).toEqual([true, [taken + 1, 0]])
  finish(FIRST)
  visit(ESCORT)
  client.seconds(0.4)
  expect([isTalking(), client.sees('完成任务')]).toEqual([true, ['完成任务']])
  for (let taps = 0; taps < 2; taps++) client.tapText('完成任务')
  client.seconds(0.4)
  expect(isTalking()).toBe(false)
})

test('keeps long speeches and many awards in their places, and continues when they are tapped', () => {
  const { records } = gameData.templates.taskTemplateList
  const task = records.get(FIRST) as TaskTemplateInfo
  const awards = Array.from({ length: 12 }, () => task.awards).flat()
  Object.assign(task, { awards, acceptTalkKey: 'long' })
  for (const isPart of [
    (node: EngineNode) => node instanceof RichLabel,
    (node: EngineNode) => node instanceof ItemGrid,
  ]) {
    visit(ESCORT)
    const views = client.nodes.filter((node) => node instanceof ScrollContainer).slice(-2)
    expect(views.map((view) => view.canScroll())).toEqual([true, true])
    for (const view of views) expect(view.toWorld(0, view.height).y).toBeLessThan(PANEL_TOP)
    const before = answers()
    client.tap(client.nodes.find(isPart) as EngineNode)
    client.seconds(0.4)
    expect([isTalking(), answers()]).toEqual([false, [(before[0] ?? 0) + 1, 0]])
  }
})

test.each<[event: string, happen: () => unknown]>([
  ['the connection is lost', () => app.eventBus.announce(EVENTTYPE.global_socketClosed)],
  ['the player logs out', () => app.resetGameState()],
  ['the server takes the player to another map', () => client.enterMap(places.town)],
])('closes without continuing when %s', async (_, happen) => {
  const before = answers()
  visit(ESCORT)
  await happen()
  expect([isTalking(), client.texts.includes('接受任务')]).toEqual([false, false])
  client.seconds(11)
  expect(answers()).toEqual(before)
})
