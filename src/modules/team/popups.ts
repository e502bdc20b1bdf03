import { TeamInviteSelfPanel } from './TeamInviteSelfPanel'
import { TeamManagerPanel } from './TeamManagerPanel'
import { TeamSurePanel } from './TeamSurePanel'

export const teamPopups = [
  { panelKey: 'TeamManagerPanel', panelClass: TeamManagerPanel },
  { panelKey: 'TeamInviteSelfPanel', panelClass: TeamInviteSelfPanel },
  { panelKey: 'TeamSurePanel', panelClass: TeamSurePanel },
] as const
