import { beforeEach, describe, expect, it, vi } from 'vitest'
import { places } from '../../content/tables/places'
import { TestClient } from '../../test/client'
import { app, gameData } from '../core/app'
import { row } from '../data/tables/templateFile'
import { MODULETYPE } from '../data/types/ModuleType'
import { EnterMapAnswer, EnterMapRequest, MapLoadedRequest } from '../net/scene/mapMessages'
import { MonstersEnterAnswer, SceneMonsterRecord } from '../net/scene/monsterMessages'
import { RolesEnterAnswer, SceneRoleRecord } from '../net/scene/roleMessages'
import { LoadingPanel } from '../ui/overlays/LoadingPanel'
import { SceneObjectList } from './infos/SceneObjectList'
import type { SceneModule } from './SceneModule'

let client: TestClient
let scene: SceneModule
beforeEach(async () => {
  client = await TestClient.onMap(places.town)
  scene = client.sceneModule
})

const isLoading = () => client.nodes.some((node) => node instanceof LoadingPanel)
const selfRole = () => scene.sceneInfo.roleList.selfRole
/** Counts the objects of all kinds on the map. */
const countObjects = () => {
  const lists = Object.values(scene.sceneInfo).filter((list) => list instanceof SceneObjectList)
  return lists.reduce((sum, list) => sum + Reflect.get(list, 'objects').size, 0)
}

it('requests one map at a time, until the server answers or the connection is lost', () => {
  const asked = () => client.sent(EnterMapRequest).map(({ gateId }) => gateId)
  expect(asked()).toEqual([-1])
  scene.mediator.enterGate(-1)
  scene.mediator.enterGate(-1)
  expect(asked()).toEqual([-1, -1])
  client.tick()
  client.connect()
  scene.mediator.enterGate(-1)
  expect(asked()).toEqual([-1])
})

it('a gate requires the level of the map behind it', () => {
  const { gateTemplateList, mapTemplateList } = gameData.templates
  const levelBehind = (gate: { targetMapId: number }) => mapTemplateList.getMapTemplate(gate.targetMapId)?.minLevel ?? 0
  const [gate] = [...gateTemplateList.records.values()].filter((gate) => levelBehind(gate) > 1)
  if (!gate) throw new Error('All maps are open to everybody')
  gameData.selfPlayerInfo.level = levelBehind(gate) - 1
  scene.mediator.enterGate(gate.id)
  client.tick()
  expect(client.texts).toContain(`达到${levelBehind(gate)}级可进入该地图。`)
  gameData.selfPlayerInfo.level++
  scene.mediator.enterGate(gate.id)
  expect(client.sent(EnterMapRequest).slice(1)).toEqual([{ gateId: gate.id }])
})

describe('another map', () => {
  it('shows the loading panel, except for the same map', async () => {
    const arrived = vi.fn()
    app.eventBus.addEventListener(gameData.eventTypes.enterMapComplate, arrived, {})
    for (const [mapId, isCovered] of [
      [places.creek, true],
      [places.creek, false],
    ] as const) {
      arrived.mockClear()
      client.receive(EnterMapAnswer, { mapId, x: 0, y: 0 })
      expect([isLoading(), selfRole()]).toEqual([isCovered, undefined])
      await client.enterMap(mapId)
      expect([isLoading(), arrived.mock.calls.length]).toEqual([false, 1])
    }
  })

  it('changes nothing if it is unknown', () => {
    const warn = vi.spyOn(console, 'warn').mockReturnValue()
    const before = countObjects()
    for (const mapId of [4711, 4712]) client.receive(EnterMapAnswer, { mapId, x: 0, y: 0 })
    expect([gameData.currentMapId, countObjects(), isLoading()]).toEqual([places.town, before, false])
    expect(warn).toHaveBeenCalledExactlyOnceWith('Map: 4711 is in no table')
    scene.mediator.enterGate(-1)
    expect(client.sent(EnterMapRequest)).toHaveLength(2)
    warn.mockRestore()
  })

  it('can be left while its ground is still loading', async () => {
    const { files } = client.platform
    const read = files.read.bind(files)
    files.read = (path) => (path.endsWith('village.txt') ? new Promise(() => {}) : read(path))
    client.receive(EnterMapAnswer, { mapId: places.creek, x: 0, y: 0 })
    await client.load(200)
    expect(isLoading()).toBe(true)
    await client.enterMap(places.bamboo)
    expect([gameData.currentMapId, isLoading(), !!selfRole()]).toEqual([places.bamboo, false, true])
  })
})

describe('the next role', () => {
  it('finds nothing of the last one', async () => {
    const monster = row(SceneMonsterRecord, { monsterId: 1_000_000, templateId: 1, hp: 5, maxHp: 5 })
    client.receive(MonstersEnterAnswer, { monsters: [monster] })
    scene.walkController.walkTo(places.creek, { x: 1, y: 1 }, { mayFly: false })
    app.resetGameState()
    client.tick(100)
    expect([gameData.currentMapId, countObjects(), scene.sceneInfo.selectedTarget]).toEqual([-1, 0, undefined])
    expect(gameData.selfPlayerInfo.actionPath).toBeUndefined()
  })

  it('can enter after the connection of the last role broke during a map change', async () => {
    const arrived = vi.fn()
    app.eventBus.addEventListener(gameData.eventTypes.enterMapComplate, arrived, {})
    client.receive(EnterMapAnswer, { mapId: places.creek, x: 0, y: 0 })
    await client.load(10)
    expect(client.sent(MapLoadedRequest)).toHaveLength(2)
    expect(isLoading()).toBe(true)
    app.eventBus.announce(gameData.eventTypes.global_socketClosed)
    expect(isLoading()).toBe(false)
    app.resetGameState()
    await client.load(200)
    expect([isLoading(), arrived.mock.calls.length]).toEqual([false, 0])

    client.connect()
    gameData.selfPlayerInfo.roleId = 2
    app.moduleManager.openModule(MODULETYPE.sceneModule)
    expect(client.sent(EnterMapRequest)).toEqual([{ gateId: -1 }])
    await client.enterMap(places.creek)
    expect([selfRole()?.getObjId(), arrived.mock.calls.length]).toEqual([2, 1])
  })
})

it('leaves no listeners or callbacks after a restart of the client', async () => {
  const restart = () => {
    app.teardown()
    client.tick(2)
    const lists = ['logic', 'render'].map((name) => Reflect.get(Reflect.get(app.ticker, name), 'records'))
    const targets = [...app.eventBus.records(), ...lists.flat()].map(({ target }) => target.constructor.name)
    client.dispose()
    return targets.sort()
  }
  const afterMap = restart()
  client = await TestClient.inGame()
  expect(afterMap).toEqual(restart())
})

it('shows nobody before the own role', async () => {
  client.receive(EnterMapAnswer, { mapId: places.creek, x: 0, y: 0 })
  const [own, other] = [1, 2].map((roleId) => row(SceneRoleRecord, { roleId, hp: 9, maxHp: 9 }))
  const enter = (...roles: (typeof own)[]) => {
    client.receive(RolesEnterAnswer, { roles: roles.flatMap((role) => role ?? []) })
    return [1, 2].filter((id) => scene.sceneInfo.roleList.getRole(id))
  }
  expect(enter(other, own)).toEqual([])
  expect(enter(own, other)).toEqual([1, 2])
})
