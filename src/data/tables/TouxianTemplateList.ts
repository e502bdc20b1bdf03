import { KeyedTemplateList } from './KeyedTemplateList'
import { TouxianTemplateInfo } from './TouxianTemplateInfo'

export class TouxianTemplateList extends KeyedTemplateList<typeof TouxianTemplateInfo> {
  constructor() {
    super(TouxianTemplateInfo, ({ id }) => id)
  }

  get length() {
    return this.records.size
  }
  getTempInfo(rank: number) {
    return this.records.get(rank)
  }
}
