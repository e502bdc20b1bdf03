import { OpenDayTargetTemplateInfo } from './OpenDayTargetTemplateInfo'
import { OrderedTemplateList } from './OrderedTemplateList'

const FINAL = 8

export class OpenDayTargetTemplateList extends OrderedTemplateList<typeof OpenDayTargetTemplateInfo> {
  constructor() {
    super(OpenDayTargetTemplateInfo)
  }

  // Agreed on, not used yet

  /** Without the one that closes the day. */
  getRecordList(day: number) {
    return this.recordsInOrder.filter((target) => target.day === day && target.type !== FINAL)
  }
}
