import { COMMONSTATICTYPE } from '../types/CommonStaticType'
import { HorseStrengthenTemplateInfo } from './HorseStrengthenTemplateInfo'
import { KeyedTemplateList } from './KeyedTemplateList'
import { pairKey } from './pairKey'

export class HorseStrengthenTemplateList extends KeyedTemplateList<typeof HorseStrengthenTemplateInfo> {
  constructor() {
    super(HorseStrengthenTemplateInfo, ({ type, level }) => pairKey(type, level))
  }

  getTempInfo(type: number, level: number) {
    return this.records.get(pairKey(type, level))
  }
  getHorseTempInfo(level: number) {
    return this.getTempInfo(COMMONSTATICTYPE.style_Horse, level)
  }
  getPartnerTempInfo(level: number) {
    return this.getTempInfo(COMMONSTATICTYPE.style_Partner, level)
  }
}
