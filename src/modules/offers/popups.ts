import type { PanelInfo } from '../../ui/panels/PanelManager'
import { ActivityAlertPanel } from './ActivityAlertPanel'

export const offerPopups: PanelInfo[] = [{ panelKey: 'ActivityAlertPanel', panelClass: ActivityAlertPanel }]
