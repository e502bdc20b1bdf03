import type { PanelInfo } from '../../ui/panels/PanelManager'
import { CopyExpDrugPanel } from './exp/CopyExpDrugPanel'
import { CopyExpGuWuPanel } from './exp/CopyExpGuWuPanel'
import { CopyLongWenNewGetPanel } from './tower/CopyLongWenNewGetPanel'

export const copyPopups: PanelInfo[] = [
  { panelKey: 'CopyLongWenNewGetPanel', panelClass: CopyLongWenNewGetPanel },
  { panelKey: 'CopyExpDrugPanel', panelClass: CopyExpDrugPanel },
  { panelKey: 'CopyExpGuWuPanel', panelClass: CopyExpGuWuPanel },
]
