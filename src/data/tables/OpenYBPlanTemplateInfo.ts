import { byte, short, text } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows } from './textKinds'

export const planFields = { id: short, type: byte, maxLevel: short, needLv: short }

/** An award of the investments: a step of the ingot plan, which pays by tier, or a day of the month card. */
export class OpenYBPlanTemplateInfo extends record({
  ...planFields,
  /** Rows of tier and ingots; of the month card the one number. */
  awards: intRows,
  description: text,
}) {
  /** By tier: the award with all earlier ones. */
  readonly accAwardList: Record<number, number> = {}

  getAwardMoney(planLevel: number) {
    return Math.max(0, this.awards.find(([tier]) => tier === planLevel)?.[1] ?? 0)
  }
  getMonthAward() {
    return this.awards[0]?.[0] ?? 0
  }

  // Agreed on, not used yet

  getAccAwardMoney(planLevel: number) {
    return Math.max(0, this.accAwardList[planLevel] ?? 0)
  }
}
