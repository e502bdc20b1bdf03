import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'

/** What the server last said about signing in. */
export class SignStateInfo extends EventDispatcher {
  sign = 0

  updateInfo(sign: number) {
    this.sign = sign
    this.announce(gameData.eventTypes.sign_stateUpdate)
  }

  resetData() {
    this.startAnew(new SignStateInfo())
  }
}
