import { beforeEach, expect, it } from 'vitest'
import { places } from '../../content/tables/places'
import { RolesEnterAnswer, type SceneRoleRecord } from '../../src/net/scene/roleMessages'
import {
  MovePathRequest,
  MovePositionRequest,
  PositionFixAnswer,
  PositionFixRequest,
  PositionSyncAnswer,
  RoleMoveAnswer,
} from '../../src/net/scene/walkMessages'
import type { Point } from '../../src/platform/engine/EngineNode'
import type { Role } from '../Role'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'
import { arrivalOn } from './arrivalOn'
import { placeOf } from './placeOf'
import { sceneRoleOf } from './SceneRole'
import { travel } from './travel'

/** Pixels per second. */
const SPEED = 300

let host: TestRealm
let walker: Visitor
let watcher: Visitor
let role: Role
const home = arrivalOn(places.bamboo)
beforeEach(async () => {
  host = await TestRealm.open()
  walker = await host.enter()
  role = host.newestRole
  watcher = await host.enter('two', '铁手')
  await walker.arrive()
  await watcher.arrive()
})

const at = ({ x, y }: Point) => ({ mapId: places.bamboo, x, y })
const report = async (place: Point, step = 0) => {
  walker.send(MovePositionRequest, { ...place, step })
  await walker.settled()
}

it('others see where a role walks, and the server knows how far it has come', async () => {
  const way = sceneRoleOf(role).scene.ground.findPath(home, { x: home.x + 300, y: home.y }) ?? []
  const [, next = home] = way
  walker.send(MovePathRequest, { roleId: role.roleId, points: way })
  expect(await watcher.next(RoleMoveAnswer)).toMatchObject({
    roleId: role.roleId,
    walk: { walkedIndex: 0, points: way },
  })
  await report(next)
  expect(placeOf(role)).toEqual(at(next))
})

/** Moves the walker to this place. */
async function arrive(place: Point) {
  travel(role, sceneRoleOf(role).scene, place)
  await walker.arrive()
}

it('a role that arrives from elsewhere stands still', async () => {
  walker.send(MovePathRequest, { roleId: role.roleId, points: [home, { x: home.x + 40, y: home.y }] })
  await watcher.next(RoleMoveAnswer)
  await arrive(home)
  // Neighbours may walk by first.
  let seen: SceneRoleRecord | undefined
  while (!seen) seen = (await watcher.next(RolesEnterAnswer)).roles.find(({ roleId }) => roleId === role.roleId)
  expect(seen.walk.points).toEqual([])
})

it.each([
  ['through a house', { x: 1260, y: 1460 }, { x: 1580, y: 1460 }],
  ['that is too fast', home, { x: home.x + 6 * SPEED, y: home.y - 200 }],
])('rejects a move %s', async (_, from, to) => {
  await arrive(from)
  // It may have been moved aside, because somebody stands there.
  const { x, y } = placeOf(role)
  walker.send(MovePositionRequest, { ...to, step: 0 })
  expect(await walker.next(PositionSyncAnswer)).toMatchObject({ roleId: role.roleId, x, y })
  expect(placeOf(role)).toEqual(at({ x, y }))
})

it('others do not see a path through walls', async () => {
  walker.send(MovePathRequest, { roleId: role.roleId, points: [home, { x: 380, y: 820 }] })
  await walker.next(PositionSyncAnswer)
  walker.send(MovePathRequest, { roleId: role.roleId, points: [home] })
  expect((await watcher.next(RoleMoveAnswer)).walk.points).toEqual([home])
})

it('a role inside a wall is moved out of it', async () => {
  await arrive({ x: 1400, y: 1500 })
  walker.send(PositionFixRequest, { x: 20, y: 20 })
  const { x, y } = await walker.next(PositionFixAnswer)
  expect(placeOf(role)).toEqual(at({ x, y }))
  expect(sceneRoleOf(role).scene.ground.canStand({ x, y })).toBe(true)
})
