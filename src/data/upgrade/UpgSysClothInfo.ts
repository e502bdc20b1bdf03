import { COMMONSTATICTYPE } from '../types/CommonStaticType'
import { UpgSysBaseInfo } from './UpgSysBaseInfo'

/** Clothes have only looks. The server never unlocks them as a system. */
export class UpgSysClothInfo extends UpgSysBaseInfo {
  readonly type = COMMONSTATICTYPE.style_Fashion
}
