import { KeyedTemplateList } from './KeyedTemplateList'
import { StrengthTemplateInfo } from './StrengthTemplateInfo'

export class StrengthTemplateList extends KeyedTemplateList<typeof StrengthTemplateInfo> {
  constructor() {
    super(StrengthTemplateInfo, ({ strengthLevel }) => strengthLevel)
  }

  getInfo(level: number) {
    return this.records.get(level)
  }
}
