import { gameData } from '../../core/app'
import type {
  SportsKillsAnswer,
  SportsLeadersAnswer,
  SportsLifeAnswer,
  SportsOpponentAnswer,
  SportsRankingAnswer,
  SportsScoresAnswer,
} from '../../net/war/warMessages'
import { COPYTYPE } from '../types/CopyType'
import { WarBaseInfo } from './WarBaseInfo'

/** The own rank while the player is not in the ranking. */
export const UNLISTED = 99

/** The sports battle, in which players fight each other one by one. */
export class WarSportsInfo extends WarBaseInfo {
  // Ranking over all battles

  topRankMap: ReadonlyMap<number, SportsLeadersAnswer['leaders'][number]> = new Map()
  rankAwardItemList: SportsRankingAnswer['rows'] = []
  selfRank = 0
  selfScore = 0

  // The current battle

  killItemList: SportsKillsAnswer['rows'] = []
  /** Number of challenges that the own player has made. */
  hasUserdNum = 0
  scoreItemList: SportsScoresAnswer['rows'] = []
  selfRankFollow = UNLISTED
  selfScoreFollow = 0
  // One entry each during a fight
  otherItemInfo: readonly SportsOpponentAnswer[] = []
  playerBloorInfoList: readonly SportsLifeAnswer[] = []

  override getCopyId() {
    return COPYTYPE.WARSPORTS_ID
  }

  setPanelRankInfo({ leaders }: SportsLeadersAnswer) {
    this.topRankMap = new Map(leaders.map((leader) => [leader.rank, leader]))
    this.announce(gameData.eventTypes.warSportsPanelRankInfo)
  }
  setPanelAwardRankInfo({ rows, selfRank, selfScore }: SportsRankingAnswer) {
    Object.assign(this, { rankAwardItemList: rows, selfRank, selfScore })
    this.announce(gameData.eventTypes.warSportsPanelAwardRankInfo)
  }
  setKillFollowInfo({ rows, challenges }: SportsKillsAnswer) {
    Object.assign(this, { killItemList: rows, hasUserdNum: challenges })
    this.announce(gameData.eventTypes.warSportsKillFollowInfo)
  }
  setScoreFollowInfo({ rows, selfRank, selfScore }: SportsScoresAnswer) {
    Object.assign(this, { scoreItemList: rows, selfRankFollow: selfRank, selfScoreFollow: selfScore })
    this.announce(gameData.eventTypes.warSportsScoreFollowInfo)
  }
  setFightOtherFollowInfo(opponent: SportsOpponentAnswer) {
    this.otherItemInfo = [opponent]
    this.announce(gameData.eventTypes.warSportsFightOtherFollowInfo)
  }
  setPlayerBloorFollowInfo(life: SportsLifeAnswer) {
    this.playerBloorInfoList = [life]
    this.announce(gameData.eventTypes.warSportsPlayerBloorFollowInfo)
  }

  override clear() {
    this.killItemList = []
    this.hasUserdNum = 0
    this.scoreItemList = []
    this.selfRankFollow = UNLISTED
    this.selfScoreFollow = 0
    this.otherItemInfo = []
    this.playerBloorInfoList = []
    super.clear()
  }
  resetData() {
    this.resetTo(new WarSportsInfo())
  }
}
