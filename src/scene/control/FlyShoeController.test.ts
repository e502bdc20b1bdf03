import { beforeEach, describe, expect, it, vi } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { fill, row } from '../../data/tables/templateFile'
import { FlyShoesRequest } from '../../net/bag/bagMessages'
import { HeartbeatAnswer } from '../../net/common/commonMessages'
import { FlyToMapRequest, FlyToPointRequest } from '../../net/scene/mapMessages'
import { CollectRequest, CollectsAnswer, SceneCollectRecord } from '../../net/scene/thingMessages'
import { MovePathRequest } from '../../net/scene/walkMessages'
import { StatusMark } from '../../ui/overlays/StatusMark'
import type { SceneModule } from '../SceneModule'

const { bossHome, town, creek, stronghold, coldPool, voidRealm } = places

let client: TestClient
let scene: SceneModule
beforeEach(async () => {
  client = await TestClient.onMap(town, { level: 59 })
  scene = client.sceneModule
})
const placeAside = (distance: number) => {
  const { x = 0, y = 0 } = scene.sceneInfo.roleList.selfRole?.scenePos ?? {}
  return { x: x + distance, y }
}

it.each([
  ['is walked', 800, 0, 1],
  ['is flown', 801, 1, 0],
])('a distance on the same map %s: %i pixels', (_, distance, flights, walks) => {
  scene.flyShoeController.flyToPoint(town, placeAside(distance))
  client.tick()
  expect([client.sent(FlyShoesRequest).length, client.sent(MovePathRequest).length]).toEqual([flights, walks])
  expect(client.texts.includes('距离较短，不要浪费小飞鞋哦')).toBe(walks > 0)
})

describe('the callback of a flight', () => {
  it.each([
    ['is called on landing', creek, 1],
    ['is dropped if the server has refused the flight', stronghold, 0],
  ])('%s', async (_, mapId, times) => {
    const callback = vi.fn()
    scene.flyShoeController.flyToPoint(creek, { x: 900, y: 900 }, callback)
    await client.enterMap(mapId)
    await client.enterMap(creek)
    expect(callback).toHaveBeenCalledTimes(times)
  })

  it('can start auto-fight, until the next landing', async () => {
    const isFighting = () => scene.sceneInfo.roleList.selfRole?.actionState.isAutoFighting()
    fill(gameData.templates.monsterTemplateList, [{ id: 9, homeMapId: creek, targetPos: { x: 900, y: 900 } }])
    app.eventBus.announce(gameData.eventTypes.trigger_flyToMonster, 9)
    await client.enterMap(creek)
    const first = isFighting()
    await client.enterMap(town)
    const marks = client.nodes.filter((node) => node instanceof StatusMark)
    expect([first, isFighting(), marks]).toEqual([true, false, []])
  })

  it('waits for something to gather if others were faster', async () => {
    const HERB = 1
    const pos = { x: 900, y: 900 }
    const herb = { id: HERB, mapId: creek, pos, minLevel: 1, maxLevel: 99, collectTime: 5000 }
    fill(gameData.templates.collectTemplateList, [herb])
    app.eventBus.announce(gameData.eventTypes.trigger_flyToCollect, HERB)
    await client.enterMap(creek, pos)
    client.seconds(1)
    const point = row(SceneCollectRecord, { templateId: HERB, ...pos })
    client.receive(CollectsAnswer, { collects: [{ collectId: 1_000_000, point }] })
    client.seconds(1)
    expect(client.sent(CollectRequest)).toEqual([{ collectId: 1_000_000, templateId: HERB }])
  })

  it('can be a trigger', async () => {
    const run = vi.spyOn(app.triggerDispatcher, 'doTriggerById')
    scene.walkController.walkToPointDirect(creek, { x: 900, y: 900 }, 7)
    expect(client.sent(FlyToPointRequest)).toEqual([{ mapId: creek, x: 900, y: 900 }])
    await client.enterMap(creek, { x: 900, y: 900 })
    expect(run.mock.calls).toEqual([[7]])
  })
})

it('a flight that was refused twice is not requested on another map', async () => {
  for (let i = 0; i < 2; i++) scene.flyShoeController.flyToPoint(creek, { x: 900, y: 900 })
  client.seconds(5)
  client.receive(HeartbeatAnswer, {})
  await client.enterMap(stronghold)
  client.seconds(1)
  expect(client.sent(FlyShoesRequest).length).toBe(2)
})

it('a refused flight does not move a role that has walked on since', async () => {
  scene.flyShoeController.flyToPoint(creek, { x: 900, y: 900 })
  scene.walkController.walkTo(town, placeAside(-300), { isClickStage: true })
  client.tick(5)
  scene.walkController.stopMove()
  await client.enterMap(stronghold)
  client.tick(5)
  expect(client.sent(FlyToMapRequest)).toEqual([])
})

it('a flight that is requested during another one follows it', async () => {
  scene.flyShoeController.flyToPoint(creek, { x: 900, y: 900 })
  app.eventBus.announce(gameData.eventTypes.trigger_flyToMap, stronghold)
  await client.enterMap(creek)
  await client.enterMap(stronghold)
  client.tick()
  expect(client.sent(FlyToMapRequest)).toEqual([{ mapId: stronghold }, { mapId: stronghold }])
})

it('asks before it spends ingots, but not for a map that is only open to VIP players', () => {
  Object.assign(gameData.selfPlayerInfo, { level: 100 })
  gameData.selfPlayerInfo.moneyInfo.yb = 100
  const goHome = () => scene.walkController.walkTo(bossHome, { x: 900, y: 900 })
  expect(client.textsAfter(goHome, '确 认', '该地图需要Vip1才可进入！')).toEqual(['该地图需要Vip1才可进入！'])
  gameData.selfPlayerInfo.vipLevel = 1
  goHome()
  client.tick()
  expect([client.sent(FlyToMapRequest), scene.actionPathController.isLeaving]).toEqual([[], false])
  client.tapText('确 认')
  expect(client.sent(FlyToMapRequest)).toEqual([{ mapId: bossHome }])
})

it.each([
  ['to another map', town, stronghold, true],
  ['to a map above the own level', town, coldPool, false],
  ['from the void realm', voidRealm, stronghold, false],
  ['from the void realm to the city', voidRealm, town, true],
])('checks a flight %s', (_, from, to, flies) => {
  gameData.currentMapId = from
  scene.flyShoeController.flyToMap(to)
  client.tick()
  expect(client.sent(FlyToMapRequest)).toHaveLength(flies ? 1 : 0)
  expect(client.texts.includes('进入此地图需要60级')).toBe(to === coldPool)
  expect(client.texts.includes('请先离开副本')).toBe(from === voidRealm && !flies)
})
