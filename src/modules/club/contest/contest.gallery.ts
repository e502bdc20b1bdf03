import { app, gameData } from '../../../core/app'
import { ClubJob } from '../../../data/club/ClubJob'
import { ClubMemberInfo } from '../../../data/club/ClubMemberInfo'
import { ClubResultRankInfoItem } from '../../../data/club/ClubResultRankInfoItem'
import { row } from '../../../data/tables/templateFile'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { arrived } from '../../../gallery/arrived'
import { becomePlayer } from '../../../gallery/becomePlayer'
import { specimen } from '../../../gallery/gallery'
import { openPage } from '../../../gallery/openPage'
import { ContestRankingAnswer } from '../../../net/club/clubActivityMessages'
import { ClubMembersAnswer, ClubOwnDataAnswer } from '../../../net/club/clubMessages'
import { ClubEndRewardPanel } from './ClubEndRewardPanel'
import { ClubZBRewardAllotPanel } from './ClubZBRewardAllotPanel'
import { ClubZBWinRewardPanel } from './ClubZBWinRewardPanel'
import { ClubZhengbaPanel } from './ClubZhengbaPanel'

const OWN = 2
const clubs = '听雨楼 一二三四五 青竹帮 铁剑门 落霞山庄 烟波渡 七星会 白鹭洲 天下第一 四海盟 江南烟雨楼'.split(' ')
const names = ['顾长风', '沈青梧', '柳三更', '欧阳惊鸿客']

/** Makes the player the leader of a guild with this many wins. With 0, there was no contest yet. */
function win(winTimes: number, places: number[] = [], endedWins = 0) {
  becomePlayer({ roleId: OWN, roleName: '沈青梧', clubId: 1, clubJob: ClubJob.leader, level: 300 })
  const { clubActivityInfo, clubInfo } = gameData
  clubInfo.updateSelfClubData(arrived(ClubOwnDataAnswer, row(ClubOwnDataAnswer, { selfJob: ClubJob.leader })))
  const rows = [...clubs, ...clubs.slice(1, 6)].map((clubName, i) => {
    return { clubId: i + 1, rank: i + 1, winTimes: i ? 0 : winTimes, clubName }
  })
  const leader = { roleName: '欧阳惊鸿客', styles: new Map<number, number>(), touXian: 18 }
  const ranking = winTimes ? { rows, leader } : { rows: [], leader: undefined }
  const answer = arrived(ContestRankingAnswer, { ranking })
  clubActivityInfo.updateTotalRankInfo(answer.ranking.rows, answer.ranking.leader)
  clubActivityInfo.updateRewardInfo(places, endedWins)
  clubActivityInfo.updateWinDailyAward(winTimes > 0)
}

for (const [name, wins] of [
  ['ranking', 3],
  ['before the first contest', 0],
] as const) {
  specimen('ClubZhengbaPanel', name, () => {
    becomePlayer({ clubId: 1, level: 300 })
    openPage(ClubZhengbaPanel, MODULETYPE.club, PANELTABTYPE.clubZhengba, PANELTABTYPE.clubActivity)
    win(wins)
  })
  specimen('ClubZBJZJGPanel', name, () => {
    win(wins)
    app.panelManager.showPanel('ClubZBJZJGPanel')
  })
}

specimen('ClubZBWinRewardPanel', 'leader', () => {
  win(3)
  new ClubZBWinRewardPanel().show()
})
specimen('ClubZBWinRewardPanel', 'all given', () => {
  win(2, [0])
  new ClubZBWinRewardPanel().show()
})
specimen('ClubEndRewardPanel', 'leader', () => {
  win(100, [], 3)
  new ClubEndRewardPanel().show()
})
specimen('ClubEndRewardPanel', 'before the first contest', () => {
  win(0)
  new ClubEndRewardPanel().show()
})
specimen('ClubZBRewardAllotPanel', 'one given', () => {
  win(3, [0])
  const members = names.map((name, i) => row(ClubMemberInfo, { roleId: i + 1, name }))
  gameData.clubInfo.initClubMembers(arrived(ClubMembersAnswer, { members }).members)
  const panel = new ClubZBRewardAllotPanel(3)
  panel.show()
  for (const name of ['membersBg', 'scrollView__1'] as const) panel.getChildByName(name).setVisible(true)
})

for (const [name, isWin, count] of [
  ['victory', true, 12],
  ['defeat, nobody', false, 0],
] as const) {
  specimen('ClubWarcraftResualtPanel', name, () => {
    becomePlayer({ roleId: OWN })
    const fighters = Array.from({ length: count }, (_, i) =>
      row(ClubResultRankInfoItem, {
        roleId: i + 1,
        rank: i + 1,
        userTitle: Math.max(0, 18 - 2 * i),
        roleName: names[names.length - 1 - (i % names.length)],
        killCount: i ? 40 - i : 32_767,
        deadCount: i ? 3 * i : 32_767,
        assistCount: i ? 2 * i : 32_767,
        score: i ? 4200 - 300 * i : 99_999_999,
        otherExp: i ? 120 * i : 99_999_999,
      }),
    )
    gameData.clubActivityInfo.updateResultRankInfo(isWin, fighters as ClubResultRankInfoItem[])
    app.panelManager.showPanel('ClubWarcraftResualtPanel')
  })
}
