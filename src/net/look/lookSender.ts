import { app, gameData } from '../../core/app'
import { sayText } from '../../core/say'
import { LookAnswer, LookDetailAnswer, LookOfflineAnswer, LookRequest } from './lookMessages'

export const lookRequests = {
  /** Opens the window of the player, or the tip of one worn item. */
  sendLookPlayer(roleId: number, serverId: number, showItemId = 0) {
    if (roleId === gameData.selfPlayerInfo.roleId) return sayText('CommonMessageSender.text1')
    app.messageManager.request(LookRequest, { roleId, serverId, showItemId })
  },
}

export function handleLookAnswers() {
  const { messageManager, eventBus } = app
  const { eventTypes, lookInfo } = gameData
  messageManager.handle(LookAnswer, (answer) => {
    lookInfo.initData(answer)
    if (answer.showItemId) lookInfo.showEquipTip(answer.showItemId)
    else eventBus.announce(eventTypes.common_look_player)
  })
  messageManager.handle(LookOfflineAnswer, () => sayText('LookInfo.text1'))
  messageManager.handle(LookDetailAnswer, () => eventBus.announce(eventTypes.look_playerDetailUpdate))
}
