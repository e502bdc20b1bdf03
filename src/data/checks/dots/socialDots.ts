import { gameData } from '../../../core/app'
import { PANELTABTYPE } from '../../types/PanelTabType'
import { POPUPTYPE } from '../../types/PopUpType'
import type { RedDot } from './RedDot'

/** Red dots for friend requests, mails and private messages. */
export function socialDots(): RedDot[] {
  const { chatInfo, friendInfo, mailInfo, eventTypes } = gameData
  return [
    {
      kind: POPUPTYPE.SHEJIAO_FRIEND,
      tab: PANELTABTYPE.friend,
      count: () => friendInfo.applyList.length,
      after: [[friendInfo, eventTypes.common_friendApplyUpdate]],
    },
    {
      kind: POPUPTYPE.SHEJIAO_MAIL,
      count: () => mailInfo.getUnhandledMailCount(),
      after: [[mailInfo, eventTypes.mainmenu_mailRedDot]],
    },
    {
      kind: POPUPTYPE.SHEJIAO_SILIAO,
      tab: PANELTABTYPE.friend,
      count: () => chatInfo.getTotalUnreadCount(),
      after: [[friendInfo, eventTypes.friendPrivateChatUpdate]],
    },
  ]
}
