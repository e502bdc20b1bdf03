import { beforeEach, expect, it } from 'vitest'
import { RELIVETYPE } from '../../src/data/types/ReliveType'
import { BUFFSTATE } from '../../src/data/world/buffRules'
import { BuffsAnswer, SkillsAnswer } from '../../src/net/player/playerMessages'
import { AssistSkillRequest, BuffStatesAnswer, ReliveRequest } from '../../src/net/scene/fightMessages'
import type { Role } from '../Role'
import { meet } from '../testing/meet'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'
import { BUFF } from './fighterBuffs'
import type { SceneMonster } from './SceneMonster'
import { type SceneRole, sceneRoleOf } from './SceneRole'
import { strike } from './strike'

const PANDA_KING = 220002
const SPIDER_QUEEN = 220101
const WOLF = 200101
/** The third skill of the spear. */
const PEAR_BLOSSOM = 4114
const blow = { skillId: 3104, skillLevel: 1 }
const { stun, poison, rage, steel } = BUFF

let host: TestRealm
let visitor: Visitor
let role: Role
let sceneRole: SceneRole
beforeEach(async () => {
  host = await TestRealm.open({ random: () => 0.5 })
  visitor = await host.enter()
  role = host.newestRole
  sceneRole = sceneRoleOf(role)
  await visitor.arrive()
})
const isHeld = (fighter: SceneRole | SceneMonster) => fighter.isIn(BUFFSTATE.rooted)

it('a boss stuns for a moment, visibly to everyone, and cannot do it again at once', async () => {
  const boss = meet(sceneRole, PANDA_KING)
  // Skip the buffs from the start
  while (visitor.count(BuffsAnswer)) await visitor.next(BuffsAnswer)
  const held: boolean[] = []
  for (let i = 0; i < 12; i++) {
    strike(boss, [sceneRole], blow)
    held.push(isHeld(sceneRole))
    sceneRole.heal()
    host.pass(1000)
  }
  expect(held).toEqual([true, true, ...Array(8).fill(false), true, true])
  const { objId, buffStates } = await visitor.next(BuffStatesAnswer)
  expect([objId, buffStates.length]).toEqual([role.roleId, 1])
  expect((await visitor.next(BuffsAnswer)).buffs.map(({ id }) => id)).toContain(stun)
})

it('a stunned fighter neither walks nor attacks; bosses cannot be stunned', () => {
  const wolf = meet(sceneRole, WOLF)
  const boss = meet(sceneRole, PANDA_KING)
  strike(sceneRole, [wolf, boss], { skillId: PEAR_BLOSSOM, skillLevel: 1, share: 0.01 })
  expect([wolf, boss].map(isHeld)).toEqual([true, false])
  sceneRole.scene.monsters.remove(boss)
  const { hp } = sceneRole
  host.pass(1000)
  expect([wolf.target, sceneRole.hp]).toEqual([sceneRole, hp])
  host.passSeconds(2)
  expect(sceneRole.hp).toBeLessThan(hp)
})

it('poison never kills, and a boss with little life becomes enraged', () => {
  const queen = meet(sceneRole, SPIDER_QUEEN)
  const bitten = (hp: number) => {
    sceneRole.heal()
    sceneRole.lose(sceneRole.maxHp - hp, queen)
    strike(queen, [sceneRole], { ...blow, share: 0 })
    const before = sceneRole.hp
    host.passSeconds(4)
    return (before - sceneRole.hp) / sceneRole.maxHp
  }
  expect([bitten(sceneRole.maxHp), bitten(sceneRole.maxHp * 0.3), sceneRole.temporaryBuffs.has(poison)]).toEqual([
    0.04,
    0,
    false,
  ])
  const isEnragedAfterBlow = () => {
    strike(sceneRole, [queen], blow)
    return queen.temporaryBuffs.has(rage)
  }
  expect(isEnragedAfterBlow()).toBe(false)
  queen.lose(queen.maxHp * 0.8, sceneRole)
  expect(isEnragedAfterBlow()).toBe(true)
})

it('each press of the assist skill starts the next of three effects', async () => {
  const press = async () => {
    visitor.send(AssistSkillRequest, {})
    await visitor.settled()
    const { id, state } = (await visitor.next(SkillsAnswer)).skills.at(-1) ?? {}
    return [id, state?.level]
  }
  sceneRole.lose(sceneRole.maxHp / 2, meet(sceneRole, WOLF))
  const { speed, hp } = sceneRole
  expect([await press(), sceneRole.speed / speed, sceneRole.isIn(BUFFSTATE.hidden)]).toEqual([[6002, 1], 1.2, true])
  expect(await press()).toEqual([6003, 1])
  for (let i = 0; i < 10; i++) {
    // Keeps the fight going, so that the role does not recover by itself.
    sceneRole.fight(host.realm.now())
    host.pass(1000)
  }
  expect([sceneRole.hp - hp, sceneRole.speed]).toEqual([sceneRole.maxHp * 0.2, speed])
  expect([await press(), sceneRole.protection]).toEqual([[6001, 1], 0.2])
  // All three are cooling down.
  visitor.send(AssistSkillRequest, {})
  await visitor.settled()
  expect(visitor.count(SkillsAnswer)).toBe(0)
})

it('a role that has just revived cannot be hurt', async () => {
  const wolf = meet(sceneRole, WOLF)
  sceneRole.lose(sceneRole.maxHp, wolf)
  host.pass(10_000)
  visitor.send(ReliveRequest, { kind: RELIVETYPE.back })
  await visitor.settled()
  strike(wolf, [sceneRole], blow)
  expect([sceneRole.temporaryBuffs.has(steel), sceneRole.hp]).toEqual([true, sceneRole.maxHp])
  host.pass(3000)
  strike(wolf, [sceneRole], blow)
  expect(sceneRole.hp).toBeLessThan(sceneRole.maxHp)
})
