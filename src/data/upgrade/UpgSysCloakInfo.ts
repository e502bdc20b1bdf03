import { gameData } from '../../core/app'
import { COMMONSTATICTYPE } from '../types/CommonStaticType'
import { UpgSysDevelopInfo } from './UpgSysDevelopInfo'

export class UpgSysCloakInfo extends UpgSysDevelopInfo {
  readonly type = COMMONSTATICTYPE.style_Cloak
  readonly useItemTempIdList = [176001, 176002, 176003]
  level = 1

  get nextLevelInfo() {
    const { sheathTemplateList } = gameData.templates
    return sheathTemplateList.getInfoByLevelAndType(this.level + 1, sheathTemplateList.cloakType)
  }
}
