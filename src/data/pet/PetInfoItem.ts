import { gameData } from '../../core/app'
import { bool, byte, int } from '../../core/kinds'
import { record } from '../../core/record'

/** A companion pet that the own player has, or had. */
export class PetInfoItem extends record({
  /** The row of the pet table. */
  id: byte,
  /** Seconds of the server's clock; 0 never. */
  endTime: int,
  /** Follows the player. */
  isPlay: bool,
  /** Picks up drops. */
  isAutoPick: bool,
  /** Its upgraded form has taken its place. */
  isBan: bool,
  /** The upgraded form wears its look. */
  lookApplied: bool,
}) {
  isNotExpired() {
    return this.endTime === 0 || this.secondsLeft > 0
  }
  /** Whether more than a day is left. Otherwise the player may extend it. */
  isEnoughTime() {
    return this.secondsLeft > gameData.serverTime.secondsPerDay
  }
  private get secondsLeft() {
    return this.endTime - gameData.serverTime.getServerTimeSec()
  }
}
