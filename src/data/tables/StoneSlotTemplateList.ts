import { KeyedTemplateList } from './KeyedTemplateList'
import { StoneSlotTemplateInfo } from './StoneSlotTemplateInfo'

export class StoneSlotTemplateList extends KeyedTemplateList<typeof StoneSlotTemplateInfo> {
  constructor() {
    super(StoneSlotTemplateInfo, ({ category }) => category)
  }

  getSlotTemplate(category: number) {
    return this.records.get(category)
  }
}
