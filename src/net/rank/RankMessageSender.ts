import { app, gameData } from '../../core/app'
import { CopyRankAnswer, CopyRankRequest, RankListAnswer, RankListRequest, RankRefreshAnswer } from './rankMessages'

/** The rankings of players. */
export class RankMessageSender {
  add() {
    const { messageManager } = app
    const { rankInfo } = gameData
    messageManager.handle(RankRefreshAnswer, () => rankInfo.onRankRefreshNotice())
    messageManager.handle(RankListAnswer, (answer) => rankInfo.updateRankList(answer))
    messageManager.handle(CopyRankAnswer, (answer) => rankInfo.parseRankList(answer))
  }

  /** Pages count from 1. */
  sendReqRankList(type: number, page: number, count: number) {
    app.messageManager.request(RankListRequest, { type, page, count })
  }

  // Part of the agreed interface, not called yet

  sendReqCopyRankList(copyId: number, page: number, count: number) {
    app.messageManager.request(CopyRankRequest, { copyId, page, count })
  }
}
