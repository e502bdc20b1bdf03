import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'

/** That rise for each player. */
export const PACKETS = 3

/** Red packets that rise over the map. */
export class SceneHongbaoInfo extends EventDispatcher {
  /** Kind 0 tells that they are gone, any other that there are some. */
  readHongbaoRainNotice(kind: number) {
    this.announce(gameData.eventTypes.hongbao_rainNotice, kind)
  }
  /** The answer to a claim. */
  readHongbaoStateByte(state: number) {
    this.announce(gameData.eventTypes.hongbao_stateNotice, state)
  }
}
