import { KeyedTemplateList } from './KeyedTemplateList'
import { XiLianOpenLvTemplateInfo } from './XiLianOpenLvTemplateInfo'

export class XiLianOpenLvTemplateList extends KeyedTemplateList<typeof XiLianOpenLvTemplateInfo> {
  constructor() {
    super(XiLianOpenLvTemplateInfo, ({ category }) => category)
  }

  getInfo(category: number) {
    return this.records.get(category)
  }
}
