import { ActivityJoinPanel } from './ActivityJoinPanel'
import { OffLineAwardPanel } from './OffLineAwardPanel'

export const dailyPopups = [
  { panelKey: 'ActivityJoinPanel', panelClass: ActivityJoinPanel },
  { panelKey: 'OffLineAwardPanel', panelClass: OffLineAwardPanel },
] as const
