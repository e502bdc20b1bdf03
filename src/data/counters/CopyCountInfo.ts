import { byte, int, short, ubyte } from '../../core/kinds'
import { record } from '../../core/record'

/** The server's counters for the own player in one dungeon. */
export class CopyCountInfo extends record({
  copyId: int,
  enterCount: int,
  /** Start of the wait for the next entry, in seconds by the server's clock. 0 = no wait. */
  lastEnterTime: int,
  /** Highest mission that was reached. 0 = none. */
  maxMissionId: int,
  maxMissionDay: int,
  /** Additional entries that were bought. */
  currentVipBuyCount: byte,
  /** Additional entries from items. */
  userItemAddCount: short,
  /** Stars of the best result. */
  maxMissionStar: ubyte,
}) {
  constructor(copyId = 0) {
    super({
      copyId,
      enterCount: 0,
      lastEnterTime: 0,
      maxMissionId: 0,
      maxMissionDay: 0,
      currentVipBuyCount: 0,
      userItemAddCount: 0,
      maxMissionStar: 0,
    })
  }
}
