import { KeyedTemplateList } from './KeyedTemplateList'
import { pairKey } from './pairKey'
import { SheathTemplateInfo } from './SheathTemplateInfo'

export class SheathTemplateList extends KeyedTemplateList<typeof SheathTemplateInfo> {
  readonly sheathType = 1
  readonly cloakType = 2

  constructor() {
    super(SheathTemplateInfo, ({ type, level }) => pairKey(type, level))
  }

  getInfoByLevelAndType(level: number, type: number) {
    return this.records.get(pairKey(type, level))
  }
}
