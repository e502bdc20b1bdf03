import { HungupTemplateInfo } from './HungupTemplateInfo'
import { KeyedTemplateList } from './KeyedTemplateList'

export class HungupTemplateList extends KeyedTemplateList<typeof HungupTemplateInfo> {
  constructor() {
    super(HungupTemplateInfo, ({ level }) => level)
  }

  // Agreed on, not used yet

  getRecord(level: number) {
    return this.records.get(level)
  }
}
