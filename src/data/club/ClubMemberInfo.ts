import { bool, byte, int, long, short } from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../player/playerName'

/** Somebody of the own guild, the own role too. */
export class ClubMemberInfo extends record({
  serverId: short,
  roleId: long,
  name: playerName,
  level: short,
  memberValue1: int,
  fightPower: int,
  online: bool,
  /** The second at which the member left the game. */
  offlineTime: int,
  /** One of `ClubJob`. */
  job: byte,
  vipLevel: byte,
  touXian: short,
  memberValue2: int,
  career: byte,
  careerLv: byte,
  /** What the member has contributed this week. */
  weekBanggong: int,
}) {}
