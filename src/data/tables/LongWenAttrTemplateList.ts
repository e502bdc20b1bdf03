import { LongWenAttrTemplateInfo } from './LongWenAttrTemplateInfo'
import { OrderedTemplateList } from './OrderedTemplateList'

export class LongWenAttrTemplateList extends OrderedTemplateList<typeof LongWenAttrTemplateInfo> {
  constructor() {
    super(LongWenAttrTemplateInfo)
  }

  getAttrInfo(level: number, runeCategory: number) {
    return this.recordsInOrder.find((row) => row.level === level && row.runeCategory === runeCategory)
  }
}
