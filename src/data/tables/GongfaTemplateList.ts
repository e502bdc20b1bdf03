import { GongfaTemplateInfo } from './GongfaTemplateInfo'
import { KeyedTemplateList } from './KeyedTemplateList'

export class GongfaTemplateList extends KeyedTemplateList<typeof GongfaTemplateInfo> {
  constructor() {
    super(GongfaTemplateInfo, ({ level }) => level)
  }

  getItem(level: number) {
    return this.records.get(level)
  }
}
