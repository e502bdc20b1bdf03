import { beforeEach, expect, it } from 'vitest'
import { SECONDS } from '../../src/core/utils/times'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { CopyExitRequest, CopySettleRequest } from '../../src/net/copy/copyMessages'
import {
  PavilionAwardRequest,
  PavilionLayerRequest,
  PavilionMastersAnswer,
  PavilionMastersRequest,
  PavilionRankingAnswer,
  PavilionRankingRequest,
  PavilionSelfAnswer,
  PavilionSwordsAnswer,
  WarCompleteAnswer,
} from '../../src/net/war/warMessages'
import { visitOf } from '../copy/Visit'
import { Contender } from '../testing/Contender'
import { slay } from '../testing/slay'
import { pavilionOf, rankLayer } from './pavilionOf'

const { WARJIANGE_ID } = COPYTYPE

let player: Contender
beforeEach(async () => {
  player = await Contender.open()
})

it('everyone on a layer sees the sword counts', async () => {
  await player.enter(WARJIANGE_ID)
  await player.visitor.arrive()
  const rival = await Contender.join(player.host, '沈青梧')
  await rival.enter(WARJIANGE_ID)
  await rival.visitor.arrive()
  slay(rival.role, [player.one])
  let seen: ReadonlyMap<number, number> = new Map()
  while (!seen.get(rival.role.roleId)) seen = (await player.visitor.next(PavilionSwordsAnswer)).swords
  expect([seen.get(rival.role.roleId), seen.get(player.role.roleId)]).toEqual([1, 0])
})

it('the player with the most swords on a layer gets its reward when the pavilion closes', async () => {
  player.host.passTo(13.9 * SECONDS.hour)
  await player.enter(WARJIANGE_ID)
  Object.assign(pavilionOf(player.role), { layer: 5, swords: 99 })
  await player.pass(0.1 * SECONDS.hour)
  expect(visitOf(player.role)).toBeUndefined()
  expect(player.lettersAbout('藏剑阁')).toMatchObject([
    { content: '少侠是第五层霸主，请收下奖励。', items: [{}, {}, { templateId: 110_051 }] },
  ])
  // The client shows the ranking after the end.
  player.visitor.send(PavilionRankingRequest, { layer: 5 })
  expect((await player.visitor.next(PavilionRankingAnswer)).self).toMatchObject({ rank: 1, swords: 99 })
})

it('boxes that players have not opened arrive by mail when the pavilion closes', async () => {
  player.host.passTo(13.9 * SECONDS.hour)
  await player.enter(WARJIANGE_ID)
  Object.assign(pavilionOf(player.role), { bravery: 250, claimed: [100] })
  await player.pass(0.1 * SECONDS.hour)
  expect(player.lettersAbout('藏剑阁')).toHaveLength(1)
  expect(pavilionOf(player.role).claimed).toEqual([100, 200])
})

it('bravery opens layers and rewards', async () => {
  const { host, visitor, role } = player
  visitor.send(PavilionMastersRequest, {})
  expect((await visitor.next(PavilionMastersAnswer)).masters.length).toBeGreaterThan(0)
  await player.enter(WARJIANGE_ID)
  expect(await visitor.next(PavilionSelfAnswer)).toEqual({ bravery: 0, swords: 0 })
  visitor.send(PavilionAwardRequest, { bravery: 100 })
  await visitor.arrive()
  while (pavilionOf(role).bravery < 100) {
    slay(role, player.enemies)
    await player.pass(1)
  }
  visitor.send(PavilionAwardRequest, { bravery: 100 })
  await visitor.settled()
  expect(pavilionOf(role)).toMatchObject({ claimed: [100] })

  visitor.send(PavilionLayerRequest, { layer: 5 })
  visitor.send(PavilionLayerRequest, { layer: 1 })
  await visitor.settled()
  expect(pavilionOf(role)).toMatchObject({ layer: 1, swords: 0 })
  const [overlord] = rankLayer(host.realm, 1)
  expect([...player.one.scene.roles].map((sceneRole) => sceneRole.role)).toContain(overlord)

  visitor.send(CopySettleRequest, {})
  expect((await visitor.next(WarCompleteAnswer)).result).toMatchObject({ warId: WARJIANGE_ID, value1: 1 })
  // A modified client could go on fighting before it leaves.
  pavilionOf(role).swords = 99
  visitor.send(CopyExitRequest, {})
  await visitor.settled()
  expect(pavilionOf(role)).toMatchObject({ layer: 0, swords: 0 })
})

it('a late player finds somebody to fight, although the others have climbed higher with all neighbours', async () => {
  for (const layer of [5, 4, 3]) {
    const climber = await Contender.join(player.host, `登楼者${layer}`)
    await climber.enter(WARJIANGE_ID)
    pavilionOf(climber.role).bravery = 1000
    climber.visitor.send(PavilionLayerRequest, { layer })
    await climber.visitor.arrive()
  }
  await player.enter(WARJIANGE_ID)
  await player.visitor.arrive()
  await player.pass(5)
  expect(player.enemies).not.toEqual([])
})

it('a player who stays away too long loses the layer at once, and sees its ranking after the return', async () => {
  await player.enter(WARJIANGE_ID)
  Object.assign(pavilionOf(player.role), { layer: 1, swords: 99 })
  await player.loseConnection()
  player.host.passSeconds(301)
  expect(pavilionOf(player.role)).toMatchObject({ layer: 0, swords: 0 })
  await player.comeBack()
  await player.visitor.arrive()
  expect((await player.visitor.next(WarCompleteAnswer)).result).toMatchObject({ value1: 1 })
})
