import { beforeEach, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import {
  BossAngerAnswer,
  BossAttentAnswer,
  BossAttentRequest,
  BossOwnersAnswer,
  BossStatusAnswer,
  BossTireAnswer,
} from '../../net/boss/bossMessages'
import { CopyTemplateInfo } from '../tables/CopyTemplateInfo'
import { CostTemplateInfo } from '../tables/CostTemplateInfo'
import { fillList, row } from '../tables/templateFile'
import { COPYTYPE } from '../types/CopyType'

const [WOLF, APE] = [1, 2]
let client: TestClient
beforeEach(async () => {
  client = await TestClient.inGame()
})

it('updates only the bosses that a message names', () => {
  const { bossInfo } = gameData
  const kills = [{ roleId: 7, roleName: '云中鹤', time: 9 }]
  client.receive(BossStatusAnswer, { bosses: [{ bossId: WOLF, refreshTime: 100, kills }] })
  client.receive(BossStatusAnswer, { bosses: [{ bossId: APE, refreshTime: 200, kills: [] }] })
  expect([WOLF, APE, 3].map((id) => bossInfo.getBossRefreshDate(id))).toEqual([100, 200, 0])
  expect(bossInfo.killRecordDic.get(WOLF)).toEqual(kills)

  client.receive(BossOwnersAnswer, { bosses: [{ bossId: WOLF, leaderName: '叶惊鸿', memberIds: [8, 9] }] })
  client.receive(BossOwnersAnswer, { bosses: [{ bossId: APE, leaderName: '石敢当', memberIds: [] }] })
  expect([WOLF, APE].map((id) => bossInfo.getOwnerData(id))).toEqual([{ roleId: 8, leaderName: '叶惊鸿' }, undefined])
  expect([bossInfo.getIsBossOwner(9), bossInfo.getIsBossOwner(7)]).toEqual([true, false])
  client.receive(BossAngerAnswer, { value: 99, time: 0 })
  client.receive(BossAngerAnswer, { value: 100, time: 0 })
  expect([bossInfo.oldXwjdAngerValue, bossInfo.xwjdAngerValue]).toEqual([99, 100])
  bossInfo.clearSceneData()
  expect([bossInfo.getIsBossOwner(9), bossInfo.xwjdAngerValue]).toEqual([false, -1])
})

it('reports only kills that were made today', () => {
  const hints = [2, 2, 3, 0].map((count) => {
    client.receive(BossTireAnswer, { count })
    client.tick()
    return [client.texts.includes('成功击杀boss，今日boss疲劳值+1'), gameData.bossInfo.isTireFull()]
  })
  expect(hints.slice(0, 3)).toEqual([
    [false, false],
    [false, false],
    [true, true],
  ])
})

it('follows and unfollows bosses', () => {
  app.bossMessageSender.attentBoss(WOLF, false)
  expect(client.sent(BossAttentRequest)).toEqual([{ bossId: WOLF, isFollowed: false }])
  client.receive(BossAttentAnswer, { bossIds: [APE] })
  expect([WOLF, APE].map((id) => gameData.bossInfo.getBossIsAttented(id))).toEqual([false, true])
})

it('fights in the void realm get more expensive, and more of them can be bought', () => {
  const { templates, bossInfo, vipInfo } = gameData
  const copyId = COPYTYPE.COPY_XWJD
  fillList(templates.copyTemplateList, [row(CopyTemplateInfo, { id: copyId, freeCount: 3 })])
  const prices = [1, 2, 3, 4, 5].map((value, i) => row(CostTemplateInfo, { id: 58 + i, value, value2: 9 }))
  fillList(templates.costTemplateList, prices)
  const seen = [0, 3, 7].map((enterCount) => {
    Object.assign(vipInfo.getCopyInfo(copyId), { enterCount, currentVipBuyCount: 1 })
    return [bossInfo.getXWJDChallengeLeftCount(), bossInfo.getXWJDTicketCost()?.value]
  })
  expect(seen).toEqual([
    [4, 1],
    [1, 4],
    [0, 5],
  ])
})
