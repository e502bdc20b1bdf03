import { gameData } from '../../core/app'
import { bool, byte, int } from '../../core/kinds'
import { record } from '../../core/record'

/** A companion pet that the own player has or had. */
export class PetInfoItem extends record({
  /** Id in the pet table. */
  id: byte,
  /** In seconds, by the server's clock. 0 = never. */
  endTime: int,
  /** Whether it follows the player. */
  isPlay: bool,
  /** Whether it picks up drops. */
  isAutoPick: bool,
  /** Whether its upgraded form has replaced it. */
  isBan: bool,
  /** Whether the upgraded form wears this pet's look. */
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
