import { MarketTypeTemplateInfo } from './MarketTypeTemplateInfo'
import { OrderedTemplateList } from './OrderedTemplateList'

export class MarketTypeTemplateList extends OrderedTemplateList<typeof MarketTypeTemplateInfo> {
  constructor() {
    super(MarketTypeTemplateInfo)
  }

  getRecordList() {
    return this.recordsInOrder
  }
}
