import { beforeEach, expect, it } from 'vitest'
import { MS } from '../../src/core/utils/times'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { SystemMessageAnswer } from '../../src/net/chat/chatMessages'
import { CopyExitRequest } from '../../src/net/copy/copyMessages'
import { CollectCompleteRequest, CollectRequest } from '../../src/net/scene/thingMessages'
import {
  PairAgreeRequest,
  PairAnswer,
  PairAwardRequest,
  PairAwardsAnswer,
  PairFightingMateAnswer,
  PairHoldingAnswer,
  PairInvitationAnswer,
  PairInviteRequest,
  PairMatchAnswer,
  PairMatchRequest,
  PairMatchResult,
  PairTimeAnswer,
  WarCompleteAnswer,
} from '../../src/net/war/warMessages'
import { neighboursOf } from '../neighbours/neighbours'
import type { Role } from '../Role'
import { Contender } from '../testing/Contender'
import { slay } from '../testing/slay'
import type { Visitor } from '../testing/Visitor'

let player: Contender
let visitor: Visitor
beforeEach(async () => {
  player = await Contender.open()
  visitor = player.visitor
})

it('two players can fight as a pair five times a day', async () => {
  const { role } = player
  const neighbour = neighboursOf(player.host.realm)[0]?.role as Role
  expect((await visitor.next(PairAnswer)).mate).toBeUndefined()
  await visitor.next(PairAwardsAnswer)
  visitor.send(PairInviteRequest, { roleId: neighbour.roleId })
  visitor.send(PairAwardRequest, { battles: 1 })
  await player.pass(2)
  expect((await visitor.next(PairAnswer)).mate).toMatchObject({ isLeader: false, name: neighbour.roleName })

  for (let battles = 1; battles <= 5; battles++) {
    visitor.send(PairMatchRequest, { type: 1 })
    await player.pass(3)
    expect((await visitor.next(PairMatchAnswer)).success).toBe(1)
    expect(await visitor.next(PairAwardsAnswer)).toEqual({ battles, claimed: [] })
    visitor.send(CopyExitRequest, {})
  }
  visitor.send(PairMatchRequest, { type: 1 })
  expect((await visitor.next(PairMatchAnswer)).success).toBe(0)
  const { xyValue } = role.money
  visitor.send(PairAwardRequest, { battles: 3 })
  expect(await visitor.next(PairAwardsAnswer)).toEqual({ battles: 5, claimed: [3] })
  expect(role.money.xyValue - xyValue).toBe(60)
})

it('a neighbour invites a player without a partner', async () => {
  await visitor.next(PairAnswer)
  player.host.pass(20 * MS.minute)
  const { userID: roleId, name } = (await visitor.next(PairInvitationAnswer)).invitation
  visitor.send(PairAgreeRequest, { roleId })
  expect((await visitor.next(PairAnswer)).mate).toMatchObject({ isLeader: true, name })
})

it('a player gets one invitation a minute, whoever sends it, and none below the level of the battle', async () => {
  const senders = [await Contender.join(player.host, '沈青梧'), await Contender.join(player.host, '顾长风')]
  const inviteAll = async () => {
    for (const sender of senders) sender.visitor.send(PairInviteRequest, { roleId: player.role.roleId })
    for (const sender of senders) await sender.visitor.settled()
    await visitor.settled()
    return visitor.count(PairInvitationAnswer)
  }
  expect(await inviteAll()).toBe(1)
  player.host.pass(MS.minute)
  expect(await inviteAll()).toBe(2)
  player.host.pass(MS.minute)
  player.role.level = 1
  expect(await inviteAll()).toBe(2)
})

it('a player who invites another one every minute does not keep others from doing so', async () => {
  const [rude, friend] = [await Contender.join(player.host, '拦路虎'), await Contender.join(player.host, '老朋友')]
  const names: string[] = []
  for (let minute = 0; minute < 4; minute++) {
    for (const sender of [rude, friend]) {
      sender.visitor.send(PairInviteRequest, { roleId: player.role.roleId })
      await sender.visitor.settled()
    }
    names.push((await visitor.next(PairInvitationAnswer)).invitation.name)
    player.host.pass(MS.minute)
  }
  expect(names).toEqual(['拦路虎', '老朋友', '拦路虎', '老朋友'])
})

async function holdAltar() {
  visitor.send(PairMatchRequest, { type: 1 })
  await player.pass(3)
  await visitor.arrive()
  await player.pass(4)
  const [altar] = player.one.scene.collects
  if (!altar) throw new Error('There is no altar')
  slay(player.role, player.enemies)
  player.one.standAt(altar)
  visitor.send(CollectRequest, { collectId: altar.collectId, templateId: altar.template.id })
  await player.pass(5)
  visitor.send(CollectCompleteRequest, {})
  await visitor.settled()
}

async function joinMate() {
  const mate = await Contender.join(player.host, '沈青梧')
  visitor.send(PairInviteRequest, { roleId: mate.role.roleId })
  await visitor.settled()
  mate.visitor.send(PairAgreeRequest, { roleId: player.role.roleId })
  await mate.visitor.settled()
  return mate
}

it('when a player leaves the battle, the partner reads it, and the player reads that the partner is still busy', async () => {
  const mate = await joinMate()
  visitor.send(PairMatchRequest, { type: 1 })
  await player.pass(3)
  visitor.send(CopyExitRequest, {})
  await visitor.settled()
  expect((await mate.visitor.latest(SystemMessageAnswer)).text).toBe(`${player.role.roleName}离开了战场`)
  expect((await mate.visitor.latest(PairFightingMateAnswer)).name).toBe('')
  visitor.send(PairMatchRequest, { type: 1 })
  expect((await visitor.latest(PairMatchAnswer)).success).toBe(PairMatchResult.stopped)
  expect((await visitor.latest(SystemMessageAnswer)).text).toContain('队友正忙')
})

it('a holder who loses the connection loses the altar', async () => {
  const mate = await joinMate()
  await holdAltar()
  await player.pass(1)
  const holder = async () => (await mate.visitor.latest(PairHoldingAnswer)).holding.holder?.name
  expect(await holder()).toBe(player.role.roleName)
  await player.loseConnection()
  player.host.passSeconds(1)
  expect(await holder()).not.toBe(player.role.roleName)
})

it('the pair that holds the altar longest wins', async () => {
  await holdAltar()
  for (let i = 0; i < 100; i++) {
    await player.pass(1)
    slay(player.role, player.enemies)
  }
  const { result } = await visitor.next(WarCompleteAnswer)
  expect(result).toMatchObject({ warId: COPYTYPE.WAR2v2_ID, isWin: true, value1: 100 })
  const { holding, scores } = await visitor.latest(PairHoldingAnswer)
  expect([holding.side, Math.max(...scores.values())], 'nobody scores after the end').toEqual([0, 100])
})

it('after the result, nobody can be attacked, and the dead rise', async () => {
  visitor.send(PairMatchRequest, { type: 1 })
  await player.pass(3)
  await visitor.arrive()
  const { left } = await visitor.latest(PairTimeAnswer)
  await player.pass(left - 1)
  const [enemy] = player.enemies
  if (enemy) slay(enemy.role, [player.one])
  expect(player.one.isDead).toBe(true)
  await player.pass(3)
  expect([player.one.isDead, player.enemies]).toEqual([false, []])
})
