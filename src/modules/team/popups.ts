import type { PanelInfo } from '../../ui/panels/PanelManager'
import { TeamInviteSelfPanel } from './TeamInviteSelfPanel'
import { TeamManagerPanel } from './TeamManagerPanel'
import { TeamSurePanel } from './TeamSurePanel'

export const teamPopups: PanelInfo[] = [
  { panelKey: 'TeamManagerPanel', panelClass: TeamManagerPanel },
  { panelKey: 'TeamInviteSelfPanel', panelClass: TeamInviteSelfPanel },
  { panelKey: 'TeamSurePanel', panelClass: TeamSurePanel },
]
