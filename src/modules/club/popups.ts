import type { PanelInfo } from '../../ui/panels/PanelManager'
import { ClubModifyPowerPanel } from './ClubModifyPowerPanel'

export const clubPopups: PanelInfo[] = [{ panelKey: 'ClubModifyPowerPanel', panelClass: ClubModifyPowerPanel }]
