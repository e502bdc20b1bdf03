import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'

/** Red packets that rise over the map. */
export class SceneHongbaoInfo extends EventDispatcher {
  /** From kind 1 on there are some; with 0 they are gone. */
  readHongbaoRainNotice(kind: number) {
    this.announce(gameData.eventTypes.hongbao_rainNotice, kind)
  }
  /** The answer to a claim. */
  readHongbaoStateByte(state: number) {
    this.announce(gameData.eventTypes.hongbao_stateNotice, state)
  }
}
