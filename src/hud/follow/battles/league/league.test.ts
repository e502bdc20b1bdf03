import { beforeEach, describe, expect, test } from 'vitest'
import { places } from '../../../../../content/tables/places'
import { TestClient } from '../../../../../test/client'
import { enterRole } from '../../../../../test/mapObjects'
import { gameData } from '../../../../core/app'
import { MS } from '../../../../core/utils/times'
import { COPYTYPE } from '../../../../data/types/CopyType'
import { CopyEnterAnswer } from '../../../../net/copy/copyMessages'
import {
  LeagueBattleAnswer,
  LeagueFightersAnswer,
  LeagueFightersRequest,
  LeagueFinalAnswer,
  LeagueMatchAnswer,
  LeagueRankingAnswer,
  LeagueRankingRequest,
  LeagueResultAnswer,
  LeagueRoundAnswer,
} from '../../../../net/war/warMessages'

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 200 })
})

async function enter(mapId: number) {
  client.receive(CopyEnterAnswer, { copyId: COPYTYPE.WAR_CLUB_LEAGUR, entries: 1, missionId: 0, needCountDown: false })
  await client.enterMap(mapId)
}
const shows = (...texts: string[]) => texts.map((text) => client.texts.includes(text))
const count = (text: string) => client.texts.filter((shown) => shown === text).length

const fighter = (id: number, name: string, clubName: string) => ({
  id,
  name,
  clubName,
  career: 1,
  careerLevel: 0,
  lv: 80,
})
const own = [fighter(1, '侠客', '青云会'), fighter(2, '小乙', '青云会')]
const others = [fighter(3, '叶惊鸿', '听雨楼')]

describe('in the camp', () => {
  const tellRound = (index: number, restTime: number) =>
    client.receive(LeagueRoundAnswer, { totalScore: 320, joinNum: 24, index, restTime })
  beforeEach(() => enter(places.leagueCamp))

  test('counts down to the next round, also in the detail window', () => {
    tellRound(3, 125)
    expect(shows('第3/6轮', '24人参战', '02:05')).toEqual([true, true, true])
    client.seconds(2.1)
    client.tapText('24人参战')
    expect([count('02:03'), ...shows('3/6')]).toEqual([2, true])
    client.seconds(1)
    expect(count('02:02')).toBe(2)
  })
  test('shows exactly the time that the server sends', () => {
    // The round ends after 2 ** 22 milliseconds, where floating-point numbers become less precise.
    client.platform.clock.advance(66 * MS.minute)
    for (let i = 0; i < 20; i++) {
      tellRound(3, 300)
      expect(shows('05:00')).toEqual([true])
    }
  })
  test('announces no round after the sixth', () => {
    tellRound(7, 30)
    client.tapText('24人参战')
    client.seconds(3)
    expect([count('本轮匹配已结束'), ...shows('第6/6轮', '6/6', '下轮匹配')]).toEqual([2, true, true, false])
  })
  test('shows the latest ranking under its own tab', () => {
    Object.assign(gameData.selfPlayerInfo, { clubId: 2 })
    client.tapText('帮派联赛', '0人参战')
    expect(shows('50+')).toEqual([true])
    client.tapText('全服排行')
    expect(client.sent(LeagueRankingRequest)).toEqual([{ type: 0 }, { type: 1 }])
    const club = (clubID: number, name: string) => ({ clubID, name, score: 1000 - clubID })
    const tell = (type: number, ...clubs: ReturnType<typeof club>[]) =>
      client.receive(LeagueRankingAnswer, { type, clubs })
    tell(1, club(8, '漕帮'), club(9, '唐门'))
    client.tick(3)
    expect(shows('漕帮', '50+')).toEqual([true, true])
    tell(0, club(1, '听雨楼'), club(2, '青云会'))
    client.tick(3)
    expect(shows('漕帮', '青云会', '50+')).toEqual([false, true, false])
  })
  test('shows no exact place beyond the twentieth', () => {
    client.tapText('0人参战', '个人排行')
    expect(client.sent(LeagueFightersRequest).length).toBe(1)
    const rows = [2, 15, 21].map((rank) => ({
      rank,
      name: `甲${rank}`,
      touXian: 0,
      career: 1,
      careerLevel: 0,
      score: 9,
    }))
    for (const rank of [30, 99]) client.receive(LeagueFightersAnswer, { rows, self: { rank, score: 7 } })
    client.tick(3)
    expect([count('20+'), ...shows('甲2', '15', '21')]).toEqual([2, true, true, false])
  })
})

describe('on the field', () => {
  const battle = { ocuTime: 0, ocuType: 0, ocuMyType: 1, ocuLeftNum: 0, ocuRightNum: 0, ocu0Score: 0, ocu1Score: 0 }
  const tell = (values: Partial<typeof battle>) => client.receive(LeagueBattleAnswer, { ...battle, ...values })
  beforeEach(async () => {
    client.receive(LeagueMatchAnswer, { round: 2, own, others })
    await enter(places.leagueField)
  })

  test('runs the time from the first message that contains it', () => {
    expect(shows('侠客', '叶惊鸿', '本轮剩余时间:')).toEqual([true, true, false])
    tell({ ocuTime: 90, ocuType: 2, ocu1Score: 130 })
    expect(shows('01:30', '130')).toEqual([true, true])
    client.seconds(2.1)
    tell({ ocuTime: 90 })
    expect(shows('01:28')).toEqual([true])
  })
  test('starts a new time for the next round', async () => {
    tell({ ocuTime: 3 })
    client.receive(LeagueMatchAnswer, { round: 3, own, others })
    await client.enterMap(places.leagueField)
    tell({ ocuTime: 90 })
    expect(shows('01:30')).toEqual([true])
  })
  test('the side with more fighters in the middle pulls the mark a little with each message', () => {
    const mark = () => client.nodes.findLast(({ y, scaleX }) => y === -108 && scaleX === 0.7)?.x
    const pull = (ocuLeftNum: number, ocuRightNum: number) => {
      tell({ ocuLeftNum, ocuRightNum })
      client.tick(20)
      return mark()
    }
    expect([pull(1, 0), pull(2, 3), pull(2, 2), pull(1, 3), pull(0, 0)]).toEqual([-13, -9, -9, 0, -9])
    for (let i = 0; i < 40; i++) pull(3, 0)
    expect(mark()).toBe(-198)
  })
  test('the own side comes first, in the colour of its camp', () => {
    const sides = () => client.texts.filter((text) => ['红方', '蓝方'].includes(text))
    tell({})
    expect(sides()).toEqual(['红方', '蓝方'])
    tell({ ocuMyType: 2 })
    expect(sides()).toEqual(['蓝方', '红方'])
  })
  test('marks fighters who are out of sight', () => {
    client.seconds(1.6)
    expect(count('远离')).toBe(2)
    enterRole(client, { roleId: 3 })
    client.seconds(1.6)
    expect(count('远离')).toBe(1)
  })
})

test('shows the opponents for three seconds', () => {
  client.receive(LeagueMatchAnswer, { round: 2, own, others: [] })
  expect(shows('2/6', '青云会', '小乙')).toEqual([true, true, true])
  client.seconds(4.1)
  expect(shows('2/6')).toEqual([false])
})

const scores = { killNum: 3, killedNum: 1 }
test.each([
  [0, others, 'jiesuan_0', false],
  [0, [], 'jiesuan_2', true],
  [1, [], 'jiesuan_3', false],
  [2, others, 'jiesuan_1', false],
])('shows a round that ends with %i against %o', (result, enemies, picture, isUnopposed) => {
  const withScores = (side: typeof own) => side.map(({ id, ...fighter }) => ({ ...fighter, ...scores }))
  const gains = { bangGong: 30, score: 120, exp: 123_456 }
  client.receive(LeagueResultAnswer, { result, own: withScores(own), others: withScores(enemies), ...gains })
  expect(shows('青云会', '12.34万', '本轮没有对手')).toEqual([true, true, isUnopposed])
  const asked = client.nodes.flatMap((node) => ('picturePath' in node ? [String(node.picturePath)] : []))
  expect(asked.some((path) => path.includes(picture))).toBe(true)
  client.receive(LeagueMatchAnswer, { round: 2, own, others })
  client.seconds(4.1)
  expect(shows('12.34万')).toEqual([false])
})

test('shows the place of the own guild at the end of the day', () => {
  const clubs = [{ clubName: '漕帮', score: 900 }]
  const gains = { wins: 4, winStreak: 2, kills: 17, exp: 9999, bangGong: 180 }
  client.receive(LeagueFinalAnswer, { clubs, ownClub: { clubName: '青云会', score: 300, index: 23 }, ...gains })
  expect(shows('漕帮', '本帮今日排名第二十三，下次请再接再厉', '积分300', '9999')).toEqual([true, true, true, true])
  client.tapText('确 定')
  expect(shows('漕帮')).toEqual([false])
  client.receive(LeagueFinalAnswer, { clubs, ownClub: { clubName: '漕帮', score: 900, index: 1 }, ...gains })
  expect(shows('本帮今日排名第一，可喜可贺')).toEqual([true])
})
