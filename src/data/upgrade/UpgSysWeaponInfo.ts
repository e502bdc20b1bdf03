import { COMMONSTATICTYPE } from '../types/CommonStaticType'
import { UpgSysBaseInfo } from './UpgSysBaseInfo'

/** The divine weapon. Its level is in `FurnaceInfo`. */
export class UpgSysWeaponInfo extends UpgSysBaseInfo {
  readonly type = COMMONSTATICTYPE.style_ShenBing
}
