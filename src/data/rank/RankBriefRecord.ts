import { byte, int } from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../player/playerName'

/** A player in the ranking of a single dungeon. */
export class RankBriefRecord extends record({ rankerName: playerName, missionId: int, vipLevel: byte }) {
  /** Starts at 1. */
  rank = 0
}
