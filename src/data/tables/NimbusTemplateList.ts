import { KeyedTemplateList } from './KeyedTemplateList'
import { NimbusTemplateInfo } from './NimbusTemplateInfo'

export class NimbusTemplateList extends KeyedTemplateList<typeof NimbusTemplateInfo> {
  constructor() {
    super(NimbusTemplateInfo, ({ level }) => level)
  }

  // Part of the agreed interface, not called yet

  get length() {
    return this.records.size
  }
  getTempInfo(level: number) {
    return this.records.get(level)
  }
}
