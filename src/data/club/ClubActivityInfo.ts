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
/** The type of the drop bag that each member of the best guild gets every day. */
export const CONTEST_DAILY_AWARD = COPYTYPE.CLUB_ZHENGBA * 1000 + 2
/** Wins in a row that a guild needs to have awards to give. A single win is no streak. */
export const MIN_WINS = 2
/** Every third win in a row also brings the special award. */
export const SPECIAL_WINS = 3

/** The contest of the guilds: the current battle, its result and the overall ranking. */
export class ClubActivityInfo extends EventDispatcher {
  // The battle

  ourWarcraftInfo = new ClubWarcraftInfoItem()
  enemyWarcraftInfo = new ClubWarcraftInfoItem()
  // In seconds, by the server's clock
  beginTimer = 0
  finishTimer = 0
  /** The camp that holds each stronghold: 1 or 2. */
  pointStateList: ReadonlyMap<number, number> = new Map()
  /** The stronghold that is being captured. */
  pointId = 0
  /** How far the stronghold is captured, from −1000 to 1000. */
  pointValue = 0
  /** The own role's latest gain. */
  selfScore = 0

  isWin = false
  /** Sorted by rank. */
  resultRankInfoList: readonly ClubResultRankInfoItem[] = []

  // The whole contest

  /** Sorted by rank. */
  totalRankList: readonly ClubTotalRankInfo[] = []
  winClubId = 0
  winClubName = NO_CLUB
  /** Wins in a row. */
  winTimes = 0
  /** The leader of the best guild. */
  winMonitorInfo: RoleInfo | undefined
  /** Awards that members have received: 0 = common, 1 = special. */
  rewardInfoList: readonly number[] = []
  /** Length of the winning streak that was ended. 0 = none. */
  shutDownTimes = 0
  /** Whether the own role can claim today's award for members of the best guild. */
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
  /** Strongholds that are not in the message keep their state. */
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

  /** A new winner or another win brings new awards, so the old distribution is cleared. */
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
      // The server does not send the leader's career. Without one, a figure without fashion would have no clothes.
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
  /** Returns the awards for this many wins, the common award first. */
  getWinnerAward(wins: number) {
    const [common, special] = gameData.templates.activityRankAwardTemplateList.getEntriesByType(CONTEST_AWARDS) ?? []
    const awards = wins % SPECIAL_WINS === 0 ? [common, special] : [common]
    return awards.flatMap((award) => {
      const [templateId, count = 1] = award?.itemList[0] ?? []
      return templateId === undefined ? [] : [ItemInfo.of(templateId, { count })]
    })
  }
  /** Returns the places of awards that no member has received yet. */
  freePlaces(wins: number) {
    return this.getWinnerAward(wins).flatMap((_, place) => (this.rewardInfoList.includes(place) ? [] : [place]))
  }
  /** Whether the own role may give the awards to members. */
  canAllot() {
    return this.isSelfClubWin() && gameData.clubInfo.selfJob === ClubJob.leader
  }

  resetData() {
    this.resetTo(new ClubActivityInfo())
  }
}
