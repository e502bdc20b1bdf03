import { places } from '../../../../content/tables/placeIds'
import { gameData } from '../../../core/app'
import { COPYTYPE } from '../../../data/types/CopyType'
import { arrived } from '../../../gallery/arrived'
import { becomePlayer } from '../../../gallery/becomePlayer'
import { specimen } from '../../../gallery/gallery'
import { LeagueBattleAnswer, LeagueRoundAnswer } from '../../../net/war/warMessages'
import { showPanel } from '../follow.gallery'

const LONG_NAME = '独孤求败天下第一'

function fight(copyId: number, mapId: number = places.bamboo) {
  becomePlayer({ roleName: '云中鹤', roleId: 1 })
  gameData.copyInfo.startCopy(copyId, 0, false)
  showPanel(mapId)
  return gameData.warInfo
}

specimen('Battles', 'pavilion', () => {
  const { warJianGeInfo } = fight(COPYTYPE.WARJIANGE_ID)
  warJianGeInfo.warDouFaEnterExpInfoReturn(3, 123_456_789)
  warJianGeInfo.warDouFaLayerBaZhuReturn(LONG_NAME, 99)
  warJianGeInfo.warDouFaSelfInfoReturn(460, 12)
})
specimen('Battles', 'contest', () => {
  const { clubActivityInfo, serverTime } = gameData
  fight(COPYTYPE.CLUB_ZHENGBA)
  Object.assign(clubActivityInfo.ourWarcraftInfo, { score: 5230, userNum: 32, judianNum: 4 })
  clubActivityInfo.updateTimer(0, serverTime.getServerTimeSec() + 600)
  clubActivityInfo.initWarcraftInfo([])
})
specimen('Battles', 'sports', () => {
  const { warSportsInfo } = fight(COPYTYPE.WARSPORTS_ID, places.sportsCamp)
  const rows = [LONG_NAME, '小酒', '云中鹤'].map((name, i) => ({ killStreak: 12 - i, name, score: 120, roleId: 3 - i }))
  warSportsInfo.setKillFollowInfo({ rows, challenges: 10 })
})
specimen('Battles', 'pairs', () => {
  const { war2v2Info } = fight(COPYTYPE.WAR2v2_ID)
  const holder = { roleId: 2, name: LONG_NAME, x: 0, y: 0 }
  war2v2Info.war2v2InCopyMateInfo(2, LONG_NAME)
  war2v2Info.war2v2TeamFollowUpdate(125)
  war2v2Info.war2v2TeamOwerUpdate({
    holding: { side: 2, holder },
    scores: new Map([
      [1, 40],
      [2, 88],
      [3, 100],
    ]),
  })
})
specimen('Battles', 'league camp', () => {
  const { warClubLeagueInfo } = fight(COPYTYPE.WAR_CLUB_LEAGUR, places.leagueCamp)
  const round = { totalScore: 3200, joinNum: 24, index: 3, restTime: 75 }
  warClubLeagueInfo.warLeagueMatchTimeReturn(arrived(LeagueRoundAnswer, round))
})
specimen('Battles', 'league', () => {
  const { warClubLeagueInfo } = fight(COPYTYPE.WAR_CLUB_LEAGUR, places.leagueField)
  const battle = { ocuTime: 75, ocuType: 1, ocuMyType: 1, ocuLeftNum: 3, ocuRightNum: 1, ocu0Score: 320, ocu1Score: 90 }
  warClubLeagueInfo.warLeagueBattleInfoReturn(arrived(LeagueBattleAnswer, battle))
})
