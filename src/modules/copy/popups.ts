import { CopyExpDrugPanel } from './exp/CopyExpDrugPanel'
import { CopyExpGuWuPanel } from './exp/CopyExpGuWuPanel'
import { CopyComplatePanel } from './results/CopyComplatePanel'
import { CopyExpCompletePanel } from './results/CopyExpCompletePanel'
import { CopyFailedPanel } from './results/CopyFailedPanel'
import { CopySweepSuccessPanel } from './sweep/CopySweepSuccessPanel'
import { CopyLongWenNewGetPanel } from './tower/CopyLongWenNewGetPanel'

export const copyPopups = [
  { panelKey: 'CopyComplatePanel', panelClass: CopyComplatePanel },
  { panelKey: 'CopyExpCompletePanel', panelClass: CopyExpCompletePanel },
  { panelKey: 'CopyFailedPanel', panelClass: CopyFailedPanel },
  { panelKey: 'CopySweepSuccessPanel', panelClass: CopySweepSuccessPanel },
  { panelKey: 'CopyLongWenNewGetPanel', panelClass: CopyLongWenNewGetPanel },
  { panelKey: 'CopyExpDrugPanel', panelClass: CopyExpDrugPanel },
  { panelKey: 'CopyExpGuWuPanel', panelClass: CopyExpGuWuPanel },
] as const
