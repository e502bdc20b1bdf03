import { FriendApplyListPanel } from './FriendApplyListPanel'

export const shejiaoPopups = [{ panelKey: 'FriendApplyListPanel', panelClass: FriendApplyListPanel }] as const
