import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import {
  ActivityIconAnswer,
  ActivityIconsAnswer,
  ClientTextRequest,
  EscortAcceptAnswer,
  EscortAcceptRequest,
  EscortCountsAnswer,
  EscortCountsRequest,
  EscortResultAnswer,
  ItemIndexRequest,
  ItemTypeRequest,
  SignRequest,
  SignStateAnswer,
  Task24041Answer,
  TaskItemsAnswer,
  TransferRequest,
  WorldMapPlayersAnswer,
} from './worldMessages'

/** The escort, and requests that belong to no other feature. */
export const worldRequests = {
  sendHuSongAccept(taskId: number) {
    app.messageManager.request(EscortAcceptRequest, { taskId })
  },
  sendReqHuSongInfo(operation: number, value: number) {
    app.messageManager.request(EscortCountsRequest, { operation, value })
  },
  oneKeyComplete() {
    app.messageManager.request(TransferRequest, {})
  },
  sendItemIndexRequest(itemId: number, index: number) {
    app.messageManager.request(ItemIndexRequest, { itemId, index })
  },
  sendItemTypeRequest(type: number) {
    app.messageManager.request(ItemTypeRequest, { type })
  },
  sendClientText(type: number, text: string) {
    app.messageManager.request(ClientTextRequest, { type, text })
  },
  sendRequest20526() {
    app.messageManager.request(SignRequest, {})
  },
}

export function handleWorldAnswers() {
  const { messageManager, eventBus } = app
  messageManager.handle(EscortAcceptAnswer, ({ success }) => onEscortAccepted(success))
  messageManager.handle(EscortCountsAnswer, (counts) => gameData.huSongInfo.readHuSongCounts(counts))
  messageManager.handle(EscortResultAnswer, (result) => gameData.huSongInfo.readHuSongResult(result))
  messageManager.handle(ActivityIconsAnswer, ({ icons }) => gameData.activityIconInfo.initActivityIcons(icons))
  messageManager.handle(ActivityIconAnswer, (icon) => gameData.activityIconInfo.updateActivityIcon(icon))
  messageManager.handle(SignStateAnswer, ({ sign }) => gameData.signStateInfo.updateInfo(sign))
  messageManager.handle(WorldMapPlayersAnswer, ({ players }) => gameData.worldMapInfo.updateOtherPlayerList(players))
  messageManager.handle(TaskItemsAnswer, ({ kind, items }) => {
    const pairs = items.map(({ templateId, count }) => [templateId, count] as const)
    eventBus.announce(gameData.eventTypes.common_taskItemsNotice, [kind, pairs])
  })
  messageManager.handle(Task24041Answer, () => {})
}

/** Sends the player to the NPC where the escort ends. */
function onEscortAccepted(success: boolean) {
  const { eventTypes } = gameData
  say(success ? '成功接受任务' : '接受任务失败')
  if (!success) return
  app.eventBus.announce(eventTypes.husong_hidePanel)
  app.eventBus.announce(eventTypes.trigger_walkToNpc, gameData.templates.npcTemplateList.ESCORT_SUBMIT_NPC_ID)
}
