import { byte, int, long, short, ubyte } from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../player/playerName'

/** A guild as everybody sees it. */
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
  /** 1: applications are accepted without asking. */
  autoInCondition: byte,
  /** Its level in the guild league. */
  matchLevel: short,
}) {}
