import { LongWenExchangeTemplateInfo } from './LongWenExchangeTemplateInfo'
import { OrderedTemplateList } from './OrderedTemplateList'

export class LongWenExchangeTemplateList extends OrderedTemplateList<typeof LongWenExchangeTemplateInfo> {
  constructor() {
    super(LongWenExchangeTemplateInfo)
  }
}
