import type { PanelInfo } from '../../ui/panels/PanelManager'
import { WeaponStoneNoticePanel } from './WeaponStoneNoticePanel'
import { WeaponStoneUpPanel } from './WeaponStoneUpPanel'

export const weaponPopups = [
  { panelKey: 'WeaponStoneNoticePanel', panelClass: WeaponStoneNoticePanel },
  { panelKey: 'WeaponStoneUpPanel', panelClass: WeaponStoneUpPanel },
] as const satisfies readonly PanelInfo[]
