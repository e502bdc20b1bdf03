import { GiftPackTemplateInfo } from './GiftPackTemplateInfo'
import { OrderedTemplateList } from './OrderedTemplateList'

export class GiftPackTemplateList extends OrderedTemplateList<typeof GiftPackTemplateInfo> {
  constructor() {
    super(GiftPackTemplateInfo)
  }

  // Agreed on, not used yet

  getInfoByIndex(index: number) {
    return this.recordsInOrder[index]
  }
  getList() {
    return this.recordsInOrder
  }
}
