import { beforeEach, expect, it } from 'vitest'
import { BottomHintAnswer } from '../../src/net/scene/fightMessages'
import {
  CollectCompleteRequest,
  CollectRequest,
  CollectStatesAnswer,
  CollectsAnswer,
  DropOwnerAnswer,
  DropsEnterAnswer,
  DropsLeaveAnswer,
  PickUpRequest,
} from '../../src/net/scene/thingMessages'
import { MovePositionRequest } from '../../src/net/scene/walkMessages'
import { bagOf } from '../bag/bagOf'
import { boxOf } from '../mail/sendMail'
import type { Role } from '../Role'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'
import { drop, takeAll } from './drops'
import { placeOf } from './placeOf'
import { type SceneRole, sceneRoleOf } from './SceneRole'
import { travel } from './travel'

const HERB = 800001
const SHOE = 186003
const STONE = 210001

let host: TestRealm
let finder: Visitor
let other: Visitor
let role: Role
let sceneRole: SceneRole
beforeEach(async () => {
  host = await TestRealm.open({ random: () => 0.5 })
  finder = await host.enter()
  role = host.newestRole
  sceneRole = sceneRoleOf(role)
  other = await host.enter('two', '铁手')
  await finder.arrive()
  await other.arrive()
})

const shoes = () => bagOf(role).count(SHOE)

it('a drop belongs first to its finder, then to everyone, and finally disappears', async () => {
  const fall = async () => {
    drop(sceneRole, sceneRole, [{ templateId: SHOE, count: 2 }])
    const { drops } = await other.next(DropsEnterAnswer)
    return drops[0]?.dropId ?? 0
  }
  const before = shoes()
  const [first, second] = [await fall(), await fall()]
  for (const id of [12345, second]) other.send(PickUpRequest, { dropId: id })
  await other.settled()
  finder.send(PickUpRequest, { dropId: first })
  finder.send(PickUpRequest, { dropId: first })
  await finder.settled()
  expect(shoes()).toBe(before + 2)
  expect(await other.next(DropsLeaveAnswer)).toMatchObject({ dropIds: [first] })

  host.pass(10_000)
  expect(await other.next(DropOwnerAnswer)).toMatchObject({ dropId: second, ownerId: 0 })
  host.pass(110_000)
  expect(await other.next(DropsLeaveAnswer)).toMatchObject({ dropIds: [second] })
})

it('a role that walks over a drop picks it up, if allowed', async () => {
  const before = shoes()
  const { x, y } = sceneRole
  drop(sceneRole, { x: x + 30, y }, [{ templateId: SHOE, count: 1 }])
  drop(sceneRole, { x: x + 300, y }, [{ templateId: SHOE, count: 1 }])
  host.pass(1000)
  const step = (visitor: Visitor, to: number) => {
    visitor.send(MovePositionRequest, { x: to, y, step: 0 })
    return visitor.settled()
  }
  await step(other, x)
  expect([...sceneRole.scene.drops]).toHaveLength(2)
  await step(finder, x + 5)
  expect([shoes(), [...sceneRole.scene.drops].length]).toEqual([before + 1, 1])
  // Teammates may take it at once.
  role.teamId = host.newestRole.teamId = 7
  drop(sceneRole, { x, y }, [{ templateId: SHOE, count: 1 }])
  await step(other, x)
  expect([...sceneRole.scene.drops]).toHaveLength(1)
})

it('a player with a full bag reads why drops stay, and gets those at the end of a dungeon by mail', async () => {
  role.warehouseCapacity = 0
  drop(sceneRole, sceneRole, [{ templateId: STONE, count: 1 }])
  for (const pause of [0, 1000, 60_000]) {
    host.pass(pause)
    finder.send(MovePositionRequest, { ...placeOf(role), step: 0 })
    await finder.settled()
  }
  expect(finder.count(BottomHintAnswer)).toBe(2)
  if (role.player) takeAll(role.player, sceneRole)
  expect([...sceneRole.scene.drops]).toEqual([])
  expect([...boxOf(role).values()].at(-1)).toMatchObject({ items: [{ templateId: STONE, count: 1 }] })
})

it('a role that gathers long enough gets the herb; others see it disappear and grow again', async () => {
  const herb = [...sceneRole.scene.collects].find(({ template }) => template.id === HERB)
  if (!herb) throw new Error('There are no herbs')
  const { collectId } = herb
  for (const traveller of [role, host.newestRole]) travel(traveller, sceneRole.scene, herb)
  await finder.arrive()
  await other.arrive()
  const gather = async (pause: number, steps = 0) => {
    sceneRole.standAt(herb)
    finder.send(CollectRequest, { collectId, templateId: HERB })
    await finder.settled()
    host.pass(pause)
    sceneRole.standAt({ x: herb.x + steps, y: herb.y })
    finder.send(CollectCompleteRequest, {})
    await finder.settled()
    return sceneRole.scene.collects.has(herb)
  }
  expect(await gather(1000)).toBe(true)
  expect((await other.next(CollectStatesAnswer)).roles).toMatchObject([{ roleId: role.roleId, collectId }])
  expect(await gather(2000, 300)).toBe(true)
  expect(await gather(2000)).toBe(false)
  const grown = () => [...sceneRole.scene.collects].filter(({ template }) => template.id === HERB).length
  expect(grown()).toBe(4)
  host.pass(8000)
  expect(grown()).toBe(5)
  expect((await other.next(CollectsAnswer)).collects.length).toBeGreaterThan(0)
})
