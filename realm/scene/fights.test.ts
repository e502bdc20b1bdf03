import { beforeEach, expect, it } from 'vitest'
import { places } from '../../content/tables/places'
import { lessonLevel } from '../../content/tables/skills'
import { RELIVETYPE } from '../../src/data/types/ReliveType'
import { REGION_HEIGHT } from '../../src/data/world/mapMeasures'
import {
  AngerAnswer,
  ExpAnswer,
  KillerNameAnswer,
  SelfDataRequest,
  SkillsAnswer,
} from '../../src/net/player/playerMessages'
import { AttackAnswer, AttackRequest, ReliveAnswer, ReliveRequest } from '../../src/net/scene/fightMessages'
import { MonsterLeaveAnswer } from '../../src/net/scene/monsterMessages'
import type { Point } from '../../src/platform/engine/EngineNode'
import type { Role } from '../Role'
import { growTo } from '../testing/gifts'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'
import { arrivalOn } from './arrivalOn'
import { openScene } from './openScene'
import { SceneMonster } from './SceneMonster'
import { type SceneRole, sceneRoleOf } from './SceneRole'
import { gainAnger } from './skillStates'
import { strike } from './strike'
import { travel } from './travel'

const WOLF = 200101
const CREEK = places.creek
const STROKE = 4501
const STRONG = 4201
const MONSTER = 8

let host: TestRealm
let visitor: Visitor
let role: Role
let sceneRole: SceneRole
let wolf: SceneMonster
beforeEach(async () => {
  host = await TestRealm.open({ random: () => 0.5 })
  visitor = await host.enter()
  role = host.newestRole
  sceneRole = sceneRoleOf(role)
  const first = [...sceneRole.scene.monsters].find(({ template }) => template.id === WOLF)
  if (!first) throw new Error('There are no wolves')
  wolf = first
  await arrive(wolf.home)
})

async function arrive({ x, y }: Point, distance = 60) {
  travel(role, sceneRole.scene, { x: x + distance, y })
  await visitor.arrive()
}
async function hit(target = wolf.id) {
  visitor.send(AttackRequest, { targetId: target, targetType: MONSTER, skillId: STROKE, x: 0, y: 0 })
  await visitor.settled()
  host.pass(500)
}

it('killing a wolf gives experience, and another one appears after a while', async () => {
  const before = [...sceneRole.scene.monsters].length
  while (!wolf.isDead) await hit()
  const { hits } = await visitor.next(AttackAnswer)
  expect(hits).toMatchObject([{ objId: wolf.id, strokes: [{ damageKind: 1 }] }])
  expect((await visitor.next(ExpAnswer)).isFromMonster).toBe(true)
  expect([...sceneRole.scene.monsters].length).toBe(before - 1)
  host.pass(30_000)
  expect([...sceneRole.scene.monsters].length).toBe(before)
})

it.each([
  ['from too far away', () => arrive(wolf.home, 300), {}],
  ['with an unlearned skill', undefined, { skillId: 4201 }],
  ['that does not exist', undefined, { targetId: 12345 }],
  ['that is named as a player', undefined, { targetType: 1 }],
  ['while the attacker is dead', () => sceneRole.lose(sceneRole.maxHp, wolf), {}],
])('an attack cannot hit a wolf %s', async (_, prepare, values) => {
  await prepare?.()
  visitor.send(AttackRequest, { targetId: wolf.id, targetType: MONSTER, skillId: STROKE, x: 0, y: 0, ...values })
  await visitor.settled()
  expect(wolf.hp).toBe(wolf.maxHp)
})

it('a role cannot attack faster than the skill allows', async () => {
  for (let i = 0; i < 20; i++)
    visitor.send(AttackRequest, { targetId: wolf.id, targetType: MONSTER, skillId: STROKE, x: 0, y: 0 })
  await visitor.settled()
  expect(wolf.isDead).toBe(false)
})

it('a player who reconnects sees when a skill was last used', async () => {
  visitor.send(AttackRequest, { targetId: wolf.id, targetType: MONSTER, skillId: STROKE, x: 0, y: 0 })
  await visitor.settled()
  const back = await host.enterAgain(role)
  back.send(SelfDataRequest, { value: 0 })
  const { skills } = await back.next(SkillsAnswer)
  expect(skills[0]).toMatchObject({ id: STROKE, state: { lastUseTime: host.realm.now() } })
})

it('a strong skill needs the anger from many kills, and uses it up', async () => {
  growTo(role, lessonLevel(4))
  const attack = async () => {
    visitor.send(AttackRequest, { targetId: 0, targetType: 0, skillId: STRONG, x: wolf.x, y: wolf.y })
    return [(await visitor.latest(AngerAnswer)).anger, wolf.isDead] as const
  }
  gainAnger(role, 99)
  expect(await attack()).toEqual([99, false])
  gainAnger(role, 1)
  const [anger = 0, isDead] = await attack()
  // The kills have already given some new anger.
  expect([anger < 99, isDead]).toEqual([true, true])
})

it('a boss forgets a role that has left the map', async () => {
  const { monsterTemplateList } = host.realm.templates
  const template = [...monsterTemplateList.records.values()].find((record) => record.isBoss() && record.canBeAttacked)
  if (!template) throw new Error('There are no bosses')
  const boss = new SceneMonster(sceneRole.scene, template, wolf.home)
  const here = sceneRole.scene
  here.monsters.add(boss)
  await hit(boss.id)
  expect(boss.target).toBe(sceneRole)
  travel(role, openScene(host.realm, CREEK), arrivalOn(CREEK))
  await visitor.arrive()
  travel(role, here, wolf.home)
  await visitor.arrive()
  host.pass(1000)
  expect(boss.target).toBeUndefined()
})

it('a skill does as much damage as its description says', async () => {
  const skill = host.realm.templates.skillTemplateList.getSkill(STROKE)
  const [percent = 0, bonus = 0] = (skill?.levels[0]?.descArgs ?? '').split(',').map(Number)
  strike(sceneRole, [wolf], { skillId: 0, skillLevel: 1 })
  const normalDamage = wolf.maxHp - wolf.hp
  wolf.heal()
  await hit()
  expect(wolf.maxHp - wolf.hp).toBe(Math.round((normalDamage * percent) / 100 + bonus))
})

it('an inspired role hits harder', async () => {
  const damage = async () => {
    wolf.heal()
    await hit()
    return wolf.maxHp - wolf.hp
  }
  const normalDamage = await damage()
  sceneRole.damageFactor = 1.2
  expect((await damage()) / normalDamage).toBeCloseTo(1.2, 1)
})

it('a wolf fights back until the role dies, which then revives as the map allows', async () => {
  sceneRole.lose(sceneRole.maxHp - 5, wolf)
  await hit()
  expect(await visitor.next(KillerNameAnswer)).toMatchObject({ name: '灰狼' })
  await visitor.next(AttackAnswer)
  const { hits } = await visitor.next(AttackAnswer)
  expect(hits).toMatchObject([{ objId: role.roleId, strokes: [{ hp: 0 }], stateFlags: 4 }])

  const { yb, bindYb } = role.money
  visitor.send(ReliveRequest, { kind: RELIVETYPE.back })
  await visitor.settled()
  expect(sceneRole.isDead).toBe(true)
  host.pass(3000)
  visitor.send(ReliveRequest, { kind: RELIVETYPE.back })
  expect(await visitor.next(ReliveAnswer)).toMatchObject({
    ...arrivalOn(sceneRole.scene.mapId),
    hp: sceneRole.maxHp,
    stateFlags: 0,
  })

  // A repeated request means that the answer was lost.
  visitor.send(ReliveRequest, { kind: RELIVETYPE.inPlace })
  expect((await visitor.next(ReliveAnswer)).hp).toBe(sceneRole.maxHp)

  sceneRole.lose(sceneRole.maxHp, wolf)
  visitor.send(ReliveRequest, { kind: RELIVETYPE.inPlace })
  await visitor.next(ReliveAnswer)
  expect(yb + bindYb - role.money.yb - role.money.bindYb).toBe(20)
})

it('a wolf stops fighting a role that leaves it alone', async () => {
  await hit()
  expect(wolf.target).toBe(sceneRole)
  for (let i = 0; i < 12; i++) host.pass(500)
  expect(wolf.target).toBeUndefined()
  const { hp } = sceneRole
  for (let i = 0; i < 12; i++) host.pass(500)
  expect(sceneRole.hp).toBeGreaterThanOrEqual(hp)
})

it('a wolf that can no longer follow a role disappears for its player', async () => {
  const { x, y } = wolf.home
  sceneRole.scene.move(sceneRole, { x, y: y + 2 * REGION_HEIGHT })
  expect(await visitor.codes()).toContain(MonsterLeaveAnswer.code)
})
