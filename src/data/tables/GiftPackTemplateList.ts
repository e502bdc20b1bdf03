import { GiftPackTemplateInfo } from './GiftPackTemplateInfo'
import { OrderedTemplateList } from './OrderedTemplateList'

export class GiftPackTemplateList extends OrderedTemplateList<typeof GiftPackTemplateInfo> {
  constructor() {
    super(GiftPackTemplateInfo)
  }

  // Part of the agreed interface, not called yet

  getInfoByIndex(index: number) {
    return this.recordsInOrder[index]
  }
  getList() {
    return this.recordsInOrder
  }
}
