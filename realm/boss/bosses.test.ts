import { afterEach, beforeEach, expect, it } from 'vitest'
import {
  BossDropsAnswer,
  BossDropsRequest,
  BossOwnersAnswer,
  BossOwnersRequest,
  BossStatusAnswer,
  BossTireAnswer,
} from '../../src/net/boss/bossMessages'
import type { Role } from '../Role'
import { placeOf } from '../team/placeOf'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'

const ROUND = 5000
let host: TestRealm
let visitor: Visitor
let role: Role
beforeEach(async () => {
  host = await TestRealm.open()
  visitor = await host.enter()
  role = host.newestRole
})
afterEach(() => host.close())

it('a boss falls to whoever is on its map, leaves something behind and comes again', async () => {
  const { bosses } = await visitor.next(BossStatusAnswer)
  await visitor.next(BossTireAnswer)
  const [boss] = host.realm.templates.bossTemplateList.getBossesByType(1)
  placeOf(role).mapId = boss?.mapID ?? 0
  visitor.send(BossOwnersRequest, {})
  const { bosses: owned } = await visitor.next(BossOwnersAnswer)
  expect(owned[0]).toMatchObject({ bossId: boss?.bossID, leaderName: '云中鹤', memberIds: [role.roleId] })

  const before = bosses.find(({ bossId }) => bossId === boss?.bossID)
  for (let round = 0; round < 4; round++) host.pass(ROUND)
  const {
    bosses: [fallen],
  } = await visitor.next(BossStatusAnswer)
  expect(fallen?.kills.map(({ roleName }) => roleName)).toEqual(['云中鹤'])
  expect(fallen?.refreshTime).toBeGreaterThan((before?.refreshTime ?? 0) + 60)
  expect((await visitor.next(BossTireAnswer)).count).toBe(1)
  visitor.send(BossDropsRequest, {})
  expect((await visitor.next(BossDropsAnswer)).drops.length).toBeGreaterThan(1)
})
