import { COMMONSTATICTYPE } from '../types/CommonStaticType'
import { UpgSysBaseInfo } from './UpgSysBaseInfo'

/** Clothes have looks only; the server never opens them. */
export class UpgSysClothInfo extends UpgSysBaseInfo {
  readonly type = COMMONSTATICTYPE.style_Fashion
}
