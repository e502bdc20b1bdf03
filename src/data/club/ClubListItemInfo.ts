import { byte, int, long, short, text, ubyte } from '../../core/kinds'
import { record } from '../../core/record'

/** A guild as everybody sees it. */
export class ClubListItemInfo extends record({
  serverId: short,
  clubId: long,
  clubName: text,
  clubLevel: short,
  rank: short,
  fightPower: int,
  memberNum: ubyte,
  /** Of the leader. */
  touxian: byte,
  extraId: long,
  leaderName: text,
  /** 1: applications are accepted without asking. */
  autoInCondition: byte,
  /** Of the guild league. */
  matchLevel: short,
}) {}
