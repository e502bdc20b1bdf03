import { beforeEach, describe, expect, it } from 'vitest'
import { places } from '../../content/tables/places'
import { app } from '../../src/core/app'
import { getPointDistance } from '../../src/core/utils/points'
import { MS } from '../../src/core/utils/times'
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
import { WholeClient } from '../testing/WholeClient'
import { arrivalOn } from './arrivalOn'
import { placeOf } from './placeOf'
import { sceneRoleOf } from './SceneRole'
import { TimedWalk } from './TimedWalk'
import { travel } from './travel'

/** Pixels per second. */
const SPEED = 300
/** Milliseconds. */
const STEP = 50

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

describe('on a long way', () => {
  let walk: TimedWalk
  beforeEach(() => {
    const { ground } = sceneRoleOf(role).scene
    walk = new TimedWalk(ground.findPath(home, ground.nearest({ x: home.x - 900, y: home.y })) ?? [], 5, 0)
  })
  const announce = () => walker.send(MovePathRequest, { roleId: role.roleId, points: [...walk.points] })
  const reportAt = (time: number) => walker.send(MovePositionRequest, { ...walk.at(time), step: walk.passedAt(time) })

  it.each<[string, (time: number) => void]>([
    ['only pretends to walk', announce],
    ['does not announce its way', reportAt],
    [
      'has a slow connection',
      (time) => {
        if (!time) announce()
        // A second of its walk arrives at once.
        if (time % MS.second === 0) for (let late = MS.second; late >= 0; late -= STEP) reportAt(time - late)
      },
    ],
  ])('others see the real place of a role that %s, and it is not pulled back', async (_, move) => {
    const witness = await WholeClient.inGame(host, '清风客')
    for (let time = 0; time <= 3 * MS.second; time += STEP) {
      move(time)
      await walker.settled()
      await WholeClient.pass([witness])
    }
    await WholeClient.pass([witness])
    const seen = witness.act(() => app.sceneModule?.sceneInfo.roleList.getRole(role.roleId)?.scenePos)
    expect(getPointDistance(seen ?? home, placeOf(role))).toBeLessThan(SPEED / 2)
    expect(walker.count(PositionSyncAnswer)).toBe(0)
  })
})

it('others see no jump when a role mounts on its way', async () => {
  const sceneRole = sceneRoleOf(role)
  const { ground } = sceneRole.scene
  const points = ground.findPath(home, ground.nearest({ x: home.x + 600, y: home.y - 600 })) ?? []
  sceneRoleOf(host.newestRole).standAt(points.at(-1) ?? home)
  walker.send(MovePathRequest, { roleId: role.roleId, points })
  await walker.settled()
  sceneRole.ride(true)
  const walk = new TimedWalk(points, sceneRole.speed, 0)
  for (let time = 0; !walk.isOverAt(time); time += STEP) {
    await report(walk.at(time), walk.passedAt(time))
    host.pass(STEP)
  }
  await watcher.settled()
  expect([placeOf(role).x > home.x + 500, watcher.count(PositionSyncAnswer)]).toEqual([true, 0])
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
