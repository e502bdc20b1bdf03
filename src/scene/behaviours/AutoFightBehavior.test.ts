import { beforeEach, describe, expect, it, vi } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { enterRole } from '../../../test/mapObjects'
import { app, gameData } from '../../core/app'
import { getPointDistance } from '../../core/utils/points'
import { MS } from '../../core/utils/times'
import type { SkillItemInfo } from '../../data/skill/SkillItemInfo'
import { fill, row } from '../../data/tables/templateFile'
import { TriggerInfo } from '../../data/triggers/TriggerInfo'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { DIRECTTYPE } from '../../data/types/DirectType'
import { ICONTYPE } from '../../data/types/IconType'
import type { BaseIconView } from '../../hud/icons/BaseIconView'
import { NormalAttackItem } from '../../hud/pads/NormalAttackItem'
import {
  AttackRequest,
  BuffStatesAnswer,
  HpAnswer,
  ReliveAnswer,
  StateFlagsAnswer,
} from '../../net/scene/fightMessages'
import { MonsterLeaveAnswer, MonstersEnterAnswer, SceneMonsterRecord } from '../../net/scene/monsterMessages'
import { DropsEnterAnswer, PickUpRequest, SceneDropRecord } from '../../net/scene/thingMessages'
import { RushRequest } from '../../net/scene/walkMessages'
import type { Point } from '../../platform/engine/EngineNode'
import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'
import type { SceneModule } from '../SceneModule'

const BANDIT = 200302
const BOSS = 220001
const ITEM = 100101
const STROKE = 4501
const CIRCLE = 4114
const SELF = 1
const MONSTER = 1_000_000
const { soType_role, soType_monster } = COMMONSTATICTYPE
/** A buff state that holds a role in place. */
const ROOTED = 10

let client: TestClient
let scene: SceneModule
let role: SelfSceneRoleInfo
async function enter(roleId: number, mapId: number = places.stronghold, place?: Point) {
  client = await TestClient.onMap(mapId, { roleId, warehouseCapacity: 8 }, place)
  scene = client.sceneModule
  role = scene.sceneInfo.roleList.selfRole as SelfSceneRoleInfo
  learn(STROKE)
}
beforeEach(() => enter(SELF))

const learn = (...ids: number[]) =>
  gameData.skillInfo.updateSkills(ids.map((id) => ({ id, state: { level: 1, lastUseTime: 0 } })))
function meet(dx: number, monsterId = MONSTER, templateId = BANDIT) {
  const { x, y } = role.scenePos
  client.receive(MonstersEnterAnswer, {
    monsters: [row(SceneMonsterRecord, { monsterId, templateId, x: x + dx, y, hp: 900, maxHp: 900 })],
  })
}
function drop(dx: number, values = {}) {
  const { x, y } = role.scenePos
  client.receive(DropsEnterAnswer, {
    drops: [row(SceneDropRecord, { dropId: 5, templateId: ITEM, x: x + dx, y, ...values })],
  })
  const { dropList } = scene.sceneInfo
  for (const id of [5, 6]) Object.assign(dropList.getDrop(id) ?? {}, { dropping: false })
}
const distanceTo = (id: number) =>
  getPointDistance(role.scenePos, scene.sceneInfo.monsterList.getMonster(id)?.scenePos ?? role.scenePos)
const fight = () => scene.attackController.startAutoFight()

const struck = () => client.sent(AttackRequest).map(({ targetId, skillId }) => [targetId, skillId])

it('walks to the nearest enemy, and attacks repeatedly as soon as it is in range', () => {
  meet(-350)
  client.tick(15)
  fight()
  while (!struck().length) client.tick()
  const reach = gameData.templates.skillTemplateList.getSkill(STROKE)?.castRange ?? 0
  expect([role.isMoving, role.direction]).toEqual([false, DIRECTTYPE.bottomLeft])
  expect(distanceTo(MONSTER)).toBeLessThan(reach)
  client.seconds(3)
  expect(struck().length).toBeGreaterThan(3)
})

it.each([
  ['walked', -290],
  ['jumped', -400],
])('does not stand on a friend who has %s the same way', async (_, distance) => {
  const stops: Point[] = []
  for (const id of [SELF, SELF + 1]) {
    await enter(id)
    client.seconds(gameData.autoJumpInterval / MS.second)
    meet(distance)
    client.tick(15)
    fight()
    while (!struck().length) client.tick()
    stops.push({ ...role.scenePos })
  }
  const [first, second] = stops as [Point, Point]
  expect(getPointDistance(first, second)).toBeGreaterThan(50)
})

it.each([
  ['does not attack the boss of the map', 0, false],
  ['attacks the boss of the map if the player wants that', BOSS, true],
])('%s', (_, wantedId, isStruck) => {
  meet(-100, MONSTER, BOSS)
  client.tick(10)
  scene.hunt.begin(wantedId)
  fight()
  client.seconds(2)
  expect(struck().length > 0).toBe(isStruck)
})

it('does not attack a boss that returns after the player has had it killed', () => {
  scene.hunt.begin(BOSS)
  meet(-100, MONSTER, BOSS)
  client.receive(HpAnswer, { objType: soType_monster, objId: MONSTER, unused: undefined, hp: 0, maxHp: 900 })
  meet(-100, MONSTER + 1, BOSS)
  fight()
  client.seconds(2)
  expect(struck()).toEqual([])
})

it('uses only its normal attack while a skill could also hit the boss of the map', () => {
  learn(CIRCLE)
  const boss = MONSTER + 1
  meet(-60)
  meet(300, boss, BOSS)
  client.tick(20)
  fight()
  client.seconds(2)
  const before = struck()
  client.receive(MonsterLeaveAnswer, { monsterId: boss })
  client.seconds(2)
  expect(before.length).toBeGreaterThan(0)
  expect(before).not.toContainEqual([SELF, CIRCLE])
  expect(struck()).toContainEqual([SELF, CIRCLE])
})

it('fights the bosses of cut-scenes', () => {
  const MOVIE_BOSS = 7
  const { x, y } = role.scenePos
  fill(gameData.templates.monsterTemplateList, [{ id: MOVIE_BOSS, type: 1, hp: 900, bornPoints: [[x - 60, y]] }])
  app.eventBus.announce(gameData.eventTypes.guideMovieMonsterAdd, new TriggerInfo({ params: [1, 500, MOVIE_BOSS] }))
  client.tick(40)
  const strike = vi.spyOn(scene.attackController, 'useSkillOn')
  fight()
  client.seconds(2)
  expect(strike).toHaveBeenCalled()
})

it('fights back if something holds it on its way', () => {
  meet(-290)
  client.tick(15)
  fight()
  while (!role.isMoving) client.tick()
  client.receive(BuffStatesAnswer, row(BuffStatesAnswer, { objType: soType_role, objId: SELF, buffStates: [ROOTED] }))
  scene.sceneInfo.monsterList.getMonster(MONSTER)?.setScenePos({ x: role.scenePos.x - 40, y: role.scenePos.y })
  client.seconds(2)
  expect(struck().length).toBeGreaterThan(0)
})

it('the attack button chooses a monster if the selected player must not be attacked', () => {
  const { x, y } = role.scenePos
  const player = enterRole(client, { x: x + 40, y })
  meet(-60)
  client.tick(10)
  scene.sceneInfo.setSelectedTarget(player?.info)
  client.tapAt(client.nodes.find((node) => node instanceof NormalAttackItem) as NormalAttackItem)
  client.seconds(1)
  expect([client.texts.includes('和平模式不能攻击'), struck()[0]]).toEqual([true, [MONSTER, STROKE]])
})

it('searches the surroundings before it walks elsewhere', () => {
  meet(-200)
  client.tick(10)
  fight()
  for (let delay = 0; delay < 6; delay++) {
    client.tick(60 + delay)
    while (role.actionState.actionAttacking) client.tick()
    gameData.skillInfo.getSkill(STROKE)?.setLastUseTime(0)
    scene.sceneInfo.setSelectedTarget(undefined)
    client.tick(10)
    expect(scene.sceneInfo.selectedTarget).toBeDefined()
  }
  // New monsters may appear after the last one has died.
  const skill = gameData.skillInfo.getSkill(STROKE)
  while (role.actionState.actionAttacking) client.tick()
  skill?.setLastUseTime(gameData.serverTime.getServerTime())
  client.tick(25)
  skill?.setLastUseTime(0)
  client.receive(MonsterLeaveAnswer, { monsterId: MONSTER })
  client.tick(10)
  expect(role.isMoving).toBe(false)
})

it.each([
  [299, false],
  [350, true],
])('jumps over %i pixels if its last jump was long enough ago: %s', (distance, jumps) => {
  client.seconds(15)
  meet(-distance)
  scene.sceneInfo.setSelectedTarget(scene.sceneInfo.monsterList.getMonster(MONSTER))
  fight()
  client.tick(2)
  expect([role.actionState.getJumping(), role.isMoving]).toEqual([jumps, !jumps])
  expect(client.sent(RushRequest).length).toBe(Number(jumps))
})

it('uses a skill around itself if somebody is near, or if the player asks for it', () => {
  learn(CIRCLE)
  fight()
  client.seconds(1)
  expect(struck()).toEqual([])
  scene.sceneInfo.setPendingSkill(gameData.skillInfo.getSkill(CIRCLE))
  client.seconds(3)
  expect(struck()).toEqual([[SELF, CIRCLE]])
})

it.each([
  ['a drop at its feet', 50, 0],
  ['a drop further away', -200, 1],
])('picks up first: %s', (_, dx, seconds) => {
  meet(-100)
  drop(dx)
  drop(dx, { dropId: 6, ownerId: 99 })
  client.tick(60)
  fight()
  client.seconds(seconds)
  client.tick(3)
  expect(client.sent(PickUpRequest)).toEqual([{ dropId: 5 }])
  client.seconds(2)
  // It asks only once, because the server may not answer.
  expect(client.sent(PickUpRequest).length).toBe(1)
  expect(struck().length).toBeGreaterThan(0)
})

it('after a pause on the way to loot, goes on to it instead of reaching for it from afar', () => {
  drop(400)
  fight()
  client.tick(10)
  scene.attackController.stopAutoFight()
  fight()
  client.tick(10)
  expect([role.isMoving, client.sent(PickUpRequest)]).toEqual([true, []])
})

it('picks up from the bank what has fallen into a stream', async () => {
  const bank = { x: 940, y: 580 }
  await enter(SELF, places.woodSea, bank)
  meet(-60)
  drop(64, { y: bank.y + 78 })
  fight()
  client.seconds(1)
  expect(client.sent(PickUpRequest)).toEqual([{ dropId: 5 }])
  expect(struck().length).toBeGreaterThan(0)
})

it('picks up only money when the bag is full', () => {
  for (let id = 0; id < 8; id++) client.give(ITEM, { id })
  drop(50)
  drop(60, { dropId: 6, templateId: gameData.templates.itemTemplateList.copperItemId })
  fight()
  client.seconds(1)
  expect(client.sent(PickUpRequest)).toEqual([{ dropId: 6 }])
})

it('waits for falling loot before it walks to the next enemy', () => {
  const { x, y } = role.scenePos
  meet(-290)
  client.tick(15)
  client.receive(DropsEnterAnswer, { drops: [row(SceneDropRecord, { dropId: 5, templateId: ITEM, x: x + 150, y })] })
  fight()
  let leftmost = x
  while (!client.sent(PickUpRequest).length) {
    client.tick()
    leftmost = Math.min(leftmost, role.scenePos.x)
  }
  expect(leftmost).toBe(x)
  client.seconds(2)
  expect(struck().length).toBeGreaterThan(0)
})

it('goes on after a revival, even if the role died during a jump', () => {
  client.seconds(gameData.autoJumpInterval / MS.second)
  meet(-400)
  client.tick(15)
  fight()
  while (!role.actionState.getJumping()) client.tick()
  client.receive(StateFlagsAnswer, { objId: SELF, objType: soType_role, stateFlags: 4 })
  client.seconds(3)
  expect(struck()).toEqual([])
  client.receive(ReliveAnswer, { roleId: SELF, ...role.scenePos, hp: 900, stateFlags: 0 })
  client.seconds(3)
  expect(struck()).not.toEqual([])
})

it('continues if it cannot reach its target', () => {
  meet(-100)
  drop(-300)
  client.tick(60)
  vi.spyOn(scene.walkController, 'walkOnMap').mockReturnValueOnce(false)
  fight()
  client.seconds(1)
  expect(client.sent(PickUpRequest)).toEqual([{ dropId: 5 }])
  expect(struck().length).toBeGreaterThan(0)
})

it('walks from place to place while nobody is there, and waits at the last, each role beside the others', async () => {
  const stops: Point[] = []
  for (const id of [SELF, SELF + 1]) {
    await enter(id)
    const path = gameData.templates.mapTemplateList.getMapTemplate(places.stronghold)?.afkPath ?? []
    const last = path.at(-1) ?? { x: 0, y: 0 }
    role.setScenePos(path.at(-2) ?? { x: 0, y: 0 })
    role.speed = 40
    fight()
    while (role.isMoving || getPointDistance(role.scenePos, last) > 100) client.tick()
    // Slow pages wait just as long.
    client.tickSlowly(6.9 * 30)
    expect(role.isMoving).toBe(false)
    stops.push({ ...role.scenePos })
    client.tickSlowly(5)
    expect(role.isMoving).toBe(true)
  }
  const [first, second] = stops as [Point, Point]
  expect(getPointDistance(first, second)).toBeGreaterThan(50)
})

describe('after a task has sent it to fight', () => {
  let home: Point
  beforeEach(() => {
    home = gameData.templates.monsterTemplateList.getMonster(BANDIT)?.targetPos ?? { x: 0, y: 0 }
    vi.spyOn(gameData.taskInfo, 'needs').mockReturnValue(true)
    role.setScenePos(home)
    scene.walkController.walkToMonsterByTemplateID(BANDIT)
    client.tick(20)
  })
  /** Moves the role to the farthest place, where another monster is. */
  function leave() {
    const { afkPath = [] } = gameData.templates.mapTemplateList.getMapTemplate(places.stronghold) ?? {}
    const [farthest = home] = afkPath.toSorted((a, b) => getPointDistance(b, home) - getPointDistance(a, home))
    role.setScenePos(farthest)
    role.speed = 40
    meet(0)
  }
  function restart() {
    const icons = app.sceneModule?.panelController?.mainMenu2.localIconController
    const button = icons?.getIconViewByType(ICONTYPE.afkBtn) as BaseIconView
    client.tapAt(button)
    client.tapAt(button)
  }

  it.each<[string, () => void]>([
    ['returns to its place', () => {}],
    ['returns to its place, even if the player has started auto-fight there', restart],
  ])('%s, and attacks nobody else on the way back', (_, act) => {
    act()
    leave()
    client.seconds(10)
    expect([getPointDistance(role.scenePos, home) < 100, struck()]).toEqual([true, []])
  })
  it('fights elsewhere if the player starts auto-fight there', () => {
    leave()
    restart()
    client.seconds(2)
    expect(struck()).not.toEqual([])
  })
})

it('keeps walking when the player attacks without a target', () => {
  const { x, y } = role.scenePos
  scene.walkController.walkTo(places.stronghold, { x: x - 300, y })
  client.tick(2)
  scene.attackController.startTargetAttack()
  client.tick(2)
  expect(role.isMoving).toBe(true)
})

it('stops without a target, and uses the skill that a button requests', () => {
  scene.attackController.startTargetAttack()
  client.tick(2)
  expect(role.actionState.isIdleState()).toBe(true)
  learn(CIRCLE)
  const skill = gameData.skillInfo.getSkill(CIRCLE) as SkillItemInfo
  app.eventBus.announce(gameData.eventTypes.sceneInfo_skillPadUse, skill)
  app.eventBus.announce(gameData.eventTypes.sceneInfo_skillPadUse, skill)
  expect(struck()).toEqual([[SELF, CIRCLE]])
  meet(300)
  scene.sceneInfo.setSelectedTarget(undefined)
  app.eventBus.announce(gameData.eventTypes.sceneInfo_skillPadRetarget)
  expect(scene.sceneInfo.selectedTarget?.getObjId()).toBe(MONSTER)
})
