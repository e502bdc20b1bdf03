import { panelClassType } from '../../data/types/PanelClassType'
import { WorldMapPanel } from './WorldMapPanel'

export const worldMapPopups = [{ panelKey: panelClassType.worldMapPanel, panelClass: WorldMapPanel }] as const
