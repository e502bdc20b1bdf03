import { KeyedTemplateList } from './KeyedTemplateList'
import { PartnerBreakTemplateInfo } from './PartnerBreakTemplateInfo'

/** Levels without a row need no breakthrough. */
export class PartnerBreakTemplateList extends KeyedTemplateList<typeof PartnerBreakTemplateInfo> {
  constructor() {
    super(PartnerBreakTemplateInfo, ({ level }) => level)
  }

  getItem(level: number) {
    return this.records.get(level)
  }
  /** Returns all records in ascending order. */
  getArrayList() {
    return [...this.records.values()]
  }
}
