import { FashionClosetTemplateInfo } from './FashionClosetTemplateInfo'
import { KeyedTemplateList } from './KeyedTemplateList'
import { pairKey } from './pairKey'

export class FashionClosetTemplateList extends KeyedTemplateList<typeof FashionClosetTemplateInfo> {
  constructor() {
    super(FashionClosetTemplateInfo, ({ type, level }) => pairKey(type, level))
  }

  getInfoByLevelAndType(level: number, type: number) {
    return this.records.get(pairKey(type, level))
  }
}
