import { CollectTemplateInfo } from './CollectTemplateInfo'
import { KeyedTemplateList } from './KeyedTemplateList'

export class CollectTemplateList extends KeyedTemplateList<typeof CollectTemplateInfo> {
  constructor() {
    super(CollectTemplateInfo, ({ id }) => id)
  }

  getCollectById(id: number) {
    return this.records.get(id)
  }
  /** Why it must not be gathered; always 0, which is no reason. */
  canCollect(_id: number) {
    return 0
  }
}
