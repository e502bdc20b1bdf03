import { app, gameData } from '../../core/app'
import type { AwardState } from './AwardState'

/** What a request for the card does. */
export const MonthCardOrder = { ask: 0, buy: 1 } as const

interface MonthCard {
  /** 0 before it is bought. */
  day: number
  /** The award that was claimed last. */
  gotId: number
  /** Not 0 while the first award can be claimed. */
  firstId: number
  /** The award that can be claimed now. */
  canId: number
}

/** A card that brings ingots day by day for a month. */
export class OpenMonthInvestInfo {
  /** None before it is bought. */
  private card: MonthCard | undefined

  /** Only the first counts. */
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
