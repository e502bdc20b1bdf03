import { app, gameData } from '../../core/app'
import type { OpenYBPlanTemplateInfo } from '../tables/OpenYBPlanTemplateInfo'
import type { AwardState } from './AwardState'

interface Plan {
  /** The ingots that it costs. */
  level: number
  // Ids of its awards
  claimedIds: readonly number[]
  claimableIds: readonly number[]
}

/** Ingots that come back with the player's levels, with a gain. A higher plan takes the place of the lower ones. */
export class OpenYBInvestInfo {
  /** What the player has put in, by plan level. */
  private plans = new Map<number, Plan>()

  init(plans: readonly Plan[]) {
    this.plans = new Map(plans.map((plan) => [plan.level, plan]))
  }

  /** The highest that the player holds; 0 for none. */
  getLevel() {
    return Math.max(0, ...this.plans.keys())
  }
  hasNotInvest() {
    return this.plans.size === 0
  }
  hasInvested(planLevel: number) {
    return this.getLevel() >= planLevel
  }

  hasGotAward(planLevel: number, id: number) {
    return this.getLevel() > planLevel || this.isClaimed(planLevel, id)
  }
  isAwardClaimable(planLevel: number, id: number) {
    return planLevel === this.getLevel() && !!this.plans.get(planLevel)?.claimableIds.includes(id)
  }
  /** Levels that were reached since the server last told count too. */
  getAwardState(planLevel: number, { id, needLv, maxLevel }: OpenYBPlanTemplateInfo): AwardState {
    const { level } = gameData.selfPlayerInfo
    if (!this.hasInvested(planLevel)) return 'forSale'
    if (this.hasGotAward(planLevel, id)) return 'claimed'
    return this.isAwardClaimable(planLevel, id) || (needLv <= level && level <= maxLevel) ? 'claimable' : 'locked'
  }
  canGetAnyAward() {
    return [...this.plans.values()].some(({ claimableIds }) => claimableIds.length > 0)
  }
  /** Ingots that have come back. */
  calcHasGotAward(planLevel: number) {
    return getSteps(planLevel)
      .filter(({ id }) => this.isClaimed(planLevel, id))
      .reduce((sum, step) => sum + step.getAwardMoney(planLevel), 0)
  }
  private isClaimed(planLevel: number, id: number) {
    return !!this.plans.get(planLevel)?.claimedIds.includes(id)
  }

  /** Nothing more can come back. */
  isOver() {
    const level = this.getLevel()
    const isHighest = level === gameData.templates.openYBPlanTemplateList.ybInvestMaxLevel
    return isHighest && getSteps(level).every(({ id }) => this.isClaimed(level, id))
  }
  /** Whether the window offers it. */
  checkOpen() {
    const { selfPlayerInfo, templates } = gameData
    if (!this.hasNotInvest()) return !this.isOver()
    return selfPlayerInfo.level < templates.openYBPlanTemplateList.ybInvestMaxPlayerLevel
  }

  request() {
    app.selfDataMessageSender.sendYuanBaoPlan(0)
  }
  invest(planLevel: number) {
    app.selfDataMessageSender.sendYuanBaoPlan(planLevel)
  }
  getAward(id: number) {
    app.selfDataMessageSender.sendYuanBaoGetAward(id)
  }

  resetData() {
    this.plans.clear()
  }
}

const getSteps = (planLevel: number) => gameData.templates.openYBPlanTemplateList.ybInvestList[planLevel] ?? []
