import { KeyedTemplateList } from './KeyedTemplateList'
import { SevenDayTemplateInfo } from './SevenDayTemplateInfo'

export class SevenDayTemplateList extends KeyedTemplateList<typeof SevenDayTemplateInfo> {
  constructor() {
    super(SevenDayTemplateInfo, ({ day }) => day)
  }

  /** By day. */
  getList(): ReadonlyMap<number, SevenDayTemplateInfo> {
    return this.records
  }
}
