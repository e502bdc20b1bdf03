import { byte, long, short, text } from '../../core/kinds'
import { record } from '../../core/record'

/** A guild in the ranking of the contest. */
export class ClubTotalRankInfo extends record({
  clubId: long,
  rank: byte,
  /** In a row. */
  winTimes: short,
  clubName: text,
}) {}
