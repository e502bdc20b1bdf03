import type { PanelInfo } from '../../ui/panels/PanelManager'
import { FriendApplyListPanel } from './FriendApplyListPanel'

export const shejiaoPopups = [
  { panelKey: 'FriendApplyListPanel', panelClass: FriendApplyListPanel },
] as const satisfies readonly PanelInfo[]
