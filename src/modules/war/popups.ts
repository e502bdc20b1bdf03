import type { PanelInfo } from '../../ui/panels/PanelManager'
import { ManArenaBuyPanel } from './arena/ManArenaBuyPanel'
import { ManArenaMatchPanel } from './arena/ManArenaMatchPanel'
import { ManArenaPanel } from './arena/ManArenaPanel'

export const warPopups: PanelInfo[] = [
  { panelKey: 'ManArenaPanel', panelClass: ManArenaPanel },
  { panelKey: 'ManArenaBuyPanel', panelClass: ManArenaBuyPanel },
  { panelKey: 'ManArenaMatchPanel', panelClass: ManArenaMatchPanel },
]
