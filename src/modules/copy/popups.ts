import type { PanelInfo } from '../../ui/panels/PanelManager'
import { CopyExpDrugPanel } from './exp/CopyExpDrugPanel'
import { CopyExpGuWuPanel } from './exp/CopyExpGuWuPanel'

export const copyPopups: PanelInfo[] = [
  { panelKey: 'CopyExpDrugPanel', panelClass: CopyExpDrugPanel },
  { panelKey: 'CopyExpGuWuPanel', panelClass: CopyExpGuWuPanel },
]
