import { byte, kind, short, text, type WrittenOf } from '../../core/kinds'
import { reportOnce } from '../../core/log'
import { record } from '../../core/record'
import { KeyedTemplateList } from './KeyedTemplateList'
import { OpenYBPlanTemplateInfo, planFields } from './OpenYBPlanTemplateInfo'
import { peek } from './peek'

const INGOT_PLAN = 1
const MONTH_CARD = 2

/** The format of the other types, which have no awards. */
const WithoutAwards = record({ ...planFields, description: text })
const hasAwards = (type: number) => type === INGOT_PLAN || type === MONTH_CARD

const plan = kind(
  WithoutAwards.least,
  (from) => {
    const type = peek(from, () => {
      short.read(from)
      return byte.read(from)
    })
    if (hasAwards(type)) return OpenYBPlanTemplateInfo.read(from)
    return new OpenYBPlanTemplateInfo({ ...WithoutAwards.read(from), awards: [] })
  },
  (to, value: WrittenOf<typeof OpenYBPlanTemplateInfo>) =>
    (hasAwards(value.type) ? OpenYBPlanTemplateInfo : WithoutAwards).write(to, value),
)

export class OpenYBPlanTemplateList extends KeyedTemplateList<typeof plan> {
  readonly monthInvestPrice = 300
  /** The steps of the ingot plan by tier. */
  readonly ybInvestList: Record<number, OpenYBPlanTemplateInfo[]> = {}
  readonly monthInvestList: OpenYBPlanTemplateInfo[] = []
  /** The highest player level at which something of the ingot plan can still be claimed. */
  ybInvestMaxPlayerLevel = 0

  constructor() {
    super(plan, ({ id }) => id)
  }

  protected override add(step: OpenYBPlanTemplateInfo) {
    super.add(step)
    if (step.type === MONTH_CARD) this.monthInvestList.push(step)
    if (step.type !== INGOT_PLAN) return
    this.ybInvestMaxPlayerLevel = Math.max(this.ybInvestMaxPlayerLevel, step.maxLevel)
    for (const [tier = 0, award = 0] of step.awards) {
      this.ybInvestList[tier] ??= []
      const steps = this.ybInvestList[tier]
      step.accAwardList[tier] = award + (steps.at(-1)?.accAwardList[tier] ?? 0)
      steps.push(step)
    }
  }

  /** The tiers in ascending order. */
  get ybInvestLevelList() {
    return Object.keys(this.ybInvestList).map(Number)
  }
  get ybInvestMaxLevel() {
    return this.ybInvestLevelList.at(-1)
  }
  get monthInvestFirstId() {
    return this.monthInvestList[0]?.id
  }

  // Part of the agreed interface, not called yet

  get ybInvestMinLevel() {
    return this.ybInvestLevelList[0]
  }
  get monthInvestLastId() {
    return this.monthInvestList.at(-1)?.id
  }

  getTemplate(id: number) {
    const step = this.records.get(id)
    if (!step) reportOnce('Investment award without a record', id)
    return step
  }
}
