import { app, gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { isForOwnCareer } from '../items/itemRefusals'
import { AchievementState, type AchieveTemplateInfo } from '../tables/AchieveTemplateInfo'
import { POPUPTYPE } from '../types/PopUpType'
import { AchievementItemInfo } from './AchievementItemInfo'

/** The kind of condition that limits an achievement to one career. */
const CAREER = 7

interface Achievements {
  points: number
  claimedIds: readonly number[]
  claimableIds: readonly number[]
}
type Points = Record<number, number>

/** The own player's achievements. */
export class AchievementInfo extends EventDispatcher {
  /** The reached achievements by id, so they are sorted by id. */
  readonly achievementInfoList: Record<number, AchievementItemInfo> = {}
  /** Ids of the claimed achievements. */
  haveachievementInfoList: readonly number[] = []
  totalAchievementPoint = 0
  /** Progress by kind of condition. */
  accInfoList: ReadonlyMap<number, number> = new Map()
  /** The share of all players with fewer points, in thousandths. 0 until the server sends it. */
  rankNum = 0

  // From the server

  /** Achievements that are not in the message keep their state. */
  setAchievementInfoUpdate({ points, claimedIds, claimableIds }: Achievements) {
    this.totalAchievementPoint = points
    this.haveachievementInfoList = [...claimedIds, ...this.haveachievementInfoList.slice(claimedIds.length)]
    for (const id of claimedIds) this.setFlag(id, AchievementState.claimed)
    for (const id of claimableIds) this.setFlag(id, AchievementState.claimable)
    app.eventBus.announce(gameData.eventTypes.pop_update, POPUPTYPE.CHENGJIU_ACTIVE)
    this.announceChange()
  }
  private setFlag(id: number, flag: number) {
    this.achievementInfoList[id] = new AchievementItemInfo(id, flag)
  }
  setAccInfoUpdate(counts: ReadonlyMap<number, number>) {
    this.accInfoList = new Map([...this.accInfoList, ...counts])
    this.announceChange()
  }
  setAchievementRank(rankNum: number) {
    this.rankNum = rankNum
    this.announceChange()
  }
  /** Called when the player has just reached an achievement. */
  setSuccessOpenPanelReturn(id: number) {
    const achievement = this.achievementInfoList[id] ?? new AchievementItemInfo(id, AchievementState.claimable)
    this.achievementInfoList[id] = achievement
    if (achievement.isQuest) return
    this.announceChange()
    if (achievement.template) app.eventBus.announce(gameData.eventTypes.chengjiuSuccessPanel, achievement)
  }
  private announceChange() {
    this.announce(gameData.eventTypes.playerInfo_achievementInfoUpdate)
  }

  // Claimable achievements

  getAchieveActiveNum() {
    return this.waiting.length
  }
  /** Returns the tab of the last claimable achievement, or −1. `getActiveSmallType` returns its group. */
  getActiveBigType() {
    return this.waiting.at(-1)?.template?.bigtype ?? -1
  }
  getActiveSmallType() {
    return this.waiting.at(-1)?.template?.smalltype ?? -1
  }
  private get waiting() {
    return Object.values(this.achievementInfoList).filter(({ isWaiting }) => isWaiting)
  }
  /** Whether one of these can be claimed. Red dots show this. */
  canClaimSome(achievements: readonly AchieveTemplateInfo[]) {
    return achievements.some(({ id }) => this.achievementInfoList[id]?.flag === AchievementState.claimable)
  }
  /** Returns the index of the group with a claimable achievement, or 0. */
  getAchieveDafalutIndex(groups: readonly (readonly AchieveTemplateInfo[])[]) {
    const claimable = Object.values(this.achievementInfoList).filter(({ flag }) => flag === AchievementState.claimable)
    const places = claimable.map(({ id }) => groups.findIndex((group) => group.some((template) => template.id === id)))
    return places.find((place) => place >= 0) ?? 0
  }

  /**
   * Returns a group with claimable achievements first and open ones next. The window's tabs start at the second entry.
   */
  getSortAchievementList(bigIndex: number, smallIndex: number) {
    const group = this.templates.getGroupList()[bigIndex + 1]?.[smallIndex] ?? []
    for (const template of group) template.setFlag(this.achievementInfoList[template.id]?.flag ?? AchievementState.open)
    return group.filter(isAttainable).sort((a, b) => b.flag - a.flag)
  }

  // Sums by type, for all types in the tables

  /** Returns the number of claimed achievements by big and small type. */
  getAchievementSmallTypePointList() {
    const counts: Record<number, Points> = {}
    for (const { id, bigtype, smalltype } of this.templates.byId.values()) {
      const group = counts[bigtype] ?? {}
      counts[bigtype] = group
      group[smalltype] = (group[smalltype] ?? 0) + Number(this.haveachievementInfoList.includes(id))
    }
    return counts
  }
  /** Returns the points of all reached achievements by big type. */
  getAchievementPointList() {
    return this.sumUp(({ id }) => id in this.achievementInfoList)
  }
  /** Returns the points of all existing achievements by big type. */
  getAchievementPointList2() {
    return this.sumUp(() => true)
  }
  getTotalAchievementPoint() {
    return Object.values(this.getAchievementPointList2()).reduce((sum, points) => sum + points, 0)
  }
  private sumUp(isCounted: (template: AchieveTemplateInfo) => boolean) {
    const points: Points = {}
    for (const template of this.templates.byId.values()) {
      const { bigtype, success_award } = template
      points[bigtype] = (points[bigtype] ?? 0) + (isCounted(template) ? success_award : 0)
    }
    return points
  }
  private get templates() {
    return gameData.templates.achieveTemplateList
  }

  resetData() {
    const { rankNum } = this
    this.resetTo(new AchievementInfo())
    this.rankNum = rankNum
  }
}

function isAttainable({ condition: [first = []] }: AchieveTemplateInfo) {
  const [kind, , career = 0] = first
  return kind !== CAREER || isForOwnCareer({ career })
}
