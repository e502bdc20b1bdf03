import type { PanelInfo } from '../../ui/panels/PanelManager'
import { SevenDayLoginPanel } from './SevenDayLoginPanel'

export const sevenDayPopups: PanelInfo[] = [{ panelKey: 'SevenDayLoginPanel', panelClass: SevenDayLoginPanel }]
