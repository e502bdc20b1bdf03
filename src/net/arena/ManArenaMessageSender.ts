import { app, gameData } from '../../core/app'
import type { SceneModule } from '../../scene/SceneModule'
import {
  ArenaAnswer,
  ArenaBuyRequest,
  ArenaClearWaitRequest,
  ArenaEnterRequest,
  ArenaJoinRequest,
  ArenaMatchAnswer,
  ArenaOpponentAnswer,
  ArenaOpponentRequest,
  ArenaRequest,
  ArenaResultRequest,
} from './arenaMessages'

/** The arena, where two players fight each other. */
export class ManArenaMessageSender {
  private sceneModule: SceneModule | undefined

  add() {
    const { manArenaInfo } = gameData
    app.messageManager.handle(ArenaAnswer, (answer) => manArenaInfo.applyUpdate(answer))
    app.messageManager.handle(ArenaMatchAnswer, (answer) => manArenaInfo.JoinReturn(answer))
    app.messageManager.handle(ArenaOpponentAnswer, (answer) => this.sceneModule?.messageSender.addArenaOpponent(answer))
  }
  /** Sets the scene that shows the opponent. */
  setSceneModule(sceneModule: SceneModule) {
    this.sceneModule = sceneModule
  }

  sendAskInfo() {
    app.messageManager.request(ArenaRequest, {})
  }
  sendBuyNum(count: number) {
    app.messageManager.request(ArenaBuyRequest, { count })
  }
  sendClearCD() {
    app.messageManager.request(ArenaClearWaitRequest, {})
  }
  /** `promotion` is one of `ArenaFight`. */
  sendJoin(promotion: number, rank: number) {
    app.messageManager.request(ArenaJoinRequest, { promotion, rank, unused: 0 })
  }
  /** Takes the player to the fight. */
  sendEnter() {
    app.messageManager.request(ArenaEnterRequest, {})
  }
  sendAskResult() {
    app.messageManager.request(ArenaResultRequest, {})
  }

  // Part of the agreed interface, not called yet

  sendAskScenePlayerInfo() {
    app.messageManager.request(ArenaOpponentRequest, {})
  }
}
