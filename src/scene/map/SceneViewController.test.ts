import { beforeEach, describe, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient, type TestClientOptions } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { row } from '../../data/tables/templateFile'
import { MonstersEnterAnswer, SceneMonsterRecord } from '../../net/scene/monsterMessages'
import { CollectsAnswer, DropsEnterAnswer, SceneCollectRecord, SceneDropRecord } from '../../net/scene/thingMessages'
import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'
import type { SceneModule } from '../SceneModule'

let client: TestClient
let scene: SceneModule
let role: SelfSceneRoleInfo
async function start(options?: TestClientOptions, mapId: number = places.town) {
  client = await TestClient.onMap(mapId, {}, undefined, options)
  scene = client.sceneModule
  role = scene.sceneInfo.roleList.selfRole as SelfSceneRoleInfo
}

/** Returns the position of a map point in the window. */
const inWindow = (x: number, y: number) => app.layerManager.mapLayer.toWorld(x, -y)

it.each<[string, TestClientOptions]>([
  ['a window', { width: 1280, height: 720 }],
  ['a phone with a notch', { width: 1558, height: 720, edge: 44 }],
  ['a tablet', { width: 1280, height: 960 }],
])('on %s, the ground fills the screen, and moves evenly under the own role', async (_, options) => {
  const { width = 0, height = 0, edge = 0 } = options
  await start(options)
  const { mapLayer } = app.layerManager
  const ground = scene.sceneInfo.mapDataManager.getMapTemplate(places.town)
  const speed = 6.4
  role.speed = speed
  role.walkPath([{ ...role.scenePos }, { x: 40, y: role.scenePos.y }])
  let map = inWindow(0, 0).x
  let self = inWindow(role.scenePos.x, 0).x
  let passing = 0
  let mixed = 0
  while (role.isMoving) {
    client.tick()
    const nextMap = inWindow(0, 0).x
    const nextSelf = inWindow(role.scenePos.x, 0).x
    // Either the map moves or the role moves on the screen.
    const step = nextMap - map
    const drift = self - nextSelf
    if (Math.abs(step - speed * gameData.GAME_SCALE) < 0.001 && Math.abs(drift) < 0.001) passing++
    else if (step > 0.001) mixed++
    map = nextMap
    self = nextSelf

    expect([self > 0, self < width]).toEqual([true, true])
    const [start, end] = [inWindow(0, 0), inWindow(ground?.width ?? 0, ground?.height ?? 0)]
    const isCovered = [start.x < 0.1 - edge, start.y > height - 0.1, end.x > width + edge - 0.1, end.y < 0.1]
    expect(isCovered).toEqual([true, true, true, true])
    const { x, y } = mapLayer.toLocal(0.1 - edge, height - 0.1)
    const hasTile = mapLayer.children.some((tile) => Math.abs(tile.x - x) <= 256 && Math.abs(tile.y - y) <= 256)
    expect(hasTile).toBe(true)
  }
  expect(passing).toBeGreaterThan(20)
  // Once when the view begins to follow, and once when it reaches the edge.
  expect(mixed).toBeLessThanOrEqual(2)
})

it('players wait only for the tiles that they see first', async () => {
  await start(undefined, places.bamboo)
  const tiles = () => client.platform.files.reads.filter((path) => /map.*\.jpg/.test(path)).length
  const awaited = tiles()
  await client.load(60)
  expect([awaited > 0, tiles() > awaited]).toEqual([true, true])
})

it('shows open sea around the boat map, with the own role in the middle', async () => {
  await start(undefined, places.boatRide)
  const before = inWindow(role.scenePos.x, 0).x
  expect(before).toBeCloseTo(640, 0)
  role.setScenePos({ x: role.scenePos.x + 1, y: role.scenePos.y })
  client.tick()
  expect(inWindow(role.scenePos.x, 0).x - before).toBeCloseTo(1.125)
})

/** Frames after which objects on the map are visible. */
const SHOWN = 30
const enterMonster = (monsterId: number, x: number, y: number) => {
  const { records } = gameData.templates.monsterTemplateList
  const templateId = [...records.values()].find((monster) => monster.canBeSelected && monster.canBeAttacked)?.id ?? 0
  const monster = row(SceneMonsterRecord, { monsterId, templateId, x, y, hp: 9, maxHp: 9 })
  client.receive(MonstersEnterAnswer, { monsters: [monster] })
  client.tick(SHOWN)
}

it.each<[string, () => unknown]>([
  ['another map', () => client.enterMap(places.creek)],
  ['the login screen', () => app.resetGameState()],
])('a thunderstorm does not continue on %s', async (_, leave) => {
  await start()
  const { camreaBottomEffectContainer, screenEffectLayer } = app.layerManager
  const storm = () => [...camreaBottomEffectContainer.children, ...screenEffectLayer.children].length
  gameData.sceneEffectCache.getParticle(5000, screenEffectLayer)?.play()
  client.tick()
  expect(storm()).toBeGreaterThan(0)
  await leave()
  expect(storm()).toBe(0)
})

describe('a tap', () => {
  beforeEach(() => start(undefined, places.creek))

  it('walks over open ground, or selects the object at that point', () => {
    const { x, y } = role.scenePos
    client.tapMap({ x: x + 80, y })
    expect(role.isMoving).toBe(true)
    scene.walkController.stopMove()
    enterMonster(1_000_000, x + 80, y)
    client.tapMap({ x: x + 80, y: y - 20 })
    expect([scene.sceneInfo.selectedTarget?.getObjId(), role.isMoving]).toEqual([1_000_000, false])
  })

  it('is ignored once on the way to an NPC', () => {
    const [npc] = gameData.templates.npcTemplateList.getNpcsByMapId(places.creek) ?? []
    scene.walkController.walkToNpc(npc?.templateId ?? 0)
    const target = { ...role.walkTarget }
    const { x, y } = role.scenePos
    client.tapMap({ x, y: y + 80 })
    expect(role.walkTarget).toEqual(target)
    client.tapMap({ x, y: y + 80 })
    expect(role.walkTarget).not.toEqual(target)
  })
})

it('removes monsters, drops and collectable objects that the own role has left behind', async () => {
  await start()
  const { monsterList, dropList, collectList } = scene.sceneInfo
  const near = { x: 700, y: 450 }
  role.setScenePos(near)
  client.tick(5)
  const drop = row(SceneDropRecord, { dropId: 1, ...near })
  client.receive(DropsEnterAnswer, { drops: [drop] })
  client.receive(CollectsAnswer, { collects: [{ collectId: 1, point: row(SceneCollectRecord, near) }] })
  enterMonster(1, near.x, near.y)
  const known = () => [monsterList.getMonster(1), dropList.getDrop(1), collectList.getCollectById(1)].map(Boolean)
  role.setScenePos({ x: 1400, y: 450 })
  client.tick(5)
  expect(known()).toEqual([true, true, true])
  role.setScenePos({ x: 1501, y: 450 })
  client.tick(5)
  expect(known()).toEqual([false, false, false])
})

it('sorts a monster that walks around the standing own role', async () => {
  await start()
  const { x, y } = role.scenePos
  enterMonster(1, x, y + 30)
  const isInFront = () => {
    const { zList } = scene.viewController.depthSorter
    const self = scene.roleController.getRole(1)
    const monster = scene.monsterController.getMonster(1)
    return zList.indexOf(monster as never) > zList.indexOf(self as never)
  }
  expect(isInFront()).toBe(true)
  scene.sceneInfo.monsterList.getMonster(1)?.setScenePos({ x, y: y - 30 })
  client.tick(15)
  expect(isInFront()).toBe(false)
})
