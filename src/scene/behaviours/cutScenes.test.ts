import { beforeEach, describe, expect, it, vi } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { dataOf } from '../../../test/events'
import { app, gameData } from '../../core/app'
import { MS } from '../../core/utils/times'
import { fill } from '../../data/tables/templateFile'
import { TriggerInfo } from '../../data/triggers/TriggerInfo'
import { EVENTTYPE } from '../../data/types/EventType'
import { AttackRequest } from '../../net/scene/fightMessages'
import { FlyToMapRequest } from '../../net/scene/mapMessages'
import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'
import type { SceneModule } from '../SceneModule'

const STROKE = 4501
const OFF = 0
const ON = 1

let client: TestClient
let scene: SceneModule
beforeEach(async () => {
  client = await TestClient.onMap(places.stronghold)
  scene = client.sceneModule
})

const own = () => scene.sceneInfo.roleList.selfRole as SelfSceneRoleInfo
type Movie = 'Camera' | 'Shake' | 'MonsterAdd' | 'SceenBlack' | 'SceenLock' | 'BoatMove'
const play = (movie: Movie, params: number[] = [], text = '', step = 0) =>
  app.eventBus.announce(EVENTTYPE[`guideMovie${movie}`], new TriggerInfo({ params, text, step }))
const canWalkByTap = () => {
  const { x, y } = own().scenePos
  own().stopMove()
  client.tapMap({ x: x - 100, y })
  return own().isMoving
}

describe('the camera', () => {
  const [FROM_ROLE, TO_ROLE, FREE] = [0, 1, 2]
  const centre = () => ({ ...scene.viewController.camera.centre })
  const groundScale = () => app.layerManager.mapLayer.scaleX

  it.each([
    ['from the own role', FROM_ROLE, '60', 60],
    ['to the own role', TO_ROLE, '', 100],
    ['from place to place', FREE, '0', 100],
  ])('moves %s', (_, mode, text, frames) => {
    const place = { x: 700, y: 500 }
    const to = mode === TO_ROLE ? { ...own().scenePos } : place
    play('Camera', [300, 400, place.x, place.y], text, mode)
    client.tick(frames - 1)
    expect(centre()).not.toEqual(to)
    client.tick(2)
    expect(centre()).toEqual(to)
    client.tick(10)
    expect(centre()).toEqual(to)
  })
  it('moves as fast on slow pages', () => {
    play('Camera', [300, 400, 700, 500], '60', FREE)
    client.tickSlowly(31)
    expect(centre()).toEqual({ x: 700, y: 500 })
  })
  it('zooms in, and leaves the ground at the scale of the objects on it', () => {
    play('Camera', [0, 0, 100, 100], '60,1,2', FREE)
    client.tick()
    expect(groundScale()).toBe(1)
    client.tick(59)
    expect(groundScale()).toBeCloseTo(1 + 59 / 60)
    client.tick()
    expect(groundScale()).toBe(gameData.GAME_SCALE)
  })
  it('lets the own role walk on, and returns to it', () => {
    const { x, y } = own().scenePos
    own().speed = 2
    own().walkPath([
      { x, y },
      { x: x - 400, y },
    ])
    play('Camera', [300, 400, 500, 400], '100', FREE)
    client.tick(50)
    expect(centre()).toEqual({ x: 400, y: 400 })
    client.tick(100)
    expect([own().isMoving, centre().x]).toEqual([true, own().scenePos.x])
  })
  it('returns to the own role on another map', async () => {
    play('Camera', [0, 0, 100, 100], '400', FREE)
    client.tick()
    await client.enterMap(places.creek)
    client.seconds(9)
    expect(centre().x).toBe(own().scenePos.x)
  })
})

describe('the screen', () => {
  it('turns black with a line of text for a while', () => {
    play('SceenBlack', [ON, 3000], '三日之后')
    client.seconds(2.9)
    expect(client.texts.at(-1)).toBe('三日之后')
    client.seconds(0.2)
    expect(client.texts).not.toContain('三日之后')
  })
  it('ignores touches while it is locked', () => {
    play('SceenLock', [ON, -1])
    client.seconds(9)
    expect(canWalkByTap()).toBe(false)
    play('SceenLock', [OFF])
    client.seconds(1)
    expect(canWalkByTap()).toBe(true)
  })
  it('is unlocked when the connection is lost', () => {
    play('SceenBlack', [ON, MS.minute], '三日之后')
    play('SceenLock', [ON, -1])
    app.eventBus.announce(EVENTTYPE.global_socketClosed)
    client.tick()
    expect(client.texts).not.toContain('三日之后')
    expect(canWalkByTap()).toBe(true)
  })
})

it('monsters of a cut-scene fight and die without the server', () => {
  const { x, y } = own().scenePos
  fill(gameData.templates.monsterTemplateList, [
    {
      id: 7,
      hp: 3000,
      bornJumpType: 1,
      bornPoints: [
        [x - 50, y],
        [x + 50, y, 9, 9],
      ],
    },
  ])
  gameData.skillInfo.updateSkills([{ id: STROKE, state: { level: 1, lastUseTime: 0 } }])
  const list = scene.sceneInfo.sceneMoviceMonsterList
  const killed = dataOf(app.eventBus, EVENTTYPE.sceneInfo_monserDeadRemove)
  play('MonsterAdd', [ON, 500, 7])
  play('MonsterAdd', [ON, 500, 7])
  client.tick(40)
  const [first, second] = [list.getMonster(500), list.getMonster(501)]
  expect([first?.scenePos, second?.scenePos]).toEqual([
    { x: x - 50, y },
    { x: x + 50, y },
  ])
  for (const blow of [1, 2, 3]) {
    expect(killed.length, `${blow}`).toBe(0)
    if (first) scene.attackController.useSkillOn(gameData.skillInfo.getSkill(STROKE), first)
    client.tick(40)
  }
  expect([killed, list.getMonster(500), client.sent(AttackRequest)]).toEqual([[7], undefined, []])
  play('MonsterAdd', [OFF, 501])
  expect(list.getMonster(501)).toBeUndefined()
})

describe('the boat', () => {
  const sail = async () => {
    play('BoatMove')
    expect(client.sent(FlyToMapRequest)).toEqual([{ mapId: places.boatRide }])
    await client.enterMap(places.boatRide)
    client.tick(2)
  }
  it('brings the own role, which jumps ashore', async () => {
    const resume = vi.fn()
    app.eventBus.addEventListener(EVENTTYPE.guide_taskViewSwitch, resume, resume)
    await sail()
    expect(own().scenePos.x).toBeLessThan(-900)
    expect(canWalkByTap()).toBe(false)
    client.seconds(10)
    expect(own().actionState.getJumping()).toBe(true)
    client.seconds(3)
    const shore = { ...own().scenePos }
    expect([shore.x > 0, resume.mock.calls.length]).toEqual([true, 0])
    client.seconds(4)
    expect([own().scenePos, resume.mock.calls.length]).toEqual([shore, 1])
    // The boat came from outside the map. The camera is inside again.
    expect([canWalkByTap(), client.sceneModule.viewController.camera.viewRect.x >= 0]).toEqual([true, true])
  })
  it('releases a player who leaves the map on the way', async () => {
    await sail()
    await client.enterMap(places.stronghold)
    client.tick(2)
    expect([own().scenePos.x > 0, canWalkByTap(), app.layerManager.panelLayer.visible]).toEqual([true, true, true])
  })
  it('does not start on other maps', async () => {
    play('BoatMove')
    await client.enterMap(places.creek)
    client.tick(2)
    expect(own().scenePos.x).toBeGreaterThan(0)
  })
})
