import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import type {
  LeagueBattleAnswer,
  LeagueFighterRow,
  LeagueFightersAnswer,
  LeagueFinalAnswer,
  LeagueGainAnswer,
  LeagueMatchAnswer,
  LeagueRankingAnswer,
  LeagueResultAnswer,
  LeagueRoundAnswer,
} from '../../net/war/warMessages'
import { COPYTYPE } from '../types/CopyType'
import { MODULETYPE } from '../types/ModuleType'
import { WarBaseInfo } from './WarBaseInfo'
import { WarRankInfo } from './WarRankInfo'
import { LeagueRanking } from './warRules'

/** Per day. */
export const LEAGUE_ROUNDS = 6

const toRankInfos = (rows: readonly Partial<WarRankInfo>[]) => rows.map((row) => new WarRankInfo(row))

/** The league of the guilds, which is fought in rounds. */
export class WarClubLeagueInfo extends WarBaseInfo {
  /** The round, 1 to 6. Higher values mean that there are no more rounds today. */
  index = 0
  /** Total score of the guild. */
  totalScore = 0
  /** Number of participating members. */
  joinNum = 0
  // Gains of the own player
  bangGong = 0
  score = 0
  // Rankings of the guilds on the own server and on all servers. `undefined` until they were requested
  rankBenFuLst: readonly WarRankInfo[] | undefined
  rankAllLst: readonly WarRankInfo[] | undefined
  /** Rank of the own guild. −1 = not ranked. */
  clubRank = -1

  // The current round. The first list is the own side

  player0Lst: readonly WarRankInfo[] = []
  player1Lst: readonly WarRankInfo[] = []
  /** Remaining seconds. */
  ocuTime = 0
  // Sides: 0 = nobody, 1 = red, 2 = blue
  ocuType = 0
  ocuMyType = 0
  ocuLeftNum = 0
  ocuRightNum = 0
  ocu0Score = 0
  ocu1Score = 0

  override getCopyId() {
    return COPYTYPE.WAR_CLUB_LEAGUR
  }

  /** Called when the player wants to take part. */
  enterClick() {
    if (gameData.selfPlayerInfo.clubId) return app.copyTester.enterCopy(this.getCopyId(), { show: true })
    say('仅帮派成员可参与！')
    app.moduleManager.openModule(MODULETYPE.club)
  }

  warLeagueMatchTimeReturn({ totalScore, joinNum, index, restTime }: LeagueRoundAnswer) {
    Object.assign(this, { totalScore, joinNum, index, restTime })
    this.announce(gameData.eventTypes.war_club_league_time)
  }
  warLeagueInfoReturn({ bangGong, score }: LeagueGainAnswer) {
    Object.assign(this, { bangGong, score })
    this.announce(gameData.eventTypes.war_club_league_info)
  }
  warLeagueRankReturn({ type, clubs }: LeagueRankingAnswer) {
    const ranking = clubs.map((club, i) => new WarRankInfo({ ...club, index: i + 1 }))
    if (type === LeagueRanking.ownServer) this.rankBenFuLst = ranking
    else this.rankAllLst = ranking
    const own = ranking.find(({ clubID }) => clubID === gameData.selfPlayerInfo.clubId)
    if (own) this.clubRank = own.index
    this.announce(gameData.eventTypes.war_club_league_rank, type)
  }
  warLeagueMatchReturn({ round, own, others }: LeagueMatchAnswer) {
    this.player0Lst = toRankInfos(own)
    this.player1Lst = toRankInfos(others)
    this.beginRound()
    const { common_war_club_league_match } = gameData.eventTypes
    app.eventBus.announce(common_war_club_league_match, [round, this.player0Lst, this.player1Lst])
  }
  /** Clears the state of the battlefield until its first message arrives. */
  private beginRound() {
    this.ocuTime = this.ocuType = this.ocuMyType = 0
    this.ocuLeftNum = this.ocuRightNum = this.ocu0Score = this.ocu1Score = 0
  }
  warLeagueBattleInfoReturn(battle: LeagueBattleAnswer) {
    const { ocuTime, ocuType, ocuMyType, ocuLeftNum, ocuRightNum, ocu0Score, ocu1Score } = battle
    Object.assign(this, { ocuTime, ocuType, ocuMyType, ocuLeftNum, ocuRightNum, ocu0Score, ocu1Score })
    this.announce(gameData.eventTypes.war_club_league_battle_info)
  }

  // Results. They are displayed but not stored here

  warLeagueOneResultReturn(result: LeagueResultAnswer) {
    app.eventBus.announce(gameData.eventTypes.war_club_league_one_result, {
      ...result,
      own: toRankInfos(result.own),
      others: toRankInfos(result.others),
    })
  }
  warLeagueFinalReturn(result: LeagueFinalAnswer) {
    app.eventBus.announce(gameData.eventTypes.war_club_league_final, {
      ...result,
      clubs: toRankInfos(result.clubs),
      ownClub: new WarRankInfo(result.ownClub),
    })
  }
  warLeaguePepoRankReturn({ rows, self }: LeagueFightersAnswer) {
    const { roleName: name, touXian, career, careerLevel } = gameData.selfPlayerInfo
    const own: LeagueFighterRow = { ...self, name, touXian, career, careerLevel }
    this.announce(gameData.eventTypes.common_war_club_league_pepo_rank, [rows, own])
  }

  override clear() {
    this.rankBenFuLst = undefined
    this.rankAllLst = undefined
    this.player0Lst = []
    this.player1Lst = []
    this.clubRank = -1
    super.clear()
  }
  resetData() {
    this.resetTo(new WarClubLeagueInfo())
  }
}
