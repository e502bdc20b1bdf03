import { CuiLianTemplateInfo } from './CuiLianTemplateInfo'
import { KeyedTemplateList } from './KeyedTemplateList'

export class CuiLianTemplateList extends KeyedTemplateList<typeof CuiLianTemplateInfo> {
  constructor() {
    super(CuiLianTemplateInfo, ({ level }) => level)
  }

  get MAX_LV() {
    return Math.max(0, ...this.records.keys())
  }
  getInfo(level: number) {
    return this.records.get(level)
  }
}
