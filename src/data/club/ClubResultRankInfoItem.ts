import { byte, int, long, short } from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../player/playerName'

/** How somebody has fought in a battle of the contest. */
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
  /** Comes on top of the score. */
  otherExp: int,
}) {}
