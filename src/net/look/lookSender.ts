import { app, gameData } from '../../core/app'
import { LookAnswer, LookDetailAnswer, LookOfflineAnswer, LookRequest } from './lookMessages'

export const lookRequests = {
  /** Opens the window with the player, or the tip of one worn piece. */
  sendLookPlayer(roleId: number, serverId: number, showItemId = 0) {
    if (roleId === gameData.selfPlayerInfo.roleId) return say('CommonMessageSender.text1')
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
  messageManager.handle(LookOfflineAnswer, () => say('LookInfo.text1'))
  messageManager.handle(LookDetailAnswer, () => eventBus.announce(eventTypes.look_playerDetailUpdate))
}

function say(key: 'CommonMessageSender.text1' | 'LookInfo.text1') {
  app.tipManager.floatMessages.show(app.languagePack.getText(key))
}
