import type { PanelInfo } from '../../ui/panels/PanelManager'
import { ActivityJoinPanel } from './ActivityJoinPanel'

export const dailyPopups: PanelInfo[] = [{ panelKey: 'ActivityJoinPanel', panelClass: ActivityJoinPanel }]
