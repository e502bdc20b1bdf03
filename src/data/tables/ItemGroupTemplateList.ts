import { ItemGroupTemplateInfo } from './ItemGroupTemplateInfo'
import { OrderedTemplateList } from './OrderedTemplateList'

export class ItemGroupTemplateList extends OrderedTemplateList<typeof ItemGroupTemplateInfo> {
  constructor() {
    super(ItemGroupTemplateInfo)
  }

  // Part of the agreed interface, not called yet

  getRecord(id: number) {
    return this.recordsInOrder.find((group) => group.id === id)
  }
}
