import { OrderedTemplateList } from './OrderedTemplateList'
import { ResCoverTemplateInfo } from './ResCoverTemplateInfo'

export class ResCoverTemplateList extends OrderedTemplateList<typeof ResCoverTemplateInfo> {
  /** The type of the time spent offline. */
  readonly TypeOffline = 5

  constructor() {
    super(ResCoverTemplateInfo)
  }

  getTabListInfo(id: number) {
    return this.recordsInOrder.findLast((offer) => offer.id === id)
  }
  getList(): readonly ResCoverTemplateInfo[] {
    return this.recordsInOrder
  }
}
