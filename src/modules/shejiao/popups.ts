import type { PanelInfo } from '../../ui/panels/PanelManager'
import { FriendApplyListPanel } from './FriendApplyListPanel'

export const shejiaoPopups: PanelInfo[] = [{ panelKey: 'FriendApplyListPanel', panelClass: FriendApplyListPanel }]
