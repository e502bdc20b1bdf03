import { bool, byte, int, long, short } from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../player/playerName'

/** A member of the own guild. Includes the own role. */
export class ClubMemberInfo extends record({
  serverId: short,
  roleId: long,
  name: playerName,
  level: short,
  memberValue1: int,
  fightPower: int,
  online: bool,
  /** Time of the last logout, in seconds. */
  offlineTime: int,
  /** One of `ClubJob`. */
  job: byte,
  vipLevel: byte,
  touXian: short,
  memberValue2: int,
  career: byte,
  careerLv: byte,
  /** The member's contribution of this week. */
  weekBanggong: int,
}) {}
