import { gameData } from '../../core/app'
import { ICONTYPE } from '../types/IconType'
import { IconBaseItemInfo } from './IconBaseItemInfo'

/** The icon of an activity that opens and ends at fixed times. */
export class IconActivityItemInfo extends IconBaseItemInfo {
  state = 0
  /** In seconds, by the server's clock. */
  private endTime = 0

  /** Takes the activity's state and the seconds until it changes. */
  override update(data?: readonly number[]) {
    if (!data) return
    const [state = 0, seconds = 0] = data
    this.state = state
    this.endTime = gameData.serverTime.getServerTimeSec() + seconds
  }

  override canShow() {
    return this.state !== ICONTYPE.end && super.canShow()
  }

  // Part of the agreed interface, not called yet

  getLeftSec() {
    return this.endTime - gameData.serverTime.getServerTimeSec()
  }
}
