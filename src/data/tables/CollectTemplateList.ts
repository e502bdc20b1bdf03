import { CollectTemplateInfo } from './CollectTemplateInfo'
import { KeyedTemplateList } from './KeyedTemplateList'

export class CollectTemplateList extends KeyedTemplateList<typeof CollectTemplateInfo> {
  constructor() {
    super(CollectTemplateInfo, ({ id }) => id)
  }

  getCollectById(id: number) {
    return this.records.get(id)
  }
  /** Returns the reason why it cannot be gathered. Always 0, which means that it can. */
  canCollect(_id: number) {
    return 0
  }
}
