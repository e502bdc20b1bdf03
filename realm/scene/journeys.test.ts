import { beforeEach, expect, it } from 'vitest'
import { places } from '../../content/tables/places'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { FlyShoesRequest } from '../../src/net/bag/bagMessages'
import { MapReturnRequest } from '../../src/net/copy/copyMessages'
import { EnterOfflineRequest } from '../../src/net/daily/dailyMessages'
import { EnterMapAnswer, FlyToMapRequest, FlyToPointRequest } from '../../src/net/scene/mapMessages'
import {
  JumpPointAnswer,
  JumpPointRequest,
  PositionSyncAnswer,
  RideAnswer,
  RideRequest,
  RushRequest,
} from '../../src/net/scene/walkMessages'
import { bagOf } from '../bag/bagOf'
import type { Role } from '../Role'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'
import { placeOf } from './placeOf'
import { sceneRoleOf } from './SceneRole'
import { travel } from './travel'

const SHOE = 186003

let host: TestRealm
let visitor: Visitor
let role: Role
beforeEach(async () => {
  host = await TestRealm.open()
  visitor = await host.enter()
  role = host.newestRole
  role.level = 20
  await visitor.arrive()
})

const mapAfter = async (ask: () => void) => {
  ask()
  await visitor.settled()
  if (!sceneRoleOf(role).isThere) await visitor.arrive()
  return placeOf(role).mapId
}

it('roles fly to open maps that they may enter, for an item or for free', async () => {
  const shoes = () => bagOf(role).count(SHOE)
  const before = shoes()
  const fly = (mapId: number) => mapAfter(() => visitor.send(FlyToMapRequest, { mapId }))
  expect(await fly(places.creek)).toBe(places.creek)
  for (const closed of [places.tower, places.bossHome, 12345]) expect(await fly(closed)).toBe(places.creek)
  expect(await mapAfter(() => visitor.send(FlyToPointRequest, { mapId: places.stronghold, x: 32767, y: -5 }))).toBe(
    places.stronghold,
  )
  expect(sceneRoleOf(role).scene.ground.canStand(placeOf(role))).toBe(true)
  expect(shoes()).toBe(before)
  const use = (mapId: number) => mapAfter(() => visitor.send(FlyShoesRequest, { mapId, x: 900, y: 900 }))
  expect(await use(places.town)).toBe(places.town)
  expect(shoes()).toBe(before - 1)
  role.vipLevel = 1
  expect(await use(places.bamboo)).toBe(places.bamboo)
  expect(shoes()).toBe(before - 1)
  const train = () => mapAfter(() => visitor.send(EnterOfflineRequest, {}))
  role.level = 125
  expect(await train()).toBe(places.swordTomb)
  // The leader of its monsters is too strong at this level.
  role.level = 124
  expect(await train()).toBe(places.coldPool)
  const sceneRole = sceneRoleOf(role)
  sceneRole.lose(sceneRole.maxHp, sceneRole)
  for (const way of [fly, use]) expect(await way(places.town)).toBe(places.coldPool)
})

it("VIP players pay to enter the home bosses' map, and return to where they were", async () => {
  role.level = 60
  const money = () => role.money.yb + role.money.bindYb
  const before = money()
  const fly = () => mapAfter(() => visitor.send(FlyToMapRequest, { mapId: places.bossHome }))
  expect(await fly()).toBe(places.bamboo)
  role.vipLevel = 1
  expect(await fly()).toBe(places.bossHome)
  expect(money()).toBe(before - 10)
  const flyTo = (x: number) => mapAfter(() => visitor.send(FlyToPointRequest, { mapId: places.bossHome, x, y: 900 }))
  expect(await flyTo(900)).toBe(places.bossHome)
  expect(money()).toBe(before - 10)
  expect(await mapAfter(() => visitor.send(MapReturnRequest, {}))).toBe(places.bamboo)
  expect(await flyTo(900)).toBe(places.bossHome)
  expect(money()).toBe(before - 20)
})

it('a role with a mount can ride, and others see its speed', async () => {
  visitor.send(RideRequest, { isRiding: true })
  await visitor.settled()
  expect(sceneRoleOf(role).speed).toBe(5)
  role.styles.set(COMMONSTATICTYPE.style_Horse, 1)
  visitor.send(RideRequest, { isRiding: true })
  expect(await visitor.next(RideAnswer)).toMatchObject({ roleId: role.roleId, isRiding: true, speed: 7.5 })
})

it('roles jump over streams from the bank, and cannot rush into a wall', async () => {
  const jump = host.realm.templates.jumpPointTemplateList.recordsInOrder.find(({ mapId }) => mapId === places.bamboo)
  if (!jump) throw new Error('There is no stream')
  visitor.send(JumpPointRequest, { jumpPointId: jump.id, jumpKind: 1 })
  await visitor.next(PositionSyncAnswer)
  travel(role, sceneRoleOf(role).scene, jump.startPos)
  await visitor.next(EnterMapAnswer)
  await visitor.arrive()
  visitor.send(JumpPointRequest, { jumpPointId: jump.id, jumpKind: 1 })
  await visitor.next(JumpPointAnswer)
  expect(placeOf(role)).toMatchObject({ ...jump.endPos })

  visitor.send(RushRequest, { x: 20, y: 20 })
  await visitor.next(PositionSyncAnswer)
  const { x, y } = jump.startPos
  visitor.send(RushRequest, { x, y })
  await visitor.settled()
  expect(placeOf(role)).toMatchObject({ x, y })
})
