import { KeyedTemplateList } from './KeyedTemplateList'
import { PartnerTemplateInfo } from './PartnerTemplateInfo'

export class PartnerTemplateList extends KeyedTemplateList<typeof PartnerTemplateInfo> {
  constructor() {
    super(PartnerTemplateInfo, ({ level }) => level)
  }

  getItem(level: number) {
    return this.records.get(level)
  }
}
