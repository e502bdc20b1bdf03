import { int, long, ubyte, ushort } from '../../core/kinds'
import { record } from '../../core/record'

/** One of the two guilds in a battle of the contest. */
export class ClubWarcraftInfoItem extends record({
  clubId: long,
  /** Number of its members on the map. */
  userNum: ushort,
  /** Number of strongholds that it holds. */
  judianNum: ubyte,
  score: int,
}) {
  constructor() {
    super({ clubId: 0, userNum: 0, judianNum: 0, score: 0 })
  }
}
