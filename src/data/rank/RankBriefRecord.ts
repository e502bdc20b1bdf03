import { byte, int } from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../player/playerName'

/** Somebody in the ranking of one dungeon. */
export class RankBriefRecord extends record({ rankerName: playerName, missionId: int, vipLevel: byte }) {
  /** From 1 on. */
  rank = 0
}
