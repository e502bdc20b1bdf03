import { beforeEach, describe, expect, it, vi } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { dataOf } from '../../../test/events'
import { ALIVE, DEAD, enterMonster, enterRole } from '../../../test/mapObjects'
import { app, gameData } from '../../core/app'
import { fill } from '../../data/tables/templateFile'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { COPYTYPE } from '../../data/types/CopyType'
import { EVENTTYPE } from '../../data/types/EventType'
import { BUFFSTATE } from '../../data/world/buffRules'
import { BuffStatesAnswer, StateFlagsAnswer } from '../../net/scene/fightMessages'
import { EnterMapRequest } from '../../net/scene/mapMessages'
import { JumpPointRequest } from '../../net/scene/walkMessages'
import type { Point } from '../../platform/engine/EngineNode'
import type { SceneModule } from '../SceneModule'

const SELF = { objId: 1, objType: COMMONSTATICTYPE.soType_role }
const WOLF = 7
const FOOTPRINT = 166_001

let client: TestClient
let scene: SceneModule
const open = async (mapId: number, place: Point) => {
  client = await TestClient.onMap(mapId, { roleId: SELF.objId }, place)
  scene = client.sceneModule
}

const role = () => {
  const { selfRole } = scene.sceneInfo.roleList
  if (!selfRole) throw new Error('There is no own role')
  return selfRole
}
const view = () => scene.roleController.ownRoleView

describe('on open ground', () => {
  beforeEach(() => open(places.bamboo, { x: 680, y: 1940 }))

  it('follows the joystick, which pauses auto-fight', () => {
    scene.attackController.startAutoFight()
    gameData.joystickAngle = 0
    client.tick(30)
    const { x } = role().scenePos
    expect([x > 730, role().actionState.isAutoFighting()]).toEqual([true, false])
    expect(gameData.selfPlayerInfo.getCancelAFKByHand()).toBe(true)
    gameData.joystickAngle = gameData.JOYSTICK_RELEASED
    app.eventBus.announce(EVENTTYPE.global_padReset)
    client.tick(30)
    expect([role().scenePos.x, role().isMoving]).toEqual([x, false])
  })

  it.each([30, 60, 240])('leaves three footprints a second on a screen with %s pictures a second', (rate) => {
    role().figureStyle.setStyleValue(COMMONSTATICTYPE.style_Footprint, FOOTPRINT)
    const footprints = vi.spyOn(gameData.sceneEffectCache, 'takeEffect')
    scene.walkController.walkTo(places.bamboo, { x: 1280, y: 1940 })
    for (let i = 0; i < rate; i++) client.scene.frame(1 / rate)
    expect(footprints).toHaveBeenCalledTimes(3)
  })

  it('walks on after its attack', () => {
    view()?.playAttack()
    const arrived = vi.fn()
    scene.walkController.walkTo(places.bamboo, { x: 740, y: 1940 }, { callback: arrived })
    client.tick(5)
    expect(role().isMoving).toBe(false)
    client.tick(60)
    expect([role().scenePos, arrived.mock.calls.length]).toEqual([{ x: 740, y: 1940 }, 1])
  })

  it('continues its path, or a new one, when a buff no longer holds it', () => {
    fill(gameData.templates.buffEffectTemplateList, [{ id: 10, states: [BUFFSTATE.rooted] }])
    const hold = (...buffStates: number[]) => client.receive(BuffStatesAnswer, { ...SELF, buffStates })
    const arrived = vi.fn()
    const held = [740, 800].map((x) => {
      scene.walkController.walkTo(places.bamboo, { x, y: 1940 }, { callback: arrived })
      client.tick(3)
      hold(10)
      if (x === 800) scene.walkController.walkTo(places.bamboo, { x: 700, y: 1940 }, { callback: arrived })
      const place = role().scenePos.x
      client.tick(30)
      const isStill = role().scenePos.x === place
      hold()
      client.tick(60)
      return [isStill, role().scenePos.x]
    })
    expect([held, arrived.mock.calls.length]).toEqual([
      [
        [true, 740],
        [true, 700],
      ],
      2,
    ])
  })

  it('does not walk on after its attack if it has died meanwhile', () => {
    view()?.playAttack()
    scene.walkController.walkTo(places.bamboo, { x: 740, y: 1940 })
    for (const stateFlags of [DEAD, ALIVE]) client.receive(StateFlagsAnswer, { ...SELF, stateFlags })
    client.tick(60)
    view()?.playAttack()
    client.tick(60)
    expect(role().scenePos).toEqual({ x: 680, y: 1940 })
  })

  it('continues its path after mounting with a tap on the joystick', () => {
    const arrived = vi.fn()
    scene.walkController.walkTo(places.bamboo, { x: 840, y: 1940 }, { callback: arrived })
    client.tick(5)
    client.tapAt({ x: 175, y: 158 })
    client.tick(60)
    expect([role().scenePos.x, arrived.mock.calls.length]).toEqual([840, 1])
  })

  it('uses its three attacks in turn', () => {
    const strokes = Array.from({ length: 4 }, () => {
      view()?.playAttack()
      return gameData.attackActionIndex
    })
    expect(strokes).toEqual([1, 2, 0, 1])
  })

  it.each([
    ['a monster', () => enterMonster(client, WOLF), 490, 510],
    ['a player whom the own player has selected', () => enterRole(client), 1490, 1510],
  ])('keeps %s selected only while the distance is short', (_, enter, near, far) => {
    fill(gameData.templates.monsterTemplateList, [{ id: WOLF, name: '灰狼' }])
    const target = enter()?.info
    const isSelected = [near, far].map((distance) => {
      target?.setScenePos({ x: 680 + distance, y: 1940 })
      scene.sceneInfo.setSelectedTarget(target)
      client.tick(7)
      return scene.sceneInfo.selectedTarget === target
    })
    expect(isSelected).toEqual([true, false])
  })

  it('fights where it was sent, even if it is still mounting', () => {
    scene.walkController.walkToPointAndFight(places.bamboo, { x: 840, y: 1940 })
    role().doJumpHorse(true)
    client.tick(25)
    expect([role().isMoving, role().actionState.isAutoFighting()]).toEqual([false, true])
  })

  it('stops everything when it dies, and asks the player once about the revival', () => {
    const asked = dataOf(app.eventBus, EVENTTYPE.common_relive_panel)
    gameData.copyInfo.copyId = COPYTYPE.COPY_EXP
    scene.attackController.startAutoFight()
    role().walkPath([{ x: 740, y: 1940 }])
    role().setCollectId(5)
    for (const stateFlags of [DEAD, DEAD | ALIVE]) client.receive(StateFlagsAnswer, { ...SELF, stateFlags })
    expect([asked.length, role().isMoving, role().collectId]).toEqual([1, false, -1])
    expect(gameData.selfPlayerInfo.relifeNeedAFK).toBe(true)
  })
})

it('jumps over water on its way, and continues', async () => {
  await open(places.bamboo, { x: 900, y: 700 })
  const [jump] = gameData.templates.jumpPointTemplateList.recordsInOrder
  if (!jump) throw new Error('There is no water to cross')
  const { startPos, endPos, mapId } = jump
  const ahead = (from: Point, to: Point, distance: number) => {
    const length = Math.hypot(to.x - from.x, to.y - from.y)
    return { x: to.x + ((to.x - from.x) * distance) / length, y: to.y + ((to.y - from.y) * distance) / length }
  }
  await client.enterMap(mapId, ahead(endPos, startPos, 150))
  role().speed = 2
  const arrived = vi.fn()
  const target = ahead(startPos, endPos, 100)
  scene.walkController.walkTo(mapId, target, { callback: arrived })
  client.tick(400)
  expect([client.sent(JumpPointRequest).length, arrived.mock.calls.length]).toEqual([1, 1])
  expect(Math.hypot(role().scenePos.x - target.x, role().scenePos.y - target.y)).toBeLessThan(60)
})

it('presents each newly unlocked function once, including those of levels reached between two maps', async () => {
  await open(places.bamboo, { x: 900, y: 700 })
  const levels = [51, 52, 53, 54]
  fill(
    gameData.templates.funPreOpenTemplateList,
    levels.map((level) => ({ id: level, endLevel: level, openTriggerId: level })),
  )
  const run = vi.spyOn(app.triggerDispatcher, 'doTriggerById')
  gameData.selfPlayerInfo.setLevel(52)
  client.tick()
  const comes = client.enterMap(places.creek)
  gameData.selfPlayerInfo.setLevel(54)
  await comes
  client.tick()
  expect(run.mock.calls.flat().filter((id) => levels.includes(id))).toEqual(levels)
})

it('enters a gate once, when it steps on it', async () => {
  await open(places.bamboo, { x: 900, y: 700 })
  const [gate] = gameData.templates.gateTemplateList.getGateListByMapId(places.bamboo) ?? []
  if (!gate) throw new Error('There is no way out')
  const asked = () => client.sent(EnterMapRequest).filter(({ gateId }) => gateId === gate.id).length
  const stepTo = (point: Point) => {
    role().setScenePos(point)
    client.tick(16)
    return asked()
  }
  await client.enterMap(places.bamboo, gate.pos)
  expect(asked()).toBe(0)
  const away = { x: gate.pos.x + 200, y: gate.pos.y }
  expect(stepTo(away)).toBe(0)
  // Auto-fight leads the role to the gate, and ends there.
  scene.attackController.startAutoFight()
  expect(stepTo(gate.pos)).toBe(0)
  scene.attackController.stopAutoFight()
  expect([gate.pos, away, gate.pos, away, gate.pos].map(stepTo)).toEqual([0, 0, 1, 1, 1])
})

it('explains once why a gate is closed', async () => {
  await open(places.town, { x: 1824, y: 1696 })
  gameData.selfPlayerInfo.level = 8
  const gates = gameData.templates.gateTemplateList.getGateListByMapId(places.town) ?? []
  const said = vi.spyOn(app.tipManager.floatMessages, 'show')
  scene.walkController.walkToGate(gates.find(({ targetMapId }) => targetMapId === places.stronghold)?.id ?? 0)
  while (role().isMoving) client.tick()
  expect(said).toHaveBeenCalledTimes(1)
})

it('enters another gate after the first one was only for higher levels', async () => {
  const away = { x: 1824, y: 1696 }
  await open(places.town, away)
  gameData.selfPlayerInfo.level = 8
  const gates = gameData.templates.gateTemplateList.getGateListByMapId(places.town) ?? []
  const asked = [places.stronghold, places.creek].map((mapId) => {
    const gate = gates.find(({ targetMapId }) => targetMapId === mapId)
    for (const point of [away, gate?.pos ?? away]) {
      role().setScenePos(point)
      client.tick(16)
    }
    return client.sent(EnterMapRequest).some(({ gateId }) => gateId === gate?.id)
  })
  expect(asked).toEqual([false, true])
})
