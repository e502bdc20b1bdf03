import { beforeEach, describe, expect, it, vi } from 'vitest'
import { banks, places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { dataOf } from '../../../test/events'
import { app, gameData } from '../../core/app'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { CollectsAnswer, DropsEnterAnswer, PickUpRequest, SceneCollectRecord } from '../../net/scene/thingMessages'
import {
  MovePathRequest,
  PositionFixAnswer,
  PositionFixRequest,
  PositionSyncAnswer,
  RideAnswer,
  RideRequest,
} from '../../net/scene/walkMessages'
import type { Point } from '../../platform/engine/EngineNode'
import { StatusMark } from '../../ui/overlays/StatusMark'
import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'
import { MapTaps } from '../map/MapTaps'
import type { SceneModule } from '../SceneModule'
import type { WalkController } from './WalkController'

let client: TestClient
let scene: SceneModule
let role: SelfSceneRoleInfo
let walker: WalkController
async function startOn(mapId: number, place?: Point) {
  client = await TestClient.onMap(mapId, {}, place)
  scene = client.sceneModule
  role = scene.sceneInfo.roleList.selfRole as SelfSceneRoleInfo
  walker = scene.walkController
}
beforeEach(() => startOn(places.town))

const paths = () => client.sent(MovePathRequest).map(({ points }) => points)
const cellAt = ({ x, y }: Point) => scene.sceneInfo.mapDataManager.currentGrid?.getCellAt(x, y)
const arrive = () => {
  while (role.isMoving) client.tick()
}
/** Returns walkable ground at this distance from the own role. Both coordinates are whole numbers. */
function groundAt(distance: number) {
  const { x, y } = role.scenePos
  const spots = [
    [distance, 0],
    [-distance, 0],
    [0, distance],
    [0, -distance],
  ].map(([dx = 0, dy = 0]) => ({ x: x + dx, y: y + dy }))
  const spot = spots.find((spot) => cellAt(spot)?.isWalkableGround())
  if (!spot) throw new Error(`No ground in a distance of ${distance}`)
  return spot
}

describe('a walk', () => {
  it.each([
    [1, {}, 0, 0],
    [2, {}, 1, 2],
    [100, {}, 1, 100],
    [50, { stopDistance: 60 }, 0, 0],
    [100, { stopDistance: 60 }, 1, 40],
  ])('over %i pixels with %j', (distance, options, messages, walked) => {
    const start = { ...role.scenePos }
    const arrived = vi.fn()
    walker.walkTo(places.town, groundAt(distance), { ...options, callback: arrived })
    arrive()
    const { x, y } = role.scenePos
    expect([paths().length, Math.hypot(x - start.x, y - start.y), arrived.mock.calls.length]).toEqual([
      messages,
      walked,
      1,
    ])
  })

  it('to a wall ends beside it', () => {
    const wall = { x: 20, y: 20 }
    expect(cellAt(wall)?.isStandable()).toBe(false)
    walker.walkTo(places.town, wall)
    arrive()
    expect(cellAt(role.scenePos)?.isStandable()).toBe(true)
  })

  it.each([
    [600, 0],
    [601, 1],
  ])('of %i pixels is ridden %i times', (distance, rides) => {
    gameData.upgSysTotalInfo.horseInfo.level = 1
    walker.walkTo(places.town, groundAt(distance), { useAstar: false })
    expect(client.sent(RideRequest)).toHaveLength(rides)
  })

  it('waits for the end of an attack; only the last one counts', () => {
    const first = groundAt(100)
    const last = groundAt(50)
    role.actionState.actionAttacking = true
    walker.walkTo(places.town, first)
    walker.walkTo(places.town, last, { isClickStage: true })
    client.tick(5)
    expect([paths(), role.isMoving]).toEqual([[], false])
    role.actionState.actionAttacking = false
    client.tick()
    arrive()
    expect([paths().length, role.scenePos]).toEqual([1, last])
  })

  it('is marked on the screen, unless the player steers', () => {
    const marks = () => client.nodes.filter((node) => node instanceof StatusMark).length
    const start = { ...role.scenePos }
    walker.walkTo(places.town, groundAt(200))
    const byItself = marks()
    walker.walkTo(places.town, groundAt(100), { isClickStage: true })
    const byHand = marks()
    client.receive(PositionSyncAnswer, { unused: undefined, roleId: 1, ...start })
    expect([byItself, byHand, marks(), role.isMoving]).toEqual([1, 0, 0, true])
  })

  it('ends when the map changes', async () => {
    walker.walkTo(places.town, groundAt(200))
    await client.enterMap(places.trial)
    expect(client.nodes.filter((node) => node instanceof StatusMark)).toEqual([])
  })

  it.each([
    ['walks', () => {}],
    ['is mounting', () => role.doJumpHorse(true)],
  ])('finds a new path when the server moves back a role that %s', (_, begin) => {
    const start = { ...role.scenePos }
    const target = groundAt(300)
    const arrived = vi.fn()
    walker.walkTo(places.town, target, { callback: arrived })
    client.tick(10)
    begin()
    client.tick(10)
    client.receive(PositionSyncAnswer, { unused: undefined, roleId: 1, ...start })
    expect(paths().map(([first]) => first)).toEqual([start, start])
    arrive()
    expect([role.scenePos, arrived.mock.calls.length]).toEqual([target, 1])
  })

  it("starts from the server's position if the role was in the air", () => {
    const start = { ...role.scenePos }
    const land = vi.fn()
    scene.jumpController.jumpToPoint(groundAt(300), land)
    client.tick(5)
    client.receive(PositionSyncAnswer, { unused: undefined, roleId: 1, ...start })
    client.tick(30)
    expect([role.scenePos, role.actionState.getJumping(), land.mock.calls.length]).toEqual([start, false, 1])
  })

  it('does not start if the player taps the ground during a jump', () => {
    const target = groundAt(300)
    scene.jumpController.jumpToPoint(target)
    client.tick(5)
    const isJumping = role.actionState.getJumping()
    new MapTaps(scene).tap(role, groundAt(100))
    while (role.actionState.getJumping()) client.tick()
    arrive()
    expect([isJumping, role.scenePos]).toEqual([true, target])
  })

  it('starts on firm ground: the server first moves a role out of a wall', () => {
    role.setScenePos({ x: 20, y: 20 })
    walker.walkTo(places.town, { x: 1500, y: 1340 })
    const [fix = { x: 0, y: 0 }] = client.sent(PositionFixRequest)
    expect([paths(), cellAt(fix)?.isWalkableGround()]).toEqual([[], true])
    client.receive(PositionFixAnswer, { roleId: 1, ...fix })
    expect([paths().length, role.walkTarget]).toEqual([1, { x: 1500, y: 1340 }])
  })
})

it('sends only the ends of a path over water', async () => {
  client.dispose()
  const [one, other] = banks[0]?.ends ?? []
  await startOn(places.bamboo, one)
  walker.walkTo(places.bamboo, other as Point)
  const isJump = paths()[0]?.map((point) => cellAt(point)?.isJumpArea())
  expect(isJump?.filter(Boolean)).toHaveLength(2)
})

describe('to an object', () => {
  it('talks to an NPC', () => {
    const npc = gameData.templates.npcTemplateList.getNpcsByMapId(places.town)?.[0]
    const shown = dataOf(app.eventBus, gameData.eventTypes.show_npcPanel)
    walker.walkToNpc(npc?.templateId ?? 0)
    expect(walker.tapProtected).toBe(true)
    arrive()
    expect([shown, role.scenePos]).toEqual([[npc?.templateId], npc?.targetPos])
  })

  it.each([
    ['gathers as soon as it is close enough', 100, 40],
    ['gathers a close object at once', 50, 0],
  ])('%s', (_, distance, walked) => {
    const [template] = gameData.templates.collectTemplateList.records.values()
    const start = { ...role.scenePos }
    const { x, y } = groundAt(distance)
    const point = new SceneCollectRecord({ warState: 0, templateId: template?.id ?? 0, x, y })
    client.receive(CollectsAnswer, { collects: [{ collectId: 1_000_001, point }] })
    const collect = scene.sceneInfo.collectList.getCollectById(1_000_001)
    if (collect) walker.walkToCollect(collect)
    arrive()
    const { scenePos, collectId } = role
    expect([Math.hypot(scenePos.x - start.x, scenePos.y - start.y), collectId]).toEqual([walked, 1_000_001])
  })

  it('requests a drop only once', () => {
    gameData.selfPlayerInfo.warehouseCapacity = 10
    const { x, y } = groundAt(300)
    client.receive(DropsEnterAnswer, {
      drops: [{ dropId: 1_000_002, templateId: 186003, ownerId: 0, teamId: 0, x, y }],
    })
    const drop = scene.sceneInfo.dropList.getDrop(1_000_002)
    for (let i = 0; i < 2; i++) if (drop) walker.walkToPickUpDrop(drop)
    expect([client.sent(PickUpRequest), paths()]).toEqual([[{ dropId: 1_000_002 }], []])
  })
})

describe('the mount', () => {
  it.each([
    ['战斗状态无法乘骑', () => role.setStateFlags(2)],
    ['跳跃途中无法乘骑', () => role.actionState.setJumping(true)],
    ['游泳区域无法乘骑', () => role.actionState.setSwimming(true)],
    ['当前场景无法乘骑', () => Object.assign(gameData.copyInfo, { copyId: 70001 })],
    [undefined, () => {}],
  ])('%s', (refusal, happens) => {
    gameData.upgSysTotalInfo.horseInfo.level = 1
    happens()
    walker.rideHorse(true)
    client.tick()
    expect(client.sent(RideRequest)).toHaveLength(refusal ? 0 : 1)
    if (refusal) expect(client.texts).toContain(refusal)
  })

  it('is mounted only once if the server allows it twice', () => {
    const { style_Horse } = COMMONSTATICTYPE
    const [horse] = gameData.templates.fashionTemplateList.getList(style_Horse) ?? []
    role.figureStyle.setStyleValue(style_Horse, horse?.templateId ?? 0)
    const jumps = [40, 5].map((frames) => {
      client.receive(RideAnswer, { roleId: 1, isRiding: true, speed: 7 })
      const isJumping = role.actionState.getJumping()
      client.tick(frames)
      return isJumping
    })
    expect(jumps).toEqual([true, false])
  })
})
