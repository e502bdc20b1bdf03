import { beforeEach, describe, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { enterMonster } from '../../../test/mapObjects'
import { app, gameData } from '../../core/app'
import { ICONTYPE } from '../../data/types/IconType'
import { SkillsAnswer } from '../../net/player/playerMessages'
import { AssistSkillRequest, AttackRequest } from '../../net/scene/fightMessages'
import { RideAnswer, RideRequest } from '../../net/scene/walkMessages'
import type { Point } from '../../platform/engine/EngineNode'
import { TouchDispatcher } from '../../platform/engine/TouchDispatcher'
import type { SceneModule } from '../../scene/SceneModule'
import { AssistSkillItem } from './AssistSkillItem'

const WOLF = 200101
// Skills of the first career
const USUAL = 4501
const THRUST = 4112
const RAGE = 4201
const SHIELD = 6001
const BREEZE = 6002

/** The middle of the joystick. */
const STICK = { x: 175, y: 158 }
// Buttons, on a screen of 1280 by 720
const ATTACK = { x: 1170, y: 115 }
const FIRST = { x: 1048, y: 56 }
const SECOND = { x: 1053, y: 156 }
const HELP = { x: 1215, y: 234 }
const BIG = { x: 949, y: 56 }
const NEXT = { x: 1247, y: 41 }

let client: TestClient
let scene: SceneModule
let fingers: TouchDispatcher
beforeEach(async () => {
  client = await TestClient.onMap(places.bamboo, {}, { x: 680, y: 1940 })
  scene = client.sceneModule
  fingers = new TouchDispatcher(client.scene)
  client.tick(20)
})

const role = () => {
  const { selfRole } = scene.sceneInfo.roleList
  if (!selfRole) throw new Error('There is no own role')
  return selfRole
}
const push = (dx: number, dy: number) => {
  fingers.began(1, STICK.x, STICK.y)
  fingers.moved(1, STICK.x + dx, STICK.y + dy)
}
const skillPad = () => scene.panelController.mainMenu2.localIconController.getIcon(ICONTYPE.skillPad)
const learned = (id: number) => ({ id, state: { level: 1, lastUseTime: 0 } })
const lost = (id: number) => ({ id, state: undefined })
const learn = (...ids: number[]) => client.receive(SkillsAnswer, { skills: ids.map(learned) })
const strikes = () => client.sent(AttackRequest).map(({ skillId }) => skillId)
const tap = ({ x, y }: Point, finger = 2) => {
  fingers.began(finger, x, y)
  fingers.ended(finger, x, y)
}

describe('the joystick', () => {
  it.each([
    ['right', 40, 0, 1, 0],
    ['up, however far it is pushed', 0, 500, 0, -1],
    ['left and down', -60, -60, -1, 1],
    ['nowhere, close to its middle', 12, 12, 0, 0],
  ])('moves the own role %s', (_, dx, dy, x, y) => {
    const before = { ...role().scenePos }
    push(dx, dy)
    client.tick(30)
    const { scenePos } = role()
    // Cells are 40 pixels wide, and the role walks from centre to centre.
    const way = (now: number, then: number) => Math.sign(Math.round((now - then) / 60)) || 0
    expect([way(scenePos.x, before.x), way(scenePos.y, before.y)]).toEqual([x, y])
  })

  it.each<[what: string, letGo: () => unknown]>([
    ['the thumb is lifted anywhere', () => fingers.ended(1, 700, 600)],
    ['the phone cancels the touch', () => fingers.cancelled(1)],
    ['the main screen is hidden', () => scene.panelController.mainMenu2.hide()],
    ['the player logs out', () => app.resetGameState()],
  ])('stops the own role when %s', async (_, releaseTouch) => {
    push(60, 0)
    client.tick(12)
    expect(role().isMoving).toBe(true)
    await releaseTouch()
    // The thumb still trembles after it has lost control.
    fingers.moved(1, STICK.x + 61, STICK.y)
    client.tick(30)
    expect([gameData.joystickAngle, !!scene.sceneInfo.roleList.selfRole?.isMoving]).toEqual([1000, false])
  })

  it('pauses on a new map until the thumb that is still down moves', async () => {
    push(60, 0)
    client.tick(12)
    await client.enterMap(places.bamboo, { x: 680, y: 1940 })
    client.tick(30)
    expect(role().isMoving).toBe(false)
    fingers.moved(1, STICK.x + 61, STICK.y)
    client.tick(12)
    expect(role().isMoving).toBe(true)
  })

  it('does not steer during an escort, nor afterwards with the same touch', () => {
    push(60, 0)
    client.tick(12)
    gameData.selfPlayerInfo.escorting = true
    client.tick(60)
    expect(role().isMoving).toBe(false)
    fingers.ended(1, STICK.x, STICK.y)
    gameData.selfPlayerInfo.escorting = false
    client.tick(60)
    expect(role().isMoving).toBe(false)
  })

  it('mounts and dismounts with a tap on its knob, unless the knob was pushed', () => {
    gameData.upgSysTotalInfo.horseInfo.level = 1
    push(21, 0)
    fingers.moved(1, STICK.x, STICK.y)
    fingers.ended(1, STICK.x, STICK.y)
    expect(client.sent(RideRequest)).toEqual([])
    tap(STICK)
    client.receive(RideAnswer, { roleId: 1, isRiding: true, speed: 9 })
    tap(STICK)
    expect(client.sent(RideRequest)).toMatchObject([{ isRiding: true }, { isRiding: false }])
  })
})

it.each([0, 1, 2, 3, 4, 5])('steers with one thumb while the other attacks, at any time (%i)', (frames) => {
  learn(USUAL)
  enterMonster(client, WOLF)
  push(60, 0)
  client.tick(12 + frames)
  tap(ATTACK)
  client.tick(3)
  expect(strikes()).toEqual([USUAL])
  const { x } = role().scenePos
  client.tick(60)
  expect(role().scenePos.x).toBeGreaterThan(x + 50)
})

describe('the skill buttons', () => {
  beforeEach(() => {
    learn(USUAL, THRUST, RAGE, SHIELD)
    enterMonster(client, WOLF)
  })

  it.each<[what: string, button: Point, prepare: () => unknown, used: number[]]>([
    ['the normal attack', ATTACK, () => {}, [USUAL]],
    ['a skill once, until it has cooled down', FIRST, () => tap(FIRST), [THRUST]],
    ['the big skill not without enough anger', BIG, () => gameData.selfPlayerInfo.setAnger(99), []],
    ['the big skill with enough anger', BIG, () => gameData.selfPlayerInfo.setAnger(100), [RAGE]],
    ['nothing that the player has not learned', SECOND, () => {}, []],
    ['nothing during an escort', ATTACK, () => Object.assign(gameData.selfPlayerInfo, { escorting: true }), []],
  ])('use %s', (_, button, prepare, used) => {
    prepare()
    tap(button)
    client.tick(10)
    expect(strikes()).toEqual(used)
  })

  it('leave a skill to auto-fight while it is on', () => {
    scene.attackController.startAutoFight()
    tap(ATTACK)
    expect([scene.sceneInfo.pendingSkill?.id, role().actionState.isAutoFighting()]).toEqual([USUAL, true])
  })

  it('switch to the next assist skill', () => {
    tap(HELP)
    expect(client.sent(AssistSkillRequest)).toHaveLength(1)
    const label = () => client.nodes.findLast((node) => node instanceof AssistSkillItem)?.skill?.id
    client.receive(SkillsAnswer, { skills: [lost(SHIELD), learned(BREEZE)] })
    expect(label()).toBe(BREEZE)
  })

  it('select one target after the other', () => {
    enterMonster(client, WOLF, { monsterId: 1_000_001 })
    const chosen = [1, 2].map(() => {
      tap(NEXT)
      return scene.sceneInfo.selectedTarget?.getObjId()
    })
    expect(new Set(chosen)).toEqual(new Set([1_000_000, 1_000_001]))
  })

  it('belong to the current role', () => {
    gameData.selfPlayerInfo.career = 3
    client.receive(SkillsAnswer, { skills: [lost(USUAL), learned(4503)] })
    app.eventBus.announce(gameData.eventTypes.playerInfo_selfInfoUpdate)
    tap(ATTACK)
    client.tick(10)
    expect(strikes()).toEqual([4503])
  })

  it('are transparent while the own role stands behind them at the edge of a map', () => {
    const { width, height } = scene.viewController.camera.mapRect
    const pad = skillPad()
    const opacities = [{ x: width - 60, y: height - 60 }, { ...role().scenePos }].map((place) => {
      role().setScenePos(place)
      client.tick(30)
      return pad?.opacity
    })
    expect(opacities).toEqual([110, 255])
  })

  it('make room for icons, and slide back', () => {
    const pad = skillPad()
    pad?.setFolded(true)
    tap(ATTACK)
    pad?.setFolded(false)
    const places = [9, 9].map((frames) => {
      client.tick(frames)
      return pad?.x
    })
    expect([places, strikes()]).toEqual([[54, 0], []])
  })
})
