import { beforeEach, expect, it } from 'vitest'
import { places } from '../../content/tables/places'
import { MS } from '../../src/core/utils/times'
import { RELIVETYPE } from '../../src/data/types/ReliveType'
import { FriendListAnswer } from '../../src/net/friend/friendMessages'
import { BuffsAnswer } from '../../src/net/player/playerMessages'
import { AttackRequest, KillStreakAnswer, ReliveRequest } from '../../src/net/scene/fightMessages'
import { PkModeAnswer, PkModeRequest, PkValueAnswer, WarStatesAnswer } from '../../src/net/scene/roleMessages'
import { clubsByPower } from '../club/Club'
import { addMember } from '../club/members'
import { createTeam, join } from '../team/members'
import { growTo } from '../testing/gifts'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'
import { openScene } from './openScene'
import { type SceneRole, sceneRoleOf } from './SceneRole'
import { travel } from './travel'

const [PEACE, FRIENDLY, ALL] = [0, 1, 2]

let host: TestRealm
let visitor: Visitor
let victim: Visitor
let sceneRole: SceneRole
let other: SceneRole
beforeEach(async () => {
  host = await TestRealm.open({ random: () => 0.5 })
  visitor = await host.enter()
  sceneRole = sceneRoleOf(host.newestRole)
  victim = await host.enter('two', '铁手')
  other = sceneRoleOf(host.newestRole)
  sceneRole.role.level = other.role.level = 60
  await meetOn(places.geeseSlope)
})

async function meetOn(mapId: number) {
  const scene = openScene(host.realm, mapId)
  const patrol = host.realm.templates.mapTemplateList.getMapTemplate(mapId)?.afkPath[0]
  travel(sceneRole.role, scene, patrol)
  travel(other.role, scene, patrol)
  await visitor.arrive()
  await victim.arrive()
}
async function choose(mode: number) {
  visitor.send(PkModeRequest, { mode })
  await visitor.settled()
}
/** Returns whether the other role was hurt. */
async function hit() {
  const before = other.hp
  visitor.send(AttackRequest, { targetId: other.id, targetType: 1, skillId: 4501, x: 0, y: 0 })
  await visitor.settled()
  host.pass(500)
  return other.hp < before
}

it('attack modes, friends and the map decide whom players can attack', async () => {
  expect(await hit()).toBe(false)
  await choose(ALL)
  expect(await victim.latest(WarStatesAnswer)).toMatchObject({ objId: sceneRole.id, warStates: [-2] })
  expect(await hit()).toBe(true)

  // New players cannot be attacked.
  other.role.level = 59
  expect(await hit()).toBe(false)
  growTo(other.role, 60)
  await choose(FRIENDLY)
  expect(await hit()).toBe(true)
  sceneRole.role.club.clubId = other.role.club.clubId = 1
  expect(await hit()).toBe(false)

  await choose(ALL)
  await meetOn(places.town)
  expect(sceneRole.role.mode).toBe(PEACE)
  await choose(ALL)
  expect(sceneRole.role.mode).toBe(PEACE)
  expect(await hit()).toBe(false)
})

it.each([
  ['team', () => join(createTeam(sceneRole.role, { aimCopyId: 0, missionId: 0 }), other.role)],
  [
    'guild',
    () => {
      const [club] = clubsByPower(host.realm)
      if (club) addMember(club, other.role)
    },
  ],
])('players learn the new side of somebody who joins a %s', async (_, joinIn) => {
  joinIn()
  const warStates = [PEACE, expect.any(Number)]
  expect(await visitor.latest(WarStatesAnswer)).toMatchObject({ objId: other.id, warStates })
})

it.each([
  ['the same map', places.geeseSlope],
  ['another map', places.town],
])('a role that flies to %s in a fight has to stand there for a while before the next blow', async (_, mapId) => {
  await choose(ALL)
  const flyTo = async (to: number) => {
    travel(sceneRole.role, openScene(host.realm, to), other)
    await visitor.arrive()
    await choose(ALL)
  }
  expect(await hit()).toBe(true)
  await flyTo(mapId)
  host.pass(10 * MS.second)
  // Leaving again does not help.
  for (const _ of [1, 2]) await flyTo(places.geeseSlope)
  expect(await hit()).toBe(false)
  host.pass(5 * MS.second)
  expect(await hit()).toBe(true)
})

async function namesOfBuffs() {
  await visitor.settled()
  let ids: number[] = []
  for (let left = visitor.count(BuffsAnswer); left > 0; left--) {
    ids = (await visitor.next(BuffsAnswer)).buffs.map(({ id }) => id)
  }
  return ids.map((id) => host.realm.templates.buffTemplateList.getBuffById(id)?.name)
}

it('killing a peaceful player gives a bad reputation for an hour, and an enemy', async () => {
  await choose(ALL)
  expect(await visitor.latest(PkModeAnswer)).toMatchObject({ mode: ALL })
  other.lose(other.maxHp - 1, sceneRole)
  await hit()
  expect(other.isDead).toBe(true)
  expect(await victim.next(PkValueAnswer)).toMatchObject({ roleId: sceneRole.id, pkValue: 1 })
  expect(await visitor.next(KillStreakAnswer)).toMatchObject({ kills: 1 })
  expect(await namesOfBuffs()).toContain('红名')
  const lists = [await victim.next(FriendListAnswer), await victim.next(FriendListAnswer)]
  expect(lists.map(({ lists: [, , enemies] }) => enemies?.map(({ roleId }) => roleId))).toEqual([[], [sceneRole.id]])
  host.pass(MS.hour)
  expect((await victim.next(PkValueAnswer)).pkValue).toBe(0)
  expect(await namesOfBuffs()).not.toContain('红名')
})

it('after five deaths near a world boss, a role revives more slowly', async () => {
  await meetOn(places.bossDen)
  const rises = async (seconds: number) => {
    sceneRole.lose(sceneRole.maxHp, other)
    host.pass(seconds * MS.second)
    visitor.send(ReliveRequest, { kind: RELIVETYPE.back })
    await visitor.settled()
    return !sceneRole.isDead
  }
  const risen: boolean[] = []
  for (let i = 0; i < 6; i++) risen.push(await rises(15))
  expect(risen).toEqual([...Array(5).fill(true), false])
  expect(await namesOfBuffs()).toContain('复活疲劳')
  expect(await rises(60)).toBe(true)
})
