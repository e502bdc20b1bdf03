import { OrderedTemplateList } from './OrderedTemplateList'
import { SuitLevelTemplateInfo } from './SuitLevelTemplateInfo'

const JEWELLERY = 1

export class SuitLevelTemplateList extends OrderedTemplateList<typeof SuitLevelTemplateInfo> {
  constructor() {
    super(SuitLevelTemplateInfo)
  }

  /** Returns the tiers of a suit. For jewellery they do not depend on the stage. */
  getLstByType(suitType: number, type: number, stage: number) {
    return this.recordsInOrder.filter(
      (tier) => tier.suitType === suitType && tier.type === type && (suitType === JEWELLERY || tier.stage === stage),
    )
  }
}
