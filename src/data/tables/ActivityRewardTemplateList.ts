import { ActivityRewardTemplateInfo } from './ActivityRewardTemplateInfo'
import { OrderedTemplateList } from './OrderedTemplateList'

export class ActivityRewardTemplateList extends OrderedTemplateList<typeof ActivityRewardTemplateInfo> {
  constructor() {
    super(ActivityRewardTemplateInfo)
  }

  getEntriesByType(type: number) {
    return this.recordsInOrder.filter((reward) => reward.type === type)
  }

  // Part of the agreed interface, not called yet

  getInfo(id: number) {
    return this.recordsInOrder.findLast((reward) => reward.id === id)
  }
}
