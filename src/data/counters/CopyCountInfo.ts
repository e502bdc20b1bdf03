import { byte, int, short, ubyte } from '../../core/kinds'
import { record } from '../../core/record'

/** What the server counts for the own player in one dungeon. */
export class CopyCountInfo extends record({
  copyId: int,
  enterCount: int,
  /** The server's second from which the wait for the next entry counts; 0 without one. */
  lastEnterTime: int,
  /** The highest mission reached; 0 for none. */
  maxMissionId: int,
  maxMissionDay: int,
  /** More entries: bought, and given by items. */
  currentVipBuyCount: byte,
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
