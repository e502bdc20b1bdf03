import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'

/** Red packets for each player. */
export const PACKETS = 3

/** Red packets that rise over the map. */
export class SceneHongbaoInfo extends EventDispatcher {
  /** Kind 0 = no packets left, any other = packets are rising. */
  readHongbaoRainNotice(kind: number) {
    this.announce(gameData.eventTypes.hongbao_rainNotice, kind)
  }
  /** The answer to a claim. */
  readHongbaoStateByte(state: number) {
    this.announce(gameData.eventTypes.hongbao_stateNotice, state)
  }
}
