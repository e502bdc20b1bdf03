import { panelClassType } from '../../data/types/PanelClassType'
import type { PanelInfo } from '../../ui/panels/PanelManager'
import { WorldMapPanel } from './WorldMapPanel'

export const worldMapPopups = [
  { panelKey: panelClassType.worldMapPanel, panelClass: WorldMapPanel },
] as const satisfies readonly PanelInfo[]
