import type { PanelInfo } from '../../ui/panels/PanelManager'
import { ClubModifyPowerPanel } from './ClubModifyPowerPanel'
import { ClubWarcraftResualtPanel } from './contest/ClubWarcraftResualtPanel'
import { ClubZBJZJGPanel } from './contest/ClubZBJZJGPanel'

export const clubPopups = [
  { panelKey: 'ClubModifyPowerPanel', panelClass: ClubModifyPowerPanel },
  { panelKey: 'ClubWarcraftResualtPanel', panelClass: ClubWarcraftResualtPanel },
  { panelKey: 'ClubZBJZJGPanel', panelClass: ClubZBJZJGPanel },
] as const satisfies readonly PanelInfo[]
