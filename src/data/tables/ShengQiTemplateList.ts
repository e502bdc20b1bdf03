import { OrderedTemplateList } from './OrderedTemplateList'
import { ShengQiTemplateInfo } from './ShengQiTemplateInfo'

export class ShengQiTemplateList extends OrderedTemplateList<typeof ShengQiTemplateInfo> {
  constructor() {
    super(ShengQiTemplateInfo)
  }

  getInfo(type: number) {
    return this.recordsInOrder.findLast((artifact) => artifact.type === type)
  }

  // Agreed on, not used yet

  getList() {
    return this.recordsInOrder
  }
}
