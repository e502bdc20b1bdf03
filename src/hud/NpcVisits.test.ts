import { beforeEach, describe, expect, it, test, vi } from 'vitest'
import { places } from '../../content/tables/places'
import { showFunction } from '../../content/tables/triggers'
import { TestClient } from '../../test/client'
import { app, gameData } from '../core/app'
import { TriggerInfo } from '../data/triggers/TriggerInfo'
import { EVENTTYPE } from '../data/types/EventType'
import { ICONTYPE } from '../data/types/IconType'
import { TASKTYPE } from '../data/types/TaskType'
import { TaskAcceptRequest, TaskListAnswer, TaskSubmitRequest } from '../net/task/taskMessages'
import { BasePanel } from '../ui/panels/BasePanel'
import { NpcPanel } from './dialogs/NpcPanel'
import { SkillPadItem } from './pads/SkillPadItem'

const ESCORT_GIVER = 100510
const ESCORT_RECEIVER = 100309
const ESCORT = 800001
const { DIANJIN_TASK2, DAILYTASK_PRE_ID } = TASKTYPE

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town)
  app.panelManager.registerPanelList([{ panelKey: 'HuSongPanel', panelClass: BasePanel }])
})

/** Gives the player a task with this remaining progress. */
const has = (taskId: number, ...progress: number[]) =>
  client.receive(TaskListAnswer, {
    tasks: [{ groupId: 0, taskId, leftHuanNum: 0, stage: { isNewAccept: false, progress } }],
  })
/** Reports a task as handed in just now, or long ago. */
const handIn = (taskId: number, { isSubmitted = true } = {}) =>
  client.receive(TaskListAnswer, {
    tasks: [{ groupId: 0, taskId, leftHuanNum: 0, stage: { isSubmitted, unused: 0 } }],
  })
const visit = (npcId: number) => {
  app.eventBus.announce(EVENTTYPE.show_npcPanel, npcId)
  client.tick()
}
const dialog = () => client.nodes.find((node) => node instanceof NpcPanel)
const icons = () => client.nodes.filter((node) => node instanceof SkillPadItem)

describe('a talk', () => {
  const finished = 1001
  const offered = 1002
  const npcOf = (taskId: number) => {
    const { acceptNpcId = 0, submitNpcId = 0 } = gameData.templates.taskTemplateList.getTask(taskId) ?? {}
    return { acceptNpcId, submitNpcId }
  }
  const resume = () => {
    const panel = dialog()
    if (panel) client.tap(panel)
    return [client.sent(TaskSubmitRequest), client.sent(TaskAcceptRequest)].map((all) =>
      all.map(({ taskId }) => taskId),
    )
  }

  it('hides everything else on the screen', () => {
    visit(npcOf(finished).submitNpcId)
    expect([dialog() !== undefined, app.layerManager.panelLayer.visible]).toEqual([true, false])
    expect(icons()).toEqual([])
    resume()
    client.seconds(0.4)
    expect([dialog(), app.layerManager.panelLayer.visible]).toEqual([undefined, true])
    expect(icons()).not.toEqual([])
  })
  it('can begin on arrival', async () => {
    app.eventBus.addEventListener(EVENTTYPE.enterMapComplate, () => visit(npcOf(finished).submitNpcId), icons)
    await client.enterMap(places.creek)
    expect([dialog() !== undefined, icons(), app.layerManager.panelLayer.visible]).toEqual([true, [], false])
  })
  it('that the player has asked for opens at once, whatever else is open', () => {
    new BasePanel().show()
    visit(npcOf(finished).submitNpcId)
    expect(dialog()).toBeDefined()
  })
  it('of an automatic task waits until no window is open, and is dropped if the player walks on meanwhile', () => {
    const { walkController } = app.sceneModule ?? {}
    for (const isSentOn of [false, true]) {
      const window = new BasePanel()
      window.show()
      gameData.roleOrders.byItself(() => visit(npcOf(finished).submitNpcId))
      expect([dialog(), window.isOnScreen]).toEqual([undefined, true])
      if (isSentOn) walkController?.walkTo(places.town, { x: 1800, y: 1700 })
      window.dispose()
      client.tick(2)
      expect(dialog() !== undefined).toBe(!isSentOn)
      resume()
      client.seconds(0.4)
    }
  })
  it.each<[string, () => unknown]>([
    ['the map changes', () => client.enterMap(places.creek)],
    ['the own role dies', () => app.eventBus.announce(EVENTTYPE.common_relive_panel)],
  ])('that waits for a window is dropped when %s', async (_, happens) => {
    const window = new BasePanel()
    window.show()
    gameData.roleOrders.byItself(() => visit(npcOf(finished).submitNpcId))
    await happens()
    window.dispose()
    app.layerManager.closeAllPanels()
    client.tick(2)
    expect(dialog()).toBeUndefined()
  })
  it('keeps the role in place until the player continues, even if a task would move it', () => {
    const { selfRole } = client.sceneModule.sceneInfo.roleList
    const { x = 0, y = 0 } = selfRole?.scenePos ?? {}
    visit(npcOf(finished).submitNpcId)
    const task = new TriggerInfo().initWithString(`3$105$0$0$${places.town}$${x + 100}$${y}$0`)
    gameData.roleOrders.byItself(() => app.triggerDispatcher.handler(task))
    client.seconds(1)
    expect(selfRole?.scenePos.x).toBe(x)
    resume()
    client.seconds(1)
    expect(selfRole?.scenePos.x).toBe(x + 100)
  })
  it('offers to hand in a finished task first', () => {
    has(finished, 0)
    visit(npcOf(finished).submitNpcId)
    expect(resume()).toEqual([[finished], []])
  })
  it.each([
    ['continues with the story', false],
    ['leaves the player to another task that he has chosen', true],
  ])('%s after a side task was handed in', (_, hasChosenOther) => {
    const all = [...gameData.templates.taskTemplateList.records.values()]
    const wish = all.find(({ title }) => title[0] === '钓叟的愿望')
    const next = all.find(({ title }) => title[0] === '潭底的影子')
    if (!wish || !next) throw new Error('The fisher has no tasks')
    gameData.selfPlayerInfo.level = next.minLevel
    if (hasChosenOther) has(DIANJIN_TASK2, 1)
    gameData.lastTaskClickGroupId = gameData.taskInfo.getTask(DIANJIN_TASK2)?.template.groupId ?? -1
    handIn(next.preTaskIds[0] ?? 0, { isSubmitted: false })
    has(wish.id, 0)
    visit(wish.submitNpcId)
    resume()
    handIn(wish.id)
    client.seconds(5)
    expect(resume()).toEqual([[wish.id], hasChosenOther ? [] : [next.id]])
  })
  it('offers a new task if none is finished', () => {
    visit(npcOf(offered).acceptNpcId)
    expect(resume()).toEqual([[], [gameData.taskInfo.getAcceptableTasksByNpc(npcOf(offered).acceptNpcId)[0]?.id]])
  })
  it.each<[offer: string, begin: (act: () => void) => void, taskId: number]>([
    ['the task that the player has chosen in the list', (act) => act(), DIANJIN_TASK2],
    ['the first one if the story leads there', (act) => gameData.roleOrders.byItself(act), DAILYTASK_PRE_ID],
  ])('offers, of several new tasks, %s', (_, begin, taskId) => {
    gameData.selfPlayerInfo.level = 20
    gameData.lastTaskClickGroupId = DIANJIN_TASK2
    begin(() => visit(npcOf(DIANJIN_TASK2).acceptNpcId))
    expect(resume()).toEqual([[], [taskId]])
  })
  it.each<[string, () => unknown]>([
    ['the map changes', () => client.enterMap(places.creek)],
    ['the connection is lost', () => app.eventBus.announce(EVENTTYPE.global_socketClosed)],
    ['the own role dies', () => app.eventBus.announce(EVENTTYPE.common_relive_panel)],
    ['the player logs out', () => app.resetGameState()],
  ])('ends when %s', async (_, happens) => {
    visit(npcOf(finished).submitNpcId)
    await happens()
    expect([dialog(), app.layerManager.panelLayer.visible]).toEqual([undefined, true])
  })
})

test('a talk gives way to a new function, and the task continues afterwards', () => {
  const { acceptNpcId = 0 } = gameData.templates.taskTemplateList.getTask(1002) ?? {}
  const { layerManager, triggerDispatcher } = app
  visit(acceptNpcId)
  triggerDispatcher.handler(showFunction(ICONTYPE.horse, '骑马'))
  visit(acceptNpcId)
  expect([dialog(), layerManager.panelLayer.visible]).toEqual([undefined, true])
  const goesOn = vi.fn()
  app.eventBus.addEventListener(EVENTTYPE.guide_taskViewSwitch, goesOn, goesOn)
  client.seconds(6)
  expect(goesOn).toHaveBeenCalledTimes(1)
  visit(acceptNpcId)
  expect(dialog()).toBeDefined()
})

test('the escort giver opens the choice of escorts, and the receiver takes the goods without a dialog', () => {
  visit(ESCORT_GIVER)
  expect([app.panelManager.getPanelByType('HuSongPanel')?.isOnScreen, dialog()]).toEqual([true, undefined])
  app.panelManager.hidePanel('HuSongPanel')
  has(ESCORT, 0)
  visit(ESCORT_RECEIVER)
  expect(client.sent(TaskSubmitRequest)).toEqual([{ taskId: ESCORT, payFlag: 0 }])
  expect(dialog()).toBeUndefined()
})
