import { CostTemplateInfo } from './CostTemplateInfo'
import { KeyedTemplateList } from './KeyedTemplateList'

export class CostTemplateList extends KeyedTemplateList<typeof CostTemplateInfo> {
  // Ids of the VIP cards
  readonly VipZhizun = 166
  readonly VipWhiteGold = 167
  readonly VipYellowGold = 168
  /** The price of one token for hunting equipment, in ingots. `lwPrice` is the price for dragon patterns. */
  readonly jpPrice = 20
  readonly lwPrice = 150

  constructor() {
    super(CostTemplateInfo, ({ id }) => id)
  }

  getCostInfo(id: number) {
    return this.records.get(id)
  }
  getValue(id: number, defaultValue = 0) {
    return this.getCostInfo(id)?.value ?? defaultValue
  }
}
