import { OpenDayTargetTemplateInfo } from './OpenDayTargetTemplateInfo'
import { OrderedTemplateList } from './OrderedTemplateList'

const FINAL = 8

export class OpenDayTargetTemplateList extends OrderedTemplateList<typeof OpenDayTargetTemplateInfo> {
  constructor() {
    super(OpenDayTargetTemplateInfo)
  }

  // Part of the agreed interface, not called yet

  /** Returns the targets of a day without the final one. */
  getRecordList(day: number) {
    return this.recordsInOrder.filter((target) => target.day === day && target.type !== FINAL)
  }
}
