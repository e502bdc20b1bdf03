import { gameData } from '../../core/app'
import { COMMONSTATICTYPE } from '../types/CommonStaticType'
import { UpgSysDevelopInfo } from './UpgSysDevelopInfo'

export class UpgSysSheathInfo extends UpgSysDevelopInfo {
  readonly type = COMMONSTATICTYPE.style_Sword
  readonly useItemTempIdList = [177001, 177002, 177003]
  level = -1

  get nextLevelInfo() {
    const { sheathTemplateList } = gameData.templates
    return sheathTemplateList.getInfoByLevelAndType(this.level + 1, sheathTemplateList.sheathType)
  }
}
