import { HungupTemplateInfo } from './HungupTemplateInfo'
import { KeyedTemplateList } from './KeyedTemplateList'

export class HungupTemplateList extends KeyedTemplateList<typeof HungupTemplateInfo> {
  constructor() {
    super(HungupTemplateInfo, ({ level }) => level)
  }

  // Part of the agreed interface, not called yet

  getRecord(level: number) {
    return this.records.get(level)
  }
}
