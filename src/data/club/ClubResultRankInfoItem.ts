import { byte, int, long, short } from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../player/playerName'

/** A player's result in a battle of the contest. */
export class ClubResultRankInfoItem extends record({
  roleId: long,
  rank: short,
  /** The rank title. */
  userTitle: byte,
  roleName: playerName,
  killCount: short,
  deadCount: short,
  assistCount: short,
  score: int,
  /** Added to the score. */
  otherExp: int,
}) {}
