import { beforeEach, describe, expect, it, vi } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { gameData } from '../../core/app'
import { EVENTTYPE } from '../../data/types/EventType'
import { RideRequest } from '../../net/scene/walkMessages'
import type { Point } from '../../platform/engine/EngineNode'
import { SceneFighterInfo } from '../infos/SceneFighterInfo'
import { SceneHorseInfo } from '../infos/SceneHorseInfo'
import { SceneMonsterInfo } from '../infos/SceneMonsterInfo'
import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'
import type { SceneModule } from '../SceneModule'
import { MonsterJumpBehavior } from './MonsterJumpBehavior'
import { JumpKind, RoleJumpBehavior } from './RoleJumpBehavior'

let client: TestClient
let scene: SceneModule
beforeEach(async () => {
  client = await TestClient.onMap(places.town)
  scene = client.sceneModule
})

const at = (x: number, y = 0): Point => ({ x, y })
/** Creates a view that records the heights, the scales and the actions of its figure. */
const viewOf = <T extends SceneFighterInfo>(info: T) => {
  const heights: number[] = []
  const scales: number[] = []
  return {
    info,
    heights,
    scales,
    alpha: 255,
    figure: { setScale: (scale: number) => void scales.push(scale) },
    playJump: vi.fn(),
    refreshStateAction: vi.fn(),
    setHeightOffset: (height: number) => void heights.push(height),
    updateFigurePosition: (height = 0) => void heights.push(height),
    setAlpha(alpha: number) {
      this.alpha = alpha
    },
  }
}

describe('a fighter', () => {
  const { high, rush, repelled, thrown } = JumpKind
  const [RIGHT, LEFT] = [8, 6]
  it.each([
    ['over water', high, 350, {}, 64, RIGHT],
    ['far over water', high, 1900, {}, 151, RIGHT],
    ['in a rush', rush, 350, {}, 14, RIGHT],
    ['in a long rush', rush, 350, { steps: 30 }, 30, RIGHT],
    ['when thrown back', repelled, 80, {}, 8, LEFT],
    ['when killed', thrown, 80, {}, 8, LEFT],
    ['in any other way', 0, 80, {}, 8, RIGHT],
  ])('that jumps %s stays in the air for its time', (_, kind, distance, options, frames, direction) => {
    const view = viewOf(new SceneFighterInfo(scene))
    const landed: string[] = []
    view.info.addEventListener(EVENTTYPE.playerInfo_jumpEnd, () => landed.push('told'), landed)
    new RoleJumpBehavior(view).init(at(distance), kind, { ...options, callback: () => landed.push('done') })
    client.tick(frames - 1)
    expect([view.info.actionState.getJumping(), view.info.direction, landed]).toEqual([true, direction, []])
    client.tick()
    const { scenePos, actionState } = view.info
    expect([actionState.getJumping(), scenePos, landed]).toEqual([false, at(distance), ['told', 'done']])
    expect(Math.min(0, ...view.heights)).toBe(kind === high ? -229 : 0)
    view.info.dispose()
  })

  it('that jumps again continues from its position, and lands only once', () => {
    const view = viewOf(new SceneFighterInfo(scene))
    const jump = new RoleJumpBehavior(view)
    const [first, second] = [vi.fn(), vi.fn()]
    jump.init(at(140), rush, { callback: first })
    client.tick(7)
    jump.init(at(70, 140), rush, { callback: second })
    client.tick(14)
    expect([view.info.scenePos, first.mock.calls.length, second.mock.calls.length]).toEqual([at(70, 140), 0, 1])
    view.info.dispose()
  })
})

it('killed fighters slide away, are thrown up and fade', () => {
  const info = new SceneFighterInfo(scene)
  const view = viewOf(info)
  vi.spyOn(scene, 'findObjectView').mockReturnValue(view as never)
  info.doDieBehavior(at(200))
  client.tick(3)
  expect(info.scenePos).toEqual(at(0))
  client.tick()
  expect([info.scenePos, view.heights]).toEqual([at(24), [-30]])
  // Another attack changes nothing.
  info.doDieBehavior(at(-200))
  client.tick(12)
  expect([info.scenePos, view.heights.at(-1), view.alpha]).toEqual([at(84 + 28), 30, 255])
  client.tick(20)
  expect([info.scenePos, view.alpha]).toEqual([at(168), 0])
  info.dispose()
})

describe('a monster arrives at its place', () => {
  it.each([
    ['a usual jump', 1, 0, 20, -165],
    ['a wide jump', 2, 0, 22, -165],
    ['a jump from above', 3, 0, 18, 0],
    ['a jump after a moment', 5, 5, 20, -165],
    ['a flat jump', 100, 0, 19, 0],
  ])('with %s', (_, type, wait, steps, highest) => {
    const info = new SceneMonsterInfo(scene)
    const view = viewOf(info)
    const landed = vi.fn()
    new MonsterJumpBehavior(view).init(at(100, 100), type, landed)
    client.tick(Math.max(0, wait - 1) + steps)
    expect([landed.mock.calls.length, Math.min(0, ...view.heights)]).toEqual([0, highest])
    expect(view.heights.at(-1) ?? 0, 'height before the landing').toBe(0)
    client.tick()
    expect([info.scenePos, view.scales.at(-1), landed.mock.calls.length]).toEqual([at(100, 100), 1, 1])
    info.dispose()
  })
})

it('a monster arrives as soon on slow pages', () => {
  const info = new SceneMonsterInfo(scene)
  const landed = vi.fn()
  new MonsterJumpBehavior(viewOf(info)).init(at(100, 100), 1, landed)
  client.tickSlowly(11)
  expect(landed).toHaveBeenCalledOnce()
  info.dispose()
})

describe('the own role and its mount', () => {
  let role: SelfSceneRoleInfo
  beforeEach(() => {
    role = scene.sceneInfo.roleList.selfRole as SelfSceneRoleInfo
  })

  it('the mount catches up from behind', () => {
    const heights: number[] = []
    const note = () => heights.push(role.figureStyle.getFigureOffsetY())
    role.figureStyle.addEventListener(gameData.eventTypes.playerInfo_stylePosUpdate, note, heights)
    const nameHeight = () => client.findText(role.roleInfo.roleName)?.toWorld(0, 0).y ?? 0
    const before = nameHeight()
    role.doJumpHorse(true)
    expect(role.actionState.getJumping()).toBe(true)
    client.tick(15)
    expect(nameHeight() - before).toBeGreaterThan(100)
    client.tick(16)
    expect([heights[14], heights[29], heights.length, role.actionState.getJumping()]).toEqual([150, 0, 31, false])
  })

  it('the mount follows its rider round a bend', () => {
    const ride = vi.spyOn(SceneHorseInfo.prototype, 'walkPath')
    const { x, y } = role.scenePos
    role.walkPath([role.scenePos, at(x + 60, y), at(x + 60, y + 400)])
    role.doJumpHorse(true)
    client.tick(29)
    const [horse] = ride.mock.contexts
    const { scenePos } = horse as SceneHorseInfo
    expect(Math.hypot(scenePos.x - role.scenePos.x, scenePos.y - role.scenePos.y)).toBeLessThan(50)
  })

  it('dismounts again if it has begun to gather', () => {
    role.actionState.isCollecting = true
    role.roleInfo.setRiding(true)
    role.doJumpHorse(true)
    client.tick(31)
    expect(client.sent(RideRequest)).toEqual([{ isRiding: false }])
  })

  it('shows characters at once that have come into view during the jump', () => {
    const [npc] = gameData.templates.npcTemplateList.getNpcsByMapId(places.town) ?? []
    const { x, y } = npc ?? at(0)
    role.setScenePos(at(x + 1500, y))
    client.tick(10)
    const isSeen = () => client.sees(npc?.name ?? '').length > 0
    const before = isSeen()
    role.doJumpHorse(true)
    role.setScenePos(at(x + 100, y))
    client.tick(60)
    expect([before, isSeen()]).toEqual([false, true])
  })
})
