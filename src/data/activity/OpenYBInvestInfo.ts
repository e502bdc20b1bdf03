import { app, gameData } from '../../core/app'
import type { OpenYBPlanTemplateInfo } from '../tables/OpenYBPlanTemplateInfo'
import type { AwardState } from './AwardState'

interface Plan {
  /** The plan's price in ingots. */
  level: number
  // Ids of its awards
  claimedIds: readonly number[]
  claimableIds: readonly number[]
}

/** Plans that pay back more ingots than they cost as the player levels up. A higher plan replaces the lower ones. */
export class OpenYBInvestInfo {
  /** The plans that the player has bought, by price. */
  private plans = new Map<number, Plan>()

  init(plans: readonly Plan[]) {
    this.plans = new Map(plans.map((plan) => [plan.level, plan]))
  }

  /** Returns the highest plan that the player holds, or 0. */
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
  /** Also counts levels that the player has reached since the last message. */
  getAwardState(planLevel: number, { id, needLv, maxLevel }: OpenYBPlanTemplateInfo): AwardState {
    const { level } = gameData.selfPlayerInfo
    if (!this.hasInvested(planLevel)) return 'forSale'
    if (this.hasGotAward(planLevel, id)) return 'claimed'
    return this.isAwardClaimable(planLevel, id) || (needLv <= level && level <= maxLevel) ? 'claimable' : 'locked'
  }
  canGetAnyAward() {
    return [...this.plans.values()].some(({ claimableIds }) => claimableIds.length > 0)
  }
  /** Returns the ingots that were paid back. */
  calcHasGotAward(planLevel: number) {
    return getSteps(planLevel)
      .filter(({ id }) => this.isClaimed(planLevel, id))
      .reduce((sum, step) => sum + step.getAwardMoney(planLevel), 0)
  }
  private isClaimed(planLevel: number, id: number) {
    return !!this.plans.get(planLevel)?.claimedIds.includes(id)
  }

  /** Whether the plan has paid everything. */
  isOver() {
    const level = this.getLevel()
    const isHighest = level === gameData.templates.openYBPlanTemplateList.ybInvestMaxLevel
    return isHighest && getSteps(level).every(({ id }) => this.isClaimed(level, id))
  }
  /** Whether the window offers the plans. */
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
