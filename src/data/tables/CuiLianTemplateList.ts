import { CuiLianTemplateInfo } from './CuiLianTemplateInfo'
import { KeyedTemplateList } from './KeyedTemplateList'

export class CuiLianTemplateList extends KeyedTemplateList<typeof CuiLianTemplateInfo> {
  constructor() {
    super(CuiLianTemplateInfo, ({ level }) => level)
  }

  get MAX_LV() {
    return this.highest
  }
  getInfo(level: number) {
    return this.records.get(level)
  }
}
