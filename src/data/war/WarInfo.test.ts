import { beforeEach, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { dataOf } from '../../../test/events'
import { app, gameData } from '../../core/app'
import { CopyExitAnswer } from '../../net/copy/copyMessages'
import {
  LeagueFinalAnswer,
  LeagueRankingAnswer,
  PairAnswer,
  PairAwardsAnswer,
  PairHoldingAnswer,
  PairInvitationAnswer,
  PavilionMastersAnswer,
  PavilionRankingAnswer,
  PavilionSelfAnswer,
  PavilionSwordsAnswer,
  SportsLeadersAnswer,
  SportsRankingAnswer,
  SportsScoresAnswer,
  WarCompleteAnswer,
} from '../../net/war/warMessages'
import { CopyMissionTemplateInfo } from '../tables/CopyMissionTemplateInfo'
import { CopyTemplateInfo } from '../tables/CopyTemplateInfo'
import { ItemTemplateInfo } from '../tables/ItemTemplateInfo'
import { fillList, row } from '../tables/templateFile'
import { CATEGORYTYPE } from '../types/CategoryType'
import { COPYTYPE } from '../types/CopyType'
import { EVENTTYPE } from '../types/EventType'
import { WarComplateInfo } from './WarComplateInfo'

const { WARJIANGE_ID, WAR2v2_ID } = COPYTYPE
let client: TestClient
beforeEach(async () => {
  client = await TestClient.inGame({ roleId: 7, roleName: '云中鹤', touXian: 3 })
})

it('bravery unlocks the layers of the sword pavilion', () => {
  const { warJianGeInfo } = gameData.warInfo
  const layer = (bravery?: number) =>
    row(CopyMissionTemplateInfo, { conditionLst: bravery === undefined ? [] : [[100, bravery]] })
  const missions = [layer(), layer(0), layer(50), layer(100)]
  fillList(gameData.templates.copyTemplateList, [row(CopyTemplateInfo, { id: WARJIANGE_ID, missions })])
  client.receive(PavilionSelfAnswer, { bravery: 50, swords: 2 })
  expect(warJianGeInfo.maxCanEnterNum).toBe(3)

  for (const roleId of [1, 2]) client.receive(PavilionSwordsAnswer, { swords: new Map([[roleId, 5]]) })
  expect(warJianGeInfo.shengJianDic.size).toBe(2)
  const rank = { rank: 9, swords: 2, bravery: 50 }
  client.receive(PavilionRankingAnswer, { unused: 0, rows: [], self: rank })
  expect(warJianGeInfo.selfRankInfo).toMatchObject({ ...rank, roleId: 7, name: '云中鹤', touXian: 3 })
  const master = { roleId: 1, serverId: 1, layer: 5, touXian: 1, level: 9, fightValue: 10, baZhuRoleName: '叶惊鸿' }
  client.receive(PavilionMastersAnswer, { masters: [{ ...master, career: 3, style: new Map([[1, 110801]]) }] })
  const shown = warJianGeInfo.baZhuByLayer.get(5)
  expect([shown?.roleInfo.career, shown?.roleInfo.figureStyle.getStyleValue(1)]).toEqual([3, 110801])
})

it('keeps one invitation per player, sorted by battle power, and resets the counts every day', () => {
  const { warInfo } = gameData
  const { war2v2Info } = warInfo
  const invite = (userID: number, fightValue: number) =>
    client.receive(PairInvitationAnswer, { invitation: { userID, name: '', lv: 1, clubName: '', fightValue } })
  invite(1, 10)
  invite(2, 20)
  invite(1, 30)
  expect(war2v2Info.agreeInfoLst.map(({ userID, fightValue }) => [userID, fightValue])).toEqual([
    [1, 30],
    [2, 20],
  ])
  const mate = { isLeader: true, roleId: 5, serverId: 1, name: '阿丘', career: 1 }
  client.receive(PairAnswer, { mate })
  expect(war2v2Info).toMatchObject({ mateIsLeader: true, mateID: 5, mateName: '阿丘', mateCareer: 1 })
  client.receive(PairAnswer, { mate: undefined })
  expect(war2v2Info).toMatchObject({ mateIsLeader: false, mateID: 0, mateName: '', mateCareer: -1 })
  client.receive(PairAwardsAnswer, { battles: 3, claimed: [1, 3] })
  gameData.clearDataWhenCrossDays()
  expect(war2v2Info).toMatchObject({ todayJoinNum: 0, hasGetRewardLst: [] })
})

it('an altar is held by one side or by nobody, and sides are numbered from 1', () => {
  const { war2v2Info } = gameData.warInfo
  const scores = new Map([
    [2, 40],
    [0, 99],
  ])
  client.receive(PairHoldingAnswer, { holding: { side: 2, holder: { roleId: 5, name: '阿丘', x: 1, y: 2 } }, scores })
  expect(war2v2Info).toMatchObject({ curOccupyID: 2, owerID: 5, owerName: '阿丘', owerPosX: 1, owerPosY: 2 })
  expect([war2v2Info.scoreLst[0], war2v2Info.scoreLst[1]]).toEqual([undefined, 40])
  client.receive(PairHoldingAnswer, { holding: { side: 0 }, scores: new Map([[1, 5]]) })
  expect(war2v2Info).toMatchObject({ curOccupyID: 0, owerID: 0, owerName: '', scoreLst: [5] })
})

it('the own guild keeps its rank until the player leaves a battle', () => {
  const { warClubLeagueInfo } = gameData.warInfo
  Object.assign(gameData.selfPlayerInfo ?? {}, { clubId: 2 })
  const ranking = (type: number, ids: number[]) =>
    client.receive(LeagueRankingAnswer, { type, clubs: ids.map((clubID) => ({ clubID, name: '', score: 0 })) })
  ranking(0, [1, 2])
  ranking(1, [1, 3])
  expect([warClubLeagueInfo.clubRank, warClubLeagueInfo.rankAllLst?.[1]]).toMatchObject([2, { clubID: 3, index: 2 }])
  client.receive(CopyExitAnswer, { copyId: 1 })
  expect([warClubLeagueInfo.clubRank, warClubLeagueInfo.rankAllLst]).toEqual([-1, undefined])

  const finals = dataOf(app.eventBus, EVENTTYPE.war_club_league_final)
  const ownClub = { clubName: '青云阁', score: 5, index: 4 }
  const gained = { wins: 1, winStreak: 1, kills: 3, exp: 2 ** 40, bangGong: 6 }
  client.receive(LeagueFinalAnswer, { clubs: [{ clubName: '铁衣帮', score: 9 }], ownClub, ...gained })
  expect(finals).toMatchObject([{ ownClub, clubs: [{ clubName: '铁衣帮' }], exp: 2 ** 40 }])
})

it('leaving a battle clears only the data of that battle', () => {
  const { warSportsInfo } = gameData.warInfo
  client.receive(SportsLeadersAnswer, { leaders: [{ rank: 1, career: 1, name: '叶惊鸿' }] })
  client.receive(SportsScoresAnswer, { rows: [{ rank: 1, name: '', score: 5 }], selfRank: 4, selfScore: 6 })
  expect(warSportsInfo).toMatchObject({ selfRankFollow: 4, selfScoreFollow: 6 })
  client.receive(CopyExitAnswer, { copyId: 1 })
  expect(warSportsInfo).toMatchObject({ selfRankFollow: 99, selfScoreFollow: 0, scoreItemList: [] })
  expect(warSportsInfo.topRankMap.get(1)?.name).toBe('叶惊鸿')
})

it('clears partner, ranks and chests for the next role', () => {
  const { war2v2Info, warSportsInfo } = gameData.warInfo
  client.receive(PairAnswer, { mate: { isLeader: true, roleId: 5, serverId: 1, name: '阿丘', career: 1 } })
  client.receive(PairAwardsAnswer, { battles: 3, claimed: [1, 3] })
  client.receive(SportsRankingAnswer, { rows: [], selfRank: 4, selfScore: 6 })
  gameData.resetData()
  expect(war2v2Info).toMatchObject({ mateID: 0, todayJoinNum: 0, hasGetRewardLst: [] })
  expect(warSportsInfo).toMatchObject({ selfRank: 0, selfScore: 0 })
})

it('shows the result of a battle, or the ranking of the layer in the sword pavilion', () => {
  const [COIN, STONE] = [1, 2]
  fillList(gameData.templates.itemTemplateList, [
    row(ItemTemplateInfo, {
      templateId: COIN,
      category: CATEGORYTYPE.TONGBI,
      effectParams: [100, 0, 0, 0, 0, 0, 0, 0],
    }),
    row(ItemTemplateInfo, { templateId: STONE }),
  ])
  const results = dataOf(app.eventBus, EVENTTYPE.warCompelteInfo)
  const layers = dataOf(app.eventBus, EVENTTYPE.war_jiange_rank_panel_show)
  const items = [COIN, STONE, 404].map((templateId) => ({ templateId, count: 3, unused: undefined }))
  const values = { value2: 0, value3: 0, value4: 0, value5: 0, value6: 0, value7: 0, value8: 0, value9: 0 }
  const end = (warId: number, value1: number) =>
    client.receive(WarCompleteAnswer, {
      result: new WarComplateInfo({ warId, isWin: true, value1, ...values, otherName: '', text2: '', items }),
    })
  end(WARJIANGE_ID, 3)
  end(WARJIANGE_ID, 0)
  end(WAR2v2_ID, 1)
  expect([layers, results.length]).toEqual([[3], 1])
  expect([results[0]?.tongQian, results[0]?.itemList.map(({ template }) => template.templateId)]).toEqual([
    300,
    [STONE],
  ])
})
