import { byte, int, text } from '../../core/kinds'
import { record } from '../../core/record'

/** Somebody in the ranking of one dungeon. */
export class RankBriefRecord extends record({ rankerName: text, missionId: int, vipLevel: byte }) {
  /** From 1 on. */
  rank = 0
}
