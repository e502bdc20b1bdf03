import { KeyedTemplateList } from './KeyedTemplateList'
import { NewlyGuideEffTempInfo } from './NewlyGuideEffTempInfo'

export class NewlyGuideEffTemplateList extends KeyedTemplateList<typeof NewlyGuideEffTempInfo> {
  constructor() {
    super(NewlyGuideEffTempInfo, ({ id }) => id)
  }

  getTemplate(id: number) {
    return this.records.get(id)
  }
}
