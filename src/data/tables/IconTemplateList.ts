import { IconTemplateInfo } from './IconTemplateInfo'
import { KeyedTemplateList } from './KeyedTemplateList'

export class IconTemplateList extends KeyedTemplateList<typeof IconTemplateInfo> {
  constructor() {
    super(IconTemplateInfo, ({ type }) => type)
  }

  getTempItemInfo(type: number) {
    return this.records.get(type)
  }
}
