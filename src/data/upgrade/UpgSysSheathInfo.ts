import { COMMONSTATICTYPE } from '../types/CommonStaticType'
import { UpgSysDevelopInfo } from './UpgSysDevelopInfo'

export class UpgSysSheathInfo extends UpgSysDevelopInfo {
  readonly type = COMMONSTATICTYPE.style_Sword
  readonly useItemTempIdList = [177001, 177002, 177003]
  level = -1
}
