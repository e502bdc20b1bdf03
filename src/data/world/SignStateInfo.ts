import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'

/** The latest state of signing in, from the server. */
export class SignStateInfo extends EventDispatcher {
  sign = 0

  updateInfo(sign: number) {
    this.sign = sign
    this.announce(gameData.eventTypes.sign_stateUpdate)
  }

  resetData() {
    this.resetTo(new SignStateInfo())
  }
}
