import { KeyedTemplateList } from './KeyedTemplateList'
import { TriggersTemplateInfo } from './TriggersTemplateInfo'

export class TriggersTemplateList extends KeyedTemplateList<typeof TriggersTemplateInfo> {
  constructor() {
    super(TriggersTemplateInfo, ({ id }) => id)
  }

  getInfo(id: number) {
    return this.records.get(id)
  }
}
