import { KeyedTemplateList } from './KeyedTemplateList'
import { TouxianTemplateInfo } from './TouxianTemplateInfo'

export class TouxianTemplateList extends KeyedTemplateList<typeof TouxianTemplateInfo> {
  constructor() {
    super(TouxianTemplateInfo, ({ id }) => id)
  }

  getTempInfo(rank: number) {
    return this.records.get(rank)
  }

  // Part of the agreed interface, not called yet

  get length() {
    return this.records.size
  }
}
