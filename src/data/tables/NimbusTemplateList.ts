import { KeyedTemplateList } from './KeyedTemplateList'
import { NimbusTemplateInfo } from './NimbusTemplateInfo'

export class NimbusTemplateList extends KeyedTemplateList<typeof NimbusTemplateInfo> {
  constructor() {
    super(NimbusTemplateInfo, ({ level }) => level)
  }

  // Agreed on, not used yet

  get length() {
    return this.records.size
  }
  getTempInfo(level: number) {
    return this.records.get(level)
  }
}
