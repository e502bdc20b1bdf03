import { beforeEach, expect, it } from 'vitest'
import { BAGTYPE } from '../../src/data/bag/BagType'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { ArenaEnterRequest, ArenaJoinRequest } from '../../src/net/arena/arenaMessages'
import { ItemUseRequest } from '../../src/net/bag/bagMessages'
import { SystemMessageAnswer } from '../../src/net/chat/chatMessages'
import { bagOf } from '../bag/bagOf'
import { visitOf } from '../copy/Visit'
import { sceneRoleOf } from '../scene/SceneRole'
import { give } from '../testing/gifts'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'

/** Restores a tenth of the life. */
const PEACH = 220_205

let host: TestRealm
let visitor: Visitor
beforeEach(async () => {
  host = await TestRealm.open({ isGrown: true })
  visitor = await host.enter()
  await visitor.arrive()
  give(host.newestRole, PEACH, 20)
})

/** Eats as many peaches as possible with little life left, and returns how many were eaten. */
async function eat() {
  const role = host.newestRole
  const sceneRole = sceneRoleOf(role)
  const held = bagOf(role).count(PEACH)
  const [item] = bagOf(role)
    .in(BAGTYPE.main)
    .filter(({ templateId }) => templateId === PEACH)
  sceneRole.heal()
  sceneRole.lose(sceneRole.maxHp * 0.95, sceneRole)
  visitor.send(ItemUseRequest, { itemId: item?.id ?? 0, bagType: BAGTYPE.main, count: held })
  await visitor.settled()
  return held - bagOf(role).count(PEACH)
}

it('a player who has eaten a lot has to wait before the next healing item', async () => {
  expect(await eat()).toBe(10)
  const { hp, maxHp } = sceneRoleOf(host.newestRole)
  expect(hp).toBe(maxHp)
  host.pass(49_000)
  expect(await eat()).toBe(0)
  expect((await visitor.latest(SystemMessageAnswer)).text).toBe('药力未散，1秒后再服')
  host.pass(1000)
  expect(await eat()).toBe(10)
})

it('healing items do not work in battles between players', async () => {
  visitor.send(ArenaJoinRequest, { promotion: 0, rank: 1, unused: 0 })
  visitor.send(ArenaEnterRequest, {})
  await visitor.arrive()
  expect(visitOf(host.newestRole)?.copy.id).toBe(COPYTYPE.MAN_ARENA)
  expect(await eat()).toBe(0)
})
