import { app, gameData } from '../../core/app'
import type { AwardState } from './AwardState'

/** Kinds of requests for the month card. */
export const MonthCardOrder = { ask: 0, buy: 1 } as const

interface MonthCard {
  /** Day of the card. 0 = not bought. */
  day: number
  /** Id of the award that was claimed last. */
  gotId: number
  /** Not 0 while the first award can be claimed. */
  firstId: number
  /** Id of the award that can be claimed now. */
  canId: number
}

/** A card that pays ingots every day for a month. */
export class OpenMonthInvestInfo {
  /** `undefined` until the player buys it. */
  private card: MonthCard | undefined

  /** Uses only the first card. */
  init([card]: readonly MonthCard[]) {
    this.card = card?.day ? card : undefined
  }

  hasInvested() {
    return !!this.card && this.card.day > 0
  }
  isFirstCanGet() {
    return !!this.card?.firstId
  }
  hasGotAward(id: number) {
    return !!this.card && this.card.gotId >= id
  }
  isAwardClaimable(id: number) {
    return this.card?.canId === id
  }
  getAwardState(id: number): AwardState {
    const isFirst = id === gameData.templates.openYBPlanTemplateList.monthInvestFirstId
    if (!this.hasInvested()) return 'forSale'
    if (isFirst) return this.isFirstCanGet() ? 'claimable' : 'claimed'
    if (this.hasGotAward(id)) return 'claimed'
    return this.isAwardClaimable(id) ? 'claimable' : 'locked'
  }
  canGetAnyAward() {
    return this.isFirstCanGet() || (!!this.card && this.card.canId !== this.card.gotId)
  }

  request() {
    app.selfDataMessageSender.sendMonthPlan(MonthCardOrder.ask)
  }
  invest() {
    app.selfDataMessageSender.sendMonthPlan(MonthCardOrder.buy)
  }
  getAward(id: number) {
    app.selfDataMessageSender.sendMonthGetAward(id)
  }

  resetData() {
    this.card = undefined
  }
}
