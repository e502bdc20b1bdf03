import { LongWenExpTemplateInfo } from './LongWenExpTemplateInfo'
import { OrderedTemplateList } from './OrderedTemplateList'

export class LongWenExpTemplateList extends OrderedTemplateList<typeof LongWenExpTemplateInfo> {
  constructor() {
    super(LongWenExpTemplateInfo)
  }

  getExpInfo(level: number, quality: number) {
    return this.recordsInOrder.find((row) => row.level === level && row.quality === quality)
  }
}
