import { beforeEach, expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { CopyComplatePanel } from '../../src/modules/copy/results/CopyComplatePanel'
import { CopyFailedPanel } from '../../src/modules/copy/results/CopyFailedPanel'
import type { TestClient } from '../../test/client'
import { seededChance } from '../HostileLink'
import type { Role } from '../Role'
import { give } from '../testing/gifts'
import { winDungeon } from '../testing/slay'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'
import { copyCountOf } from './counts'
import { visitOf } from './Visit'

const { COPY_SHILIAN, COPY_WYMS } = COPYTYPE
const { copyShiLian, copyJueXue, copyMultiGroup } = PANELTABTYPE
const TICKET = 240_202

let host: TestRealm
let lin: WholeClient
let mu: WholeClient
let roles: Role[]
beforeEach(async () => {
  host = await TestRealm.open({ isGrown: true, random: seededChance(1) })
  lin = await WholeClient.inGame(host, '林小雨', 3)
  mu = await WholeClient.inGame(host, '慕容白')
  roles = [...host.realm.roles.values()].filter(({ player }) => player)
  for (const role of roles) give(role, TICKET, 5)
  for (const client of [lin, mu]) await client.until(() => gameData.bagInfo.getItemCountByTempId(TICKET) >= 5)
})

const both = async (isTrue: (client: TestClient) => unknown) => {
  for (const client of [lin, mu]) await client.until(isTrue)
}
/** Wins all floors. */
function win(role: Role) {
  while (visitOf(role)) {
    winDungeon(host, role)
    host.pass(6000)
  }
}

it.each([
  [COPY_SHILIAN, copyShiLian, 121],
  [COPY_WYMS, copyJueXue, 38],
])('two players are matched for dungeon %i; after one has given up, the other helps', async (copyId, tab, level) => {
  const [leader, member] = roles as [Role, Role]
  const enter = async () => {
    lin.tapText('进入副本')
    await mu.until((client) => client.named('agreeBtn'))
    mu.tick(60)
    mu.tapNamed('agreeBtn')
    host.pass(2000)
    await both(() => gameData.copyInfo.copyId === copyId)
  }
  const entries = () => roles.map((role) => copyCountOf(role, copyId).enterCount)

  for (const client of [lin, mu]) {
    client.open(MODULETYPE.copy, tab, copyMultiGroup)
    client.tick(60)
    client.tapText('自动匹配')
    await client.until(() => gameData.teamInfo.isMating)
  }
  host.pass(5000)
  await both(() => gameData.teamInfo.teamMembers.length > 1)
  // Neighbours below this level cannot join.
  expect(lin.act(() => gameData.teamInfo.lowLevel)).toBe(level)
  await enter()
  lin.act(() => app.copyTester.exitCopy())
  await lin.until(({ nodes }) => nodes.some((node) => node instanceof CopyFailedPanel))
  win(member)
  await mu.untilSees('通关时间：')
  expect(entries()).toEqual([1, 1])

  copyCountOf(member, copyId).enterCount = 2
  const points = member.money.xyValue
  await both((client) => {
    for (const panel of client.nodes) {
      if (panel instanceof CopyFailedPanel || panel instanceof CopyComplatePanel) panel.dispose()
    }
    client.open(MODULETYPE.copy, tab, copyMultiGroup)
    client.tick(60)
    client.tapText('组 队')
    client.tick(5)
    return client.sees('进入副本').length
  })
  await enter()
  win(leader)
  await both((client) => client.sees('通关时间：').length)
  expect([entries(), member.money.xyValue - points]).toEqual([[2, 2], 10])
})
