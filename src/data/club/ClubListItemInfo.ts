import { byte, int, long, short, ubyte } from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../player/playerName'

/** A guild's public data. */
export class ClubListItemInfo extends record({
  serverId: short,
  clubId: long,
  clubName: playerName,
  clubLevel: short,
  rank: short,
  fightPower: int,
  memberNum: ubyte,
  /** The leader's rank title. */
  touxian: byte,
  extraId: long,
  leaderName: playerName,
  /** 1 = applications are accepted automatically. */
  autoInCondition: byte,
  /** Level in the guild league. */
  matchLevel: short,
}) {}
