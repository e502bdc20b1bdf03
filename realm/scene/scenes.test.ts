import { beforeEach, expect, it } from 'vitest'
import { places } from '../../content/tables/places'
import { getPointDistance } from '../../src/core/utils/points'
import { EnterMapAnswer, EnterMapRequest } from '../../src/net/scene/mapMessages'
import { RolesEnterAnswer, RolesLeaveAnswer } from '../../src/net/scene/roleMessages'
import { makeRole } from '../login/newRole'
import type { Player } from '../Player'
import type { Role } from '../Role'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'
import { arrivalOn } from './arrivalOn'
import { reliveAtArrival } from './deaths'
import { openScene } from './openScene'
import { placeOf } from './placeOf'
import { sceneRoleOf } from './SceneRole'
import { travel } from './travel'

/** Pixels. An arriving role is moved aside if somebody stands there. */
const ASIDE = 260

let host: TestRealm
let visitor: Visitor
let role: Role
beforeEach(async () => {
  host = await TestRealm.open()
  visitor = await host.enter()
  role = host.newestRole
})

/** Enters through a gate, or where the server has placed the role. */
async function enterMap(visitor: Visitor, gateId = -1) {
  visitor.send(EnterMapRequest, { gateId })
  const place = await visitor.next(EnterMapAnswer)
  return { place, roles: await visitor.arrive() }
}
/** Waits until the other role appears. Neighbours may walk by meanwhile. */
async function see(visitor: Visitor, { roleId }: Role) {
  let ids: number[] = []
  while (!ids.includes(roleId)) ids = (await visitor.next(RolesEnterAnswer)).roles.map((role) => role.roleId)
}
/** Returns the gate between two maps. */
const gateTo = (from: number, to: number) => {
  const [gate] = host.realm.templates.gateTemplateList.find(from, to) ?? []
  return host.realm.templates.gateTemplateList.getGateById(gate ?? 0)
}
/** Places the role there. */
const stand = (role: Role, mapId: number, at = arrivalOn(mapId)) => travel(role, openScene(host.realm, mapId), at)

it('a new role wakes up in the forest', async () => {
  const { place, roles } = await enterMap(visitor)
  expect(place.mapId).toBe(places.bamboo)
  expect(roles).toMatchObject([{ roleId: role.roleId, role: { roleName: '云中鹤' } }])
  expect(getPointDistance(placeOf(role), place)).toBeLessThan(ASIDE)
})

it('players see who comes and goes near them, their own role first', async () => {
  await enterMap(visitor)
  const other = await host.enter('two', '铁手')
  const newcomer = host.newestRole
  expect((await enterMap(other)).roles).toMatchObject([{ roleId: newcomer.roleId }])
  await see(other, role)
  await see(visitor, newcomer)
  expect(getPointDistance(placeOf(role), placeOf(newcomer)), 'one hides the other').toBeGreaterThanOrEqual(60)

  other.close()
  expect(await visitor.next(RolesLeaveAnswer)).toMatchObject({ mapId: places.bamboo, roleIds: [newcomer.roleId] })
})

it('a role that walks out of sight disappears for the others', async () => {
  await enterMap(visitor)
  await enterMap(await host.enter('two', '铁手'))
  const walker = sceneRoleOf(host.newestRole)
  for (let i = 0; i < 30; i++) walker.scene.move(walker, { x: walker.x, y: walker.y - 100 })
  expect(await visitor.codes()).toContain(RolesLeaveAnswer.code)
})

it('roles that return to life do not hide each other', async () => {
  await enterMap(visitor)
  await enterMap(await host.enter('two', '铁手'))
  const roles = [role, host.newestRole]
  for (const each of roles) reliveAtArrival(sceneRoleOf(each))
  const [one, two] = roles.map((each) => placeOf(each))
  expect(one && two && getPointDistance(one, two)).toBeGreaterThanOrEqual(60)
})

it('a gate leads roles that stand at it and may enter; others stay where they are', async () => {
  const gate = gateTo(places.bamboo, places.town)
  const leave = async (level: number, from: number, to: number, isAtGate: boolean) => {
    role.level = level
    stand(role, from, isAtGate ? gateTo(from, to)?.pos : undefined)
    await visitor.next(EnterMapAnswer)
    const { place } = await enterMap(visitor, gateTo(from, to)?.id)
    expect([placeOf(role).mapId, getPointDistance(placeOf(role), place) < ASIDE]).toEqual([place.mapId, true])
    return place.mapId
  }
  expect(gate).toBeDefined()
  expect(await leave(1, places.bamboo, places.town, false)).toBe(places.bamboo)
  expect(await leave(1, places.bamboo, places.town, true)).toBe(places.town)
  expect(await leave(9, places.town, places.stronghold, true)).toBe(places.town)
  expect(await leave(10, places.town, places.stronghold, true)).toBe(places.stronghold)
  expect((await enterMap(visitor, 12345)).place.mapId).toBe(places.stronghold)
})

it('a newcomer sees everybody in a crowd, however long their paths are', async () => {
  const { scene } = sceneRoleOf(role)
  const ids = Array.from({ length: 100 }, (_, i) => {
    const looks = { nickName: `侠${i}`, career: 1, serverId: 1, deviceName: '', macAddress: '' }
    const sceneRole = sceneRoleOf(makeRole(host.realm, { account: `${i}`, serverId: 1 } as Player, looks))
    sceneRole.walk = { walkedIndex: 0, points: Array(200).fill(arrivalOn(places.bamboo)) }
    scene.roles.add(sceneRole)
    return sceneRole.id
  })
  await enterMap(visitor)
  await visitor.settled()
  const seen: number[] = []
  while (visitor.count(RolesEnterAnswer)) {
    seen.push(...(await visitor.next(RolesEnterAnswer)).roles.map(({ roleId }) => roleId))
  }
  expect(seen).toEqual(expect.arrayContaining(ids))
})
