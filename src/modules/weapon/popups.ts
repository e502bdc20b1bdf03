import { WeaponStoneNoticePanel } from './WeaponStoneNoticePanel'
import { WeaponStoneUpPanel } from './WeaponStoneUpPanel'

export const weaponPopups = [
  { panelKey: 'WeaponStoneNoticePanel', panelClass: WeaponStoneNoticePanel },
  { panelKey: 'WeaponStoneUpPanel', panelClass: WeaponStoneUpPanel },
] as const
