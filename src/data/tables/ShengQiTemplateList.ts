import { OrderedTemplateList } from './OrderedTemplateList'
import { ShengQiTemplateInfo } from './ShengQiTemplateInfo'

export class ShengQiTemplateList extends OrderedTemplateList<typeof ShengQiTemplateInfo> {
  constructor() {
    super(ShengQiTemplateInfo)
  }

  getInfo(type: number) {
    return this.recordsInOrder.findLast((artifact) => artifact.type === type)
  }

  // Part of the agreed interface, not called yet

  getList() {
    return this.recordsInOrder
  }
}
