import { KeyedTemplateList } from './KeyedTemplateList'
import { SevenDayTemplateInfo } from './SevenDayTemplateInfo'

export class SevenDayTemplateList extends KeyedTemplateList<typeof SevenDayTemplateInfo> {
  constructor() {
    super(SevenDayTemplateInfo, ({ day }) => day)
  }

  /** Returns the records by day. */
  getList(): ReadonlyMap<number, SevenDayTemplateInfo> {
    return this.records
  }
}
