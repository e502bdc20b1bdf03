import { gameData } from '../../../../core/app'
import { WarRankInfo } from '../../../../data/war/WarRankInfo'
import { arrived } from '../../../../gallery/arrived'
import { becomePlayer } from '../../../../gallery/becomePlayer'
import { specimen } from '../../../../gallery/gallery'
import { LeagueFightersAnswer, LeagueRankingAnswer, LeagueRoundAnswer } from '../../../../net/war/warMessages'
import { WarClubLeagueDetailPanel } from './WarClubLeagueDetailPanel'
import { WarClubLeagueFinalPanel } from './WarClubLeagueFinalPanel'
import { WarClubLeagueMatchPanel } from './WarClubLeagueMatchPanel'
import { WarClubLeagueOneResultPanel } from './WarClubLeagueOneResultPanel'
import { WarClubLeagurPepoRankPanel } from './WarClubLeagurPepoRankPanel'

const names = [
  '云中鹤',
  '独孤求败天下第一',
  '小酒',
  '顾长风',
  '沈青梧',
  '柳三更',
  '叶孤鸿',
  '苏晚晴',
  '铁算盘',
  '江上渔翁',
]
const clubs = ['青云会', '听雨楼', '天下第一大帮派', '铁掌帮', '漕帮', '丐帮', '药王谷', '唐门']
const fighters = (clubName: string, first: number) =>
  names.slice(first, first + 3).map(
    (name, i) =>
      new WarRankInfo({
        name,
        clubName,
        career: i + 1,
        careerLevel: i * 2,
        lv: 82 + 100 * i,
        killNum: 3 - i,
        killedNum: i,
      }),
  )
const own = fighters('青云会', 0)
const others = fighters('天下第一大帮派', 3)

specimen('WarClubLeagueDetailPanel', 'between two rounds', () => {
  becomePlayer({ clubId: 2 })
  const { warClubLeagueInfo } = gameData.warInfo
  const ranking = clubs.map((name, i) => ({ clubID: i + 1, name, score: 99_999_999 - 7_654_321 * i }))
  warClubLeagueInfo.warLeagueMatchTimeReturn(
    arrived(LeagueRoundAnswer, { totalScore: 3200, joinNum: 24, index: 3, restTime: 75 }),
  )
  warClubLeagueInfo.warLeagueRankReturn(arrived(LeagueRankingAnswer, { type: 0, clubs: ranking }))
  new WarClubLeagueDetailPanel(75).show()
})
specimen('WarClubLeagurPepoRankPanel', 'ranking', () => {
  becomePlayer({ roleName: '青衫客', touXian: 4 })
  new WarClubLeagurPepoRankPanel().show()
  const rows = names.map((name, i) => ({
    rank: i + 1,
    name,
    touXian: i % 4 ? 18 - i : 0,
    career: (i % 3) + 1,
    careerLevel: i % 6,
    score: 9000 - 700 * i,
  }))
  gameData.warInfo.warClubLeagueInfo.warLeaguePepoRankReturn(
    arrived(LeagueFightersAnswer, { rows, self: { rank: 99, score: 120 } }),
  )
})
specimen('WarClubLeagueMatchPanel', 'three against three', () => new WarClubLeagueMatchPanel([3, own, others]).show())
specimen('WarClubLeagueMatchPanel', 'no opponent', () => new WarClubLeagueMatchPanel([3, own, []]).show())

const gains = { bangGong: 30, score: 120, exp: 123_456 }
specimen('WarClubLeagueOneResultPanel', 'won', () =>
  new WarClubLeagueOneResultPanel({ result: 0, own, others, ...gains }).show(),
)
specimen('WarClubLeagueOneResultPanel', 'lost', () =>
  new WarClubLeagueOneResultPanel({ result: 1, own, others: others.slice(0, 1), ...gains }).show(),
)
specimen('WarClubLeagueOneResultPanel', 'unopposed', () =>
  new WarClubLeagueOneResultPanel({ result: 0, own, others: [], ...gains }).show(),
)
specimen('WarClubLeagueFinalPanel', 'end of the day', () =>
  new WarClubLeagueFinalPanel({
    clubs: clubs.slice(1, 5).map((clubName, i) => new WarRankInfo({ clubName, score: 9000 - 1200 * i })),
    ownClub: new WarRankInfo({ clubName: clubs[0] ?? '', score: 3200, index: 12 }),
    wins: 4,
    winStreak: 3,
    kills: 17,
    exp: 123_456_789,
    bangGong: 180,
  }).show(),
)
