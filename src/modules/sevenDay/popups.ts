import type { PanelInfo } from '../../ui/panels/PanelManager'
import { SevenDayLoginPanel } from './SevenDayLoginPanel'

export const sevenDayPopups = [
  { panelKey: 'SevenDayLoginPanel', panelClass: SevenDayLoginPanel },
] as const satisfies readonly PanelInfo[]
