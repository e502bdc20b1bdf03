import { byte, long, short } from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../player/playerName'

/** A guild in the ranking of the contest. */
export class ClubTotalRankInfo extends record({
  clubId: long,
  rank: byte,
  /** Wins in a row. */
  winTimes: short,
  clubName: playerName,
}) {}
