import { KeyedTemplateList } from './KeyedTemplateList'
import { XiLianTemplateInfo } from './XiLianTemplateInfo'

export class XiLianTemplateList extends KeyedTemplateList<typeof XiLianTemplateInfo> {
  constructor() {
    super(XiLianTemplateInfo, ({ category }) => category)
  }

  getInfo(category: number) {
    return this.records.get(category)
  }
}
