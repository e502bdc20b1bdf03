import { app, gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { isForOwnCareer } from '../items/itemRefusals'
import { AchievementState, type AchieveTemplateInfo } from '../tables/AchieveTemplateInfo'
import { POPUPTYPE } from '../types/PopUpType'
import { AchievementItemInfo } from './AchievementItemInfo'

/** The condition of an achievement that only some careers can reach. */
const CAREER = 7

interface Achievements {
  points: number
  claimedIds: readonly number[]
  claimableIds: readonly number[]
}
type Points = Record<number, number>

/** What the own player has achieved. */
export class AchievementInfo extends EventDispatcher {
  /** Those that were reached, by id and in its order. */
  readonly achievementInfoList: Record<number, AchievementItemInfo> = {}
  /** Ids of those claimed. */
  haveachievementInfoList: readonly number[] = []
  totalAchievementPoint = 0
  /** How far the player has come, by kind of condition. */
  accInfoList: ReadonlyMap<number, number> = new Map()
  /** The share of all players who have fewer points, in thousandths; 0 before the server has said it. */
  rankNum = 0

  // From the server

  /** Those that are not named stay as they are. */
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
  }
  /** One was reached just now. */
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

  // Those that can be claimed

  getAchieveActiveNum() {
    return this.waiting.length
  }
  /** The tab of the last one, and below its group; −1 without one. */
  getActiveBigType() {
    return this.waiting.at(-1)?.template?.bigtype ?? -1
  }
  getActiveSmallType() {
    return this.waiting.at(-1)?.template?.smalltype ?? -1
  }
  private get waiting() {
    return Object.values(this.achievementInfoList).filter(({ isWaiting }) => isWaiting)
  }
  /** For a red dot on whatever leads to these. */
  canClaimSome(achievements: readonly AchieveTemplateInfo[]) {
    return achievements.some(({ id }) => this.achievementInfoList[id]?.flag === AchievementState.claimable)
  }
  /** The first group that has one; 0 without one. */
  getAchieveDafalutIndex(groups: readonly (readonly AchieveTemplateInfo[])[]) {
    const claimable = Object.values(this.achievementInfoList).filter(({ flag }) => flag === AchievementState.claimable)
    const places = claimable.map(({ id }) => groups.findIndex((group) => group.some((template) => template.id === id)))
    return places.find((place) => place >= 0) ?? 0
  }

  /** What can be claimed first, then what is still open. The window counts its tabs from the second one on. */
  getSortAchievementList(bigIndex: number, smallIndex: number) {
    const group = this.templates.getGroupList()[bigIndex + 1]?.[smallIndex] ?? []
    for (const template of group) template.setFlag(this.achievementInfoList[template.id]?.flag ?? AchievementState.open)
    return group.filter(isAttainable).sort((a, b) => b.flag - a.flag)
  }

  // Sums; the tables tell which types there are

  /** By big and small type, how many were claimed. */
  getAchievementSmallTypePointList() {
    const counts: Record<number, Points> = {}
    for (const { id, bigtype, smalltype } of this.templates.byId.values()) {
      const group = counts[bigtype] ?? {}
      counts[bigtype] = group
      group[smalltype] = (group[smalltype] ?? 0) + Number(this.haveachievementInfoList.includes(id))
    }
    return counts
  }
  /** By big type, the points of those reached. */
  getAchievementPointList() {
    return this.sumUp(({ id }) => id in this.achievementInfoList)
  }
  /** By big type, all points that there are. */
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
    this.startAnew(new AchievementInfo())
    this.rankNum = rankNum
  }
}

function isAttainable({ condition: [first = []] }: AchieveTemplateInfo) {
  const [kind, , career = 0] = first
  return kind !== CAREER || isForOwnCareer({ career })
}
