import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { OneRequest } from '../../core/OneRequest'
import { say } from '../../core/say'
import type { ContestLeader } from '../../net/club/clubActivityMessages'
import { ItemInfo } from '../items/ItemInfo'
import { NO_CLUB } from '../player/playerName'
import { RoleInfo } from '../player/RoleInfo'
import { COLORTYPE } from '../types/ColorType'
import { COPYTYPE } from '../types/CopyType'
import { ClubJob } from './ClubJob'
import type { ClubResultRankInfoItem } from './ClubResultRankInfoItem'
import type { ClubTotalRankInfo } from './ClubTotalRankInfo'
import { ClubWarcraftInfoItem } from './ClubWarcraftInfoItem'

/** The type of the contest's awards in the table of rank awards. */
export const CONTEST_AWARDS = COPYTYPE.CLUB_ZHENGBA * 1000 + 1
/** That of the drop bag which every member of the best guild gets each day. */
export const CONTEST_DAILY_AWARD = COPYTYPE.CLUB_ZHENGBA * 1000 + 2
/** A single win is none in a row, and brings nothing to give away. */
export const FEWEST_WINS = 2
/** Every third win in a row brings the special award as well. */
export const SPECIAL_WINS = 3

/** The contest of the guilds: the battle that goes on, its result, and who has won most. */
export class ClubActivityInfo extends EventDispatcher {
  // The battle

  ourWarcraftInfo = new ClubWarcraftInfoItem()
  enemyWarcraftInfo = new ClubWarcraftInfoItem()
  // Seconds of the server's clock
  beginTimer = 0
  finishTimer = 0
  /** By stronghold, the camp that holds it: 1 or 2. */
  pointStateList: ReadonlyMap<number, number> = new Map()
  /** The stronghold that is being taken, and how far: −1000 to 1000. */
  pointId = 0
  pointValue = 0
  /** What the own role has gained last. */
  selfScore = 0

  isWin = false
  /** The best first. */
  resultRankInfoList: readonly ClubResultRankInfoItem[] = []

  // The whole contest

  /** The best first. */
  totalRankList: readonly ClubTotalRankInfo[] = []
  winClubId = 0
  winClubName = NO_CLUB
  /** Wins in a row. */
  winTimes = 0
  /** The leader of the best guild. */
  winMonitorInfo: RoleInfo | undefined
  /** Awards that were given to members: 0 the common one, 1 the special one. */
  rewardInfoList: readonly number[] = []
  /** The wins in a row that came to an end; 0 for none. */
  shutDownTimes = 0
  /** Whether today's award for members of the best guild can be claimed. */
  canGotWinDailyAdward = false
  readonly allotRequest = new OneRequest()
  readonly dailyRequest = new OneRequest()

  // The battle

  initWarcraftInfo(sides: readonly ClubWarcraftInfoItem[]) {
    for (const side of sides) {
      if (side.clubId === gameData.selfPlayerInfo.clubId) this.ourWarcraftInfo = side
      else this.enemyWarcraftInfo = side
    }
    this.announce(gameData.eventTypes.club_warcraft_clubInfo)
  }
  updateTimer(beginTimer: number, finishTimer: number) {
    Object.assign(this, { beginTimer, finishTimer })
    this.announce(gameData.eventTypes.club_warcraft_updateTimer)
  }
  /** Strongholds that are not named stay as they are. */
  updateFlagState(camps: ReadonlyMap<number, number>) {
    this.pointStateList = new Map([...this.pointStateList, ...camps])
    this.announce(gameData.eventTypes.club_warcraft_updatePointState)
  }
  updateWarcraftPointInfo(pointId: number, pointValue: number) {
    Object.assign(this, { pointId, pointValue })
    this.announce(gameData.eventTypes.club_warcraft_pointInfo, pointValue / 10)
  }
  updateSelfScore(score: number) {
    this.selfScore = score
    say(`个人积分 + ${score}`, COLORTYPE.green)
    this.announce(gameData.eventTypes.club_warcraft_updateSelfScore)
  }
  updateResultRankInfo(isWin: boolean, rows: readonly ClubResultRankInfoItem[]) {
    this.isWin = isWin
    this.resultRankInfoList = rows.toSorted((a, b) => a.rank - b.rank)
    this.announce(gameData.eventTypes.club_warcraft_resultRankInfo)
  }

  // The whole contest

  /** With another winner, or another win, there are new awards to give. */
  updateTotalRankInfo(rows: readonly ClubTotalRankInfo[], leader: ContestLeader | undefined) {
    const wasKnown = this.totalRankList.length > 0
    this.totalRankList = rows.toSorted((a, b) => a.rank - b.rank)
    const [best] = this.totalRankList
    const isSame = best?.clubId === this.winClubId && best.winTimes === this.winTimes
    if (wasKnown && !isSame) this.rewardInfoList = []
    this.winTimes = best?.winTimes ?? 0
    if (best && leader) {
      this.winClubId = best.clubId
      this.winClubName = best.clubName
      this.winMonitorInfo = new RoleInfo()
      this.winMonitorInfo.setRoleName(leader.roleName)
      // Nobody tells his; without fashion he would stand there without clothes.
      this.winMonitorInfo.setCareer(gameData.selfPlayerInfo.career)
      this.winMonitorInfo.figureStyle.setStyleValues(leader.styles)
      this.winMonitorInfo.setRankTitleLevel(leader.touXian)
    }
    this.announce(gameData.eventTypes.club_updateTotalRankInfo)
  }
  updateRewardInfo(places: readonly number[], shutDownTimes: number) {
    this.allotRequest.answered()
    this.rewardInfoList = [...new Set([...this.rewardInfoList, ...places])]
    this.shutDownTimes = shutDownTimes
    this.announce(gameData.eventTypes.club_updateRewardInfo, this.winTimes)
  }
  updateWinDailyAward(canGet: boolean) {
    this.dailyRequest.answered()
    this.canGotWinDailyAdward = canGet
    this.announce(gameData.eventTypes.club_updateWinDailyAward)
  }

  isSelfClubWin() {
    return this.totalRankList.length > 0 && this.winClubId === gameData.selfPlayerInfo.clubId
  }
  /** What so many wins bring, the common award first. */
  getWinnerAward(wins: number) {
    const [common, special] = gameData.templates.activityRankAwardTemplateList.getEntriesByType(CONTEST_AWARDS) ?? []
    const awards = wins % SPECIAL_WINS === 0 ? [common, special] : [common]
    return awards.flatMap((award) => {
      const [templateId, count = 1] = award?.itemList[0] ?? []
      return templateId === undefined ? [] : [ItemInfo.of(templateId, { count })]
    })
  }
  /** Places among these awards that nobody has been given yet. */
  freePlaces(wins: number) {
    return this.getWinnerAward(wins).flatMap((_, place) => (this.rewardInfoList.includes(place) ? [] : [place]))
  }
  /** Whether the own role gives the awards to members. */
  canAllot() {
    return this.isSelfClubWin() && gameData.clubInfo.selfJob === ClubJob.leader
  }

  resetData() {
    this.startAnew(new ClubActivityInfo())
  }
}
