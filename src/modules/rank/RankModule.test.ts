import { beforeEach, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { gameData } from '../../core/app'
import { RankItemInfo } from '../../data/rank/RankItemInfo'
import { RankType } from '../../data/rank/RankType'
import { row } from '../../data/tables/templateFile'
import { MODULETYPE } from '../../data/types/ModuleType'
import { RankListAnswer, RankListRequest } from '../../net/rank/rankMessages'
import { RankItem } from './RankItem'

const OWN = 7
const names = ['顾长风', '柳三更', '沈青梧']

let client: TestClient
beforeEach(async () => {
  client = await TestClient.inGame({ roleId: OWN, level: 300 })
  client.open(MODULETYPE.rank)
})

const answer = (type: number, valueInt: number, ownRank = 0) => {
  const rows = names.map((roleName, i) => row(RankItemInfo, { rank: i + 1, roleId: 5 + i, roleName, valueInt }))
  client.receive(RankListAnswer, { type, page: 1, ownRank, rows })
  client.tick(2)
}
const asked = () => client.sent(RankListRequest).map(({ type }) => type)

it('requests each ranking once while the window is open', () => {
  expect(client.sent(RankListRequest)).toMatchObject([{ type: RankType.zhanli, page: 1, count: 50 }])
  answer(RankType.zhanli, 123_456_789)
  expect(client.texts).toEqual(expect.arrayContaining([...names, '123456789', '50+']))
  client.tapText('等级')
  answer(RankType.dengji, 15_000, 51)
  expect(client.texts).toContain('1.5万')
  client.tapText('战力')
  expect(client.texts).toContain('123456789')
  client.tapNamed('closeBtn')
  expect(asked()).toEqual([RankType.zhanli, RankType.dengji])
  expect(gameData.rankInfo.rankItemMap.size).toBe(0)
})

it('shows no rows before the answer, neither those of another ranking nor the own one', () => {
  const rows = () => client.nodes.filter((node) => node instanceof RankItem).length
  answer(RankType.zhanli, 1)
  client.tapText('等级')
  client.tapText('坐骑')
  answer(RankType.dengji, 300)
  expect([rows(), client.texts.includes('暂无排名')]).toEqual([0, false])
  answer(RankType.zhuoqi, 25)
  expect(rows()).toBe(4)
})

it.each([
  [RankType.zhuoqi, 25, '2阶5星'],
  [RankType.wanxiangta, 0, '无通关记录'],
  [RankType.tuoji, 12_345, '1.23万/分'],
])('ranking %i shows %i as %s', (type, value, text) => {
  const { tabName = '' } = gameData.rankInfo.tabInfos.find((tab) => tab.type === type) ?? {}
  client.tapText(tabName)
  answer(type, value)
  expect(client.texts).toContain(text)
})

it('shows no stage for players without a mount', () => {
  client.tapText('坐骑')
  answer(RankType.zhuoqi, 0)
  expect(client.texts.filter((text) => text.endsWith('星'))).toEqual([])
})

it('opens the menu for other players, but not for oneself', () => {
  answer(RankType.zhanli, 1)
  client.tapText('沈青梧')
  expect(client.texts).not.toContain('查看信息')
  client.tapText('顾长风')
  expect(client.texts).toContain('查看信息')
})
