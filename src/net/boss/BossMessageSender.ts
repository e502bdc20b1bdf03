import { app, gameData } from '../../core/app'
import {
  BossAngerAnswer,
  BossAttentAnswer,
  BossAttentRequest,
  BossDropsAnswer,
  BossDropsRequest,
  BossOwnersAnswer,
  BossOwnersRequest,
  BossStatusAnswer,
  BossTireAnswer,
} from './bossMessages'

/** Bosses of the world, of the void realm and of the boss home. */
export class BossMessageSender {
  add() {
    const { messageManager } = app
    const { bossInfo } = gameData
    messageManager.handle(BossStatusAnswer, (status) => bossInfo.parseBossStatus(status))
    messageManager.handle(BossAttentAnswer, ({ bossIds }) => bossInfo.initAttentArr(bossIds))
    messageManager.handle(BossTireAnswer, ({ count }) => bossInfo.updateTire(count))
    messageManager.handle(BossDropsAnswer, ({ drops }) => bossInfo.parseDropRecord(drops))
    messageManager.handle(BossOwnersAnswer, (owners) => bossInfo.parseOwner(owners))
    messageManager.handle(BossAngerAnswer, ({ value }) => bossInfo.parseAngerValue(value))
  }

  /** Requests the owners of the bosses on the map. */
  sendGetBossInfo() {
    app.messageManager.request(BossOwnersRequest, {})
  }
  attentBoss(bossId: number, isFollowed: boolean) {
    app.messageManager.request(BossAttentRequest, { bossId, isFollowed })
  }
  askDropRecord() {
    app.messageManager.request(BossDropsRequest, {})
  }
}
