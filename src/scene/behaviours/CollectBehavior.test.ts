import { beforeEach, expect, it, vi } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { SkillItemInfo } from '../../data/skill/SkillItemInfo'
import { fill, row } from '../../data/tables/templateFile'
import { TriggerInfo } from '../../data/triggers/TriggerInfo'
import { TASKTYPE } from '../../data/types/TaskType'
import {
  CollectCompleteRequest,
  CollectRequest,
  CollectStatesAnswer,
  CollectsAnswer,
  SceneCollectRecord,
} from '../../net/scene/thingMessages'
import { TaskListAnswer } from '../../net/task/taskMessages'
import type { SceneCollectInfo } from '../infos/SceneCollectInfo'
import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'
import type { SceneModule } from '../SceneModule'

const [HERB, ORE] = [1, 2]
const CAMP = 7

let client: TestClient
let scene: SceneModule
let role: SelfSceneRoleInfo
beforeEach(async () => {
  client = await TestClient.onMap(places.stronghold)
  scene = client.sceneModule
  role = scene.sceneInfo.roleList.selfRole as SelfSceneRoleInfo
  const find = { name: '草', collectTime: 3000, barText: '采集中', maxLevel: 99 }
  fill(gameData.templates.collectTemplateList, [
    { ...find, id: HERB },
    { ...find, id: ORE, autoContinue: true },
  ])
})

function find(collectId: number, templateId: number, dx: number, warState = 0) {
  const { x, y } = role.scenePos
  const point = row(SceneCollectRecord, { templateId, warState, x: x + dx, y })
  client.receive(CollectsAnswer, { collects: [{ collectId, point }] })
  return scene.sceneInfo.collectList.getCollectById(collectId) as SceneCollectInfo
}
const requests = () => client.sent(CollectRequest).map(({ collectId, templateId }) => [collectId, templateId])
const completions = () => client.sent(CollectCompleteRequest).length
const isBarShown = () => client.texts.includes('采集中')

it('walks to an object and gathers it, while a bar fills', () => {
  scene.walkController.walkToCollect(find(5, HERB, -200))
  while (!isBarShown()) client.tick()
  expect(requests()).toEqual([[5, HERB]])
  client.seconds(2.9)
  expect([completions(), isBarShown()]).toEqual([0, true])
  client.seconds(0.2)
  expect([completions(), requests(), isBarShown()]).toEqual([
    1,
    [
      [5, HERB],
      [0, 0],
    ],
    false,
  ])
  expect(role.actionState.isCollecting).toBe(false)
})

it('stops when the player sends the role elsewhere', () => {
  scene.walkController.walkToCollect(find(5, HERB, -30))
  client.seconds(1)
  scene.walkController.walkTo(places.stronghold, { x: role.scenePos.x - 100, y: role.scenePos.y })
  client.seconds(3)
  expect([completions(), requests().at(-1), isBarShown()]).toEqual([0, [0, 0], false])
})

it('ends when the player starts auto-fight', () => {
  scene.walkController.walkToCollect(find(5, ORE, -30))
  find(7, ORE, -60)
  client.seconds(1)
  scene.attackController.startAutoFight()
  client.seconds(5)
  expect([requests().at(-1), role.actionState.isAutoFighting()]).toEqual([[0, 0], true])
})

it('continues with the next object of its kind after a moment', () => {
  scene.walkController.walkToCollect(find(5, ORE, -30))
  find(6, HERB, -60)
  find(7, ORE, -200)
  client.seconds(3.1)
  expect(completions()).toBeGreaterThan(0)
  client.receive(CollectsAnswer, { collects: [{ collectId: 5, point: undefined }] })
  client.seconds(0.8)
  expect(requests().length).toBe(1)
  client.seconds(1)
  expect(requests()).toEqual([
    [5, ORE],
    [0, 0],
    [7, ORE],
  ])
})

it('does not gather an object again that the server removes late', () => {
  scene.walkController.walkToCollect(find(5, ORE, -30))
  find(7, ORE, -60)
  client.seconds(5)
  expect(requests().map(([id]) => id)).toEqual([5, 0, 7])
})

it('is not interrupted by the story, not even between two objects', () => {
  const { x, y } = role.scenePos
  scene.walkController.walkToCollect(find(5, ORE, -30))
  find(7, ORE, -200)
  client.seconds(1)
  const step = new TriggerInfo().initWithString(`3$105$0$0$${places.stronghold}$${x + 100}$${y}$0`)
  gameData.roleOrders.byItself(() => app.triggerDispatcher.handler(step))
  client.seconds(3)
  client.receive(CollectsAnswer, { collects: [{ collectId: 5, point: undefined }] })
  client.seconds(3)
  expect(requests().at(-1)).toEqual([7, ORE])
})

it('waits for new objects if everything has been gathered', () => {
  fill(gameData.templates.collectTemplateList, [{ id: ORE, autoContinue: true, maxLevel: 99, pos: role.scenePos }])
  const setOut = vi.spyOn(scene.walkController, 'walkTo')
  scene.walkController.walkToCollectTemplate(ORE)
  client.seconds(5)
  expect([requests(), setOut.mock.calls.length]).toEqual([[], 1])
  find(5, ORE, -30)
  client.seconds(1)
  expect(requests()[0]).toEqual([5, ORE])
})

it('rests equally long on slow pages', () => {
  scene.walkController.walkToCollect(find(5, ORE, -30))
  find(7, ORE, -60)
  client.seconds(3)
  client.receive(CollectsAnswer, { collects: [{ collectId: 5, point: undefined }] })
  client.tickSlowly(40)
  expect(requests().at(-1)).toEqual([7, ORE])
})

it('takes the next object if another player was faster', () => {
  scene.walkController.walkToCollect(find(5, ORE, -30))
  find(7, ORE, -60)
  client.seconds(0.5)
  client.receive(CollectStatesAnswer, { roles: [{ roleId: role.getObjId(), collectId: 0 }] })
  client.receive(CollectsAnswer, { collects: [{ collectId: 5, point: undefined }] })
  client.seconds(2)
  expect(requests().at(-1)).toEqual([7, ORE])
})

it('takes the next object if another player was faster while the role was on its way', () => {
  scene.walkController.walkToCollect(find(5, ORE, -200))
  find(7, ORE, -400)
  client.tick(5)
  client.receive(CollectsAnswer, { collects: [{ collectId: 5, point: undefined }] })
  client.seconds(3)
  expect(requests()).toEqual([[7, ORE]])
})

/** Adds a task that needs ore. */
function needOre(left: number) {
  const task = { groupId: 7, id: 1, type: TASKTYPE.BRANCHTASK, targets: [[ORE, 1]] }
  fill(gameData.templates.taskTemplateList, [task])
  client.receive(TaskListAnswer, {
    tasks: [{ groupId: 7, taskId: 1, leftHuanNum: 0, stage: { isNewAccept: false, progress: [left] } }],
  })
}

it.each([
  ['continues if a task needs more', 1, [5, 0, 5]],
  ['stops if no task does', 0, [5, 0]],
])('after an attack during gathering, it %s', (_, needed, ids) => {
  scene.walkController.walkToCollect(find(5, ORE, -30))
  client.seconds(1)
  needOre(needed)
  scene.attackController.useSkillOn(new SkillItemInfo(), role)
  client.seconds(2)
  expect(requests().map(([id]) => id)).toEqual(ids)
})

it('stops when the task has enough', () => {
  needOre(1)
  scene.walkController.walkToCollect(find(5, ORE, -30))
  find(7, ORE, -200)
  client.seconds(3.1)
  needOre(0)
  client.seconds(3)
  expect([role.actionState.isCollecting, role.isMoving, requests().map(([id]) => id)]).toEqual([false, false, [5, 0]])
})

it('stops waiting for new objects when the server reports late that the task has enough', () => {
  needOre(1)
  scene.walkController.walkToCollectTemplate(ORE)
  client.seconds(5)
  const waits = [role.isGathering]
  needOre(0)
  client.tick()
  waits.push(role.isGathering)
  expect(waits).toEqual([true, false])
})

it('does not wait for new objects if the task got enough while the role was on its way to them', () => {
  const { x, y } = role.scenePos
  fill(gameData.templates.collectTemplateList, [
    { id: ORE, autoContinue: true, collectTime: 3000, maxLevel: 99, pos: { x: x - 400, y } },
  ])
  needOre(1)
  scene.walkController.walkToCollect(find(5, ORE, -30))
  client.seconds(3.1)
  client.receive(CollectsAnswer, { collects: [{ collectId: 5, point: undefined }] })
  client.seconds(1.2)
  const moves = [role.isMoving]
  needOre(0)
  client.seconds(3)
  moves.push(role.isMoving)
  expect([moves, role.isGathering]).toEqual([[true, false], false])
})

it('stops if the server reports late that the task has enough', () => {
  needOre(1)
  scene.walkController.walkToCollect(find(5, ORE, -30))
  find(7, ORE, -60)
  client.seconds(5)
  const gathers = [role.isGathering]
  needOre(0)
  client.tick(5)
  gathers.push(role.isGathering)
  expect(gathers).toEqual([true, false])
})

it('ignores objects of the own camp', () => {
  role.setWarStates([CAMP])
  scene.walkController.walkToCollect(find(5, HERB, -30, CAMP))
  client.tick(5)
  expect(requests()).toEqual([])
})

it('continues after the blow of a monster between two objects', () => {
  scene.walkController.walkToCollect(find(5, ORE, -30))
  find(7, ORE, -200)
  client.seconds(3.1)
  client.receive(CollectsAnswer, { collects: [{ collectId: 5, point: undefined }] })
  client.seconds(0.5)
  role.stopCollecting('struckByMonster')
  client.seconds(2)
  expect(requests().at(-1)).toEqual([7, ORE])
})

it('does not continue after a blow if the player has sent the role elsewhere', () => {
  scene.walkController.walkToCollect(find(5, ORE, -30))
  client.seconds(1)
  role.stopCollecting('struckByMonster')
  scene.walkController.walkTo(places.stronghold, { x: role.scenePos.x - 100, y: role.scenePos.y })
  client.seconds(5)
  expect(requests().at(-1)).toEqual([0, 0])
})
