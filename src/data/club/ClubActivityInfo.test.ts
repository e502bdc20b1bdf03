import { beforeEach, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { gameData } from '../../core/app'
import {
  ContestAwardsAnswer,
  ContestPointAnswer,
  ContestRankingAnswer,
  ContestSidesAnswer,
} from '../../net/club/clubActivityMessages'
import { fill } from '../tables/templateFile'
import { EVENTTYPE } from '../types/EventType'
import { CONTEST_AWARDS } from './ClubActivityInfo'

const OWN_CLUB = 7
const leader = { roleName: '叶惊鸿', styles: new Map([[1, 110801]]), touXian: 9 }
const guild = (clubId: number, rank: number, winTimes = 0) => ({ clubId, rank, winTimes, clubName: `${clubId}` })

let client: TestClient
beforeEach(async () => {
  client = await TestClient.inGame({ clubId: OWN_CLUB })
})

it('knows the own side of a battle', () => {
  const side = (clubId: number, score: number) => ({ clubId, score, userNum: 1, judianNum: 2 })
  client.receive(ContestSidesAnswer, { sides: [side(3, 100), side(OWN_CLUB, 200)] })
  const { clubActivityInfo } = gameData
  expect([clubActivityInfo.ourWarcraftInfo.score, clubActivityInfo.enemyWarcraftInfo.score]).toEqual([200, 100])
  const points: unknown[] = []
  clubActivityInfo.addEventListener(EVENTTYPE.club_warcraft_pointInfo, ({ data }) => points.push(data), points)
  client.receive(ContestPointAnswer, { pointId: 1, value: 537 })
  expect(points).toEqual([53.7])
})

it('allows new awards after each win', () => {
  const { clubActivityInfo } = gameData
  const receive = (...rows: ReturnType<typeof guild>[]) =>
    client.receive(ContestRankingAnswer, { ranking: { rows, leader: rows.length ? leader : undefined } })
  receive(guild(3, 2), guild(OWN_CLUB, 1, 2))
  expect(clubActivityInfo).toMatchObject({ winClubId: OWN_CLUB, winTimes: 2, winMonitorInfo: { roleName: '叶惊鸿' } })
  expect([clubActivityInfo.isSelfClubWin(), clubActivityInfo.totalRankList[0]?.clubId]).toEqual([true, OWN_CLUB])

  const allot = (...places: number[]) => client.receive(ContestAwardsAnswer, { places, shutDownTimes: 0 })
  allot(0, 1)
  receive(guild(OWN_CLUB, 1, 2))
  allot(0)
  expect(clubActivityInfo.rewardInfoList).toEqual([0, 1])
  receive(guild(OWN_CLUB, 1, 3))
  expect(clubActivityInfo.rewardInfoList).toEqual([])

  receive()
  expect([clubActivityInfo.isSelfClubWin(), clubActivityInfo.winTimes, clubActivityInfo.winClubName]).toEqual([
    false,
    0,
    `${OWN_CLUB}`,
  ])
})

it('adds the special award for every third win, if the table has one', () => {
  const { clubActivityInfo, templates } = gameData
  const awards = (wins: number) =>
    clubActivityInfo.getWinnerAward(wins).map(({ templateId, count }) => [templateId, count])
  expect(awards(3)).toEqual([])
  const rows = [[[100, 5]], [[200, 1]]].map((itemList) => ({ type: CONTEST_AWARDS, itemList }))
  fill(templates.activityRankAwardTemplateList, rows)
  expect([0, 1, 2, 3].map((wins) => awards(wins).length)).toEqual([2, 1, 1, 2])
  expect(awards(6)).toEqual([
    [100, 5],
    [200, 1],
  ])
})
