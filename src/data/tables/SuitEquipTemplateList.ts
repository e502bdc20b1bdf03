import { CATEGORYTYPE } from '../types/CategoryType'
import { OrderedTemplateList } from './OrderedTemplateList'
import { SuitEquipTemplateInfo } from './SuitEquipTemplateInfo'

export class SuitEquipTemplateList extends OrderedTemplateList<typeof SuitEquipTemplateInfo> {
  constructor() {
    super(SuitEquipTemplateInfo)
  }

  /** Returns the conditions for a piece. For jewellery they do not depend on stage and career. */
  getInfo(type: number, category: number, stage: number, career: number) {
    const isJewellery = category >= CATEGORYTYPE.SHOUZHUO && category <= CATEGORYTYPE.XIANGLIAN
    return this.recordsInOrder.find(
      (row) =>
        row.type === type &&
        row.category === category &&
        (isJewellery || (row.stage === stage && row.career === career)),
    )
  }
}
