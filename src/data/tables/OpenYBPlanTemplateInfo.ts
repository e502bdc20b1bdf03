import { byte, short, text } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows } from './textKinds'

export const planFields = { id: short, type: byte, maxLevel: short, needLv: short }

/** An award for investing: a step of the ingot plan, which has several tiers, or a day of the month card. */
export class OpenYBPlanTemplateInfo extends record({
  ...planFields,
  /** Rows of tier and ingots. For the month card, a single number. */
  awards: intRows,
  description: text,
}) {
  /** The sum of this award and all earlier ones, by tier. */
  readonly accAwardList: Record<number, number> = {}

  getAwardMoney(planLevel: number) {
    return Math.max(0, this.awards.find(([tier]) => tier === planLevel)?.[1] ?? 0)
  }
  getMonthAward() {
    return this.awards[0]?.[0] ?? 0
  }

  // Part of the agreed interface, not called yet

  getAccAwardMoney(planLevel: number) {
    return Math.max(0, this.accAwardList[planLevel] ?? 0)
  }
}
