import { describe, expect, it, vi } from 'vitest'
import { gates, type Place, places } from '../../../content/tables/places'
import { readArrivals } from '../../../realm/readArrivals'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { EnterOfflineRequest } from '../../net/daily/dailyMessages'
import { EnterMapRequest, FlyToMapRequest } from '../../net/scene/mapMessages'
import type { Point } from '../../platform/engine/EngineNode'
import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'
import type { SceneModule } from '../SceneModule'

const { town, bamboo, creek, starTerrace } = places
const arrivals = readArrivals()
const restOf = (mapId: number) => {
  const { x = 0, y = 0 } = arrivals[mapId] ?? {}
  return { x, y }
}
const onFoot = { mayFly: false }

let client: TestClient
let scene: SceneModule
async function startOn(mapId: number, place: Point = restOf(mapId)) {
  client = await TestClient.onMap(mapId, { level: 300 }, place)
  scene = client.sceneModule
}

const role = () => scene.sceneInfo.roleList.selfRole as SelfSceneRoleInfo
const gatesAskedFor = () => client.sent(EnterMapRequest).slice(1)
/** Walks until the role stands still, and answers each request for a gate like the server. Returns the visited maps. */
async function travel() {
  const maps = [gameData.currentMapId]
  for (;;) {
    const known = gatesAskedFor().length
    while (role().isMoving && gatesAskedFor().length === known) client.tick()
    const request = gatesAskedFor()[known]
    if (!request) return maps
    const { mapId = 0, targetMapId = 0 } = gates.find(({ id }) => id === request.gateId) ?? {}
    await client.enterMap(targetMapId, arrivals[targetMapId]?.from[mapId])
    maps.push(targetMapId)
  }
}

it('leads through several gates to the exact target', async () => {
  await startOn(bamboo)
  const arrived = vi.fn()
  const target = restOf(starTerrace)
  scene.walkController.walkTo(starTerrace, target, { ...onFoot, callback: arrived })
  expect(await travel()).toEqual([bamboo, town, creek, places.woodSea, places.dragonValley, starTerrace])
  expect(role().scenePos).toEqual(target)
  expect(arrived).toHaveBeenCalledTimes(1)
})

it('leads back through the gate in which the own role stands', async () => {
  const gate = gates.find(({ mapId, targetMapId }) => mapId === town && targetMapId === creek)
  await startOn(town, gate?.pos as Point)
  scene.walkController.walkTo(creek, restOf(creek), onFoot)
  expect(gatesAskedFor()).toEqual([{ gateId: gate?.id }])
})

it('can begin in the callback of the last one', async () => {
  await startOn(bamboo)
  const goBack = () => scene.walkController.walkTo(bamboo, restOf(bamboo), onFoot)
  scene.walkController.walkTo(town, restOf(town), { ...onFoot, callback: goBack })
  expect(await travel()).toEqual([bamboo, town, bamboo])
})

describe('ends', () => {
  it.each<[string, () => void, Place]>([
    ['when the player taps the ground', () => walkAside({ isClickStage: true }), 'town'],
    ['when the player steers', () => walkAside({ isControlPad: true, useAstar: false }), 'town'],
    ['when another order comes', () => walkAside({}), 'town'],
    ['when the own role begins to fight', () => scene.attackController.startAutoFight(), 'town'],
    ['when the own role comes to an unexpected map', () => {}, 'stronghold'],
  ])('%s', async (_, act, place) => {
    await startOn(bamboo)
    scene.walkController.walkTo(creek, restOf(creek), onFoot)
    client.tick(30)
    act()
    await client.enterMap(places[place], restOf(places[place]))
    expect(role().isMoving).toBe(false)
  })
  const walkAside = (options: object) => {
    const { x, y } = role().scenePos
    scene.walkController.walkTo(bamboo, { x: x + 40, y }, options)
  }
})

it.each([
  ['where the own role lands', false],
  ['there when the own role has mounted', true],
])('after a flight, continues from %s', async (_, mounts) => {
  await startOn(bamboo)
  const arrived = vi.fn()
  scene.walkController.walkTo(creek, restOf(creek), { callback: arrived })
  expect(client.sent(FlyToMapRequest)).toEqual([{ mapId: creek }])
  const mount = () => role().doJumpHorse(true)
  if (mounts) app.eventBus.addEventListener(gameData.eventTypes.enterMapComplate, mount, scene)
  await client.enterMap(creek)
  expect(role().actionState.getJumping()).toBe(mounts)
  client.seconds(1)
  while (role().isMoving) client.tick()
  expect(role().scenePos).toEqual(restOf(creek))
  expect(arrived).toHaveBeenCalledTimes(1)
})

describe('an order that comes before the role is taken to another map', () => {
  it('leads back after a gate', async () => {
    const gate = gates.find(({ mapId, targetMapId }) => mapId === town && targetMapId === creek)
    await startOn(town, gate?.pos as Point)
    scene.mediator.enterGate(gate?.id ?? 0)
    scene.walkController.walkTo(town, restOf(town), onFoot)
    await client.enterMap(creek, arrivals[creek]?.from[town])
    expect(await travel()).toEqual([creek, town])
    expect(role().scenePos).toEqual(restOf(town))
  })
  it('leads back after a flight, even if the target was reached before', async () => {
    await startOn(town)
    const { x, y } = role().scenePos
    scene.flyShoeController.travel(creek)
    scene.walkController.walkTo(town, { x: x + 40, y })
    client.seconds(1)
    await client.enterMap(creek)
    expect(client.sent(FlyToMapRequest)).toEqual([{ mapId: creek }, { mapId: town }])
  })
  it.each<[string, Place]>([
    ['to another map', 'creek'],
    ['on the same map', 'town'],
  ])('does not replace a flight %s if it was only a tap on the ground', async (_, place) => {
    await startOn(town)
    const { x, y } = role().scenePos
    const arrived = vi.fn()
    scene.flyShoeController.flyToPoint(places[place], { x: x + 1500, y }, arrived)
    scene.walkController.walkTo(town, { x: x + 400, y }, { isClickStage: true })
    expect(role().isMoving).toBe(true)
    await client.enterMap(places[place])
    expect([role().isMoving, client.sent(FlyToMapRequest), arrived.mock.calls.length]).toEqual([false, [], 1])
  })
  it('leads on to the training place, which only the server knows', async () => {
    await startOn(town)
    const arrived = vi.fn()
    scene.flyShoeController.travel(creek)
    scene.actionPathController.begin({ fly: () => app.commonMessageSender.enterOffline(), callback: arrived })
    await client.enterMap(creek)
    expect([client.sent(EnterOfflineRequest).length, arrived.mock.calls.length]).toEqual([2, 0])
    await client.enterMap(creek)
    expect([client.sent(EnterOfflineRequest).length, arrived.mock.calls.length]).toEqual([2, 1])
  })
})
