import { ClubModifyPowerPanel } from './ClubModifyPowerPanel'
import { ClubWarcraftResualtPanel } from './contest/ClubWarcraftResualtPanel'
import { ClubZBJZJGPanel } from './contest/ClubZBJZJGPanel'

export const clubPopups = [
  { panelKey: 'ClubModifyPowerPanel', panelClass: ClubModifyPowerPanel },
  { panelKey: 'ClubWarcraftResualtPanel', panelClass: ClubWarcraftResualtPanel },
  { panelKey: 'ClubZBJZJGPanel', panelClass: ClubZBJZJGPanel },
] as const
