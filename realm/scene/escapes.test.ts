import { beforeEach, describe, expect, it } from 'vitest'
import { MS } from '../../src/core/utils/times'
import { EnterMapRequest } from '../../src/net/scene/mapMessages'
import { RolesLeaveAnswer } from '../../src/net/scene/roleMessages'
import { MovePathRequest, MovePositionRequest, RushRequest } from '../../src/net/scene/walkMessages'
import type { Point } from '../../src/platform/engine/EngineNode'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'
import { placeOf } from './placeOf'
import { type SceneRole, sceneRoleOf } from './SceneRole'
import { travel } from './travel'

let host: TestRealm
let player: Visitor
let sceneRole: SceneRole
beforeEach(async () => {
  host = await TestRealm.open()
  player = await host.enter()
  sceneRole = sceneRoleOf(host.newestRole)
  await player.arrive()
})

it.each([
  ['the map where the role stands', -1],
  ['a gate that does not exist', 999],
])('a player who requests %s arrives on the same map and does not vanish meanwhile', async (_, gateId) => {
  const witness = await host.enter('two', '铁手')
  await witness.arrive()
  player.send(EnterMapRequest, { gateId })
  await player.codes()
  expect(sceneRole.isThere).toBe(true)
  expect(await player.arrive()).toMatchObject([{ roleId: sceneRole.id }])
  await witness.settled()
  expect(witness.count(RolesLeaveAnswer)).toBe(0)
})

describe('beside a house', () => {
  const [here, wall, there] = [1260, 1500, 1580].map((x) => ({ x, y: 1460 })) as [Point, Point, Point]
  beforeEach(async () => {
    travel(sceneRole.role, sceneRole.scene, here)
    await player.arrive()
  })

  it('a path that begins inside the house does not lead through it', async () => {
    player.send(MovePathRequest, { roleId: sceneRole.id, points: [wall, there] })
    player.send(MovePositionRequest, { ...there, step: 0 })
    await player.settled()
    expect(placeOf(sceneRole.role)).toMatchObject(here)
  })

  it('a role can rush over it, but not over the next obstacle at once', async () => {
    const rush = async (to: Point) => {
      player.send(RushRequest, to)
      await player.settled()
      return placeOf(sceneRole.role).x
    }
    expect([await rush(there), await rush(here)]).toEqual([there.x, there.x])
    host.pass(15 * MS.second)
    expect(await rush(here)).toBe(here.x)
  })

  it('a role whose player leaves during a rush into it does not return to the map alone', async () => {
    player.send(RushRequest, wall)
    await player.settled()
    player.disconnect()
    await expect.poll(() => sceneRole.role.player).toBeUndefined()
    host.pass(MS.second)
    expect(sceneRole.isThere).toBe(false)
  })
})
