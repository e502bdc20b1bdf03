import type { PanelInfo } from '../../ui/panels/PanelManager'
import { ActivityJoinPanel } from './ActivityJoinPanel'
import { OffLineAwardPanel } from './OffLineAwardPanel'

export const dailyPopups: PanelInfo[] = [
  { panelKey: 'ActivityJoinPanel', panelClass: ActivityJoinPanel },
  { panelKey: 'OffLineAwardPanel', panelClass: OffLineAwardPanel },
]
