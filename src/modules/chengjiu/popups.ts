import type { PanelInfo } from '../../ui/panels/PanelManager'
import { ChengJiuSuccessPanel } from './ChengJiuSuccessPanel'

export const chengJiuPopups = [
  { panelKey: 'ChengJiuSuccessPanel', panelClass: ChengJiuSuccessPanel },
] as const satisfies readonly PanelInfo[]
