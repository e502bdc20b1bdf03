import { COMMONSTATICTYPE } from '../types/CommonStaticType'
import { UpgSysBaseInfo } from './UpgSysBaseInfo'

/** The divine weapon; `FurnaceInfo` knows how far it has come. */
export class UpgSysWeaponInfo extends UpgSysBaseInfo {
  readonly type = COMMONSTATICTYPE.style_ShenBing
}
