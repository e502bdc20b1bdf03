import { bool, byte, int, long, short } from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../player/playerName'

/** Somebody of the own team, the own role too. */
export class TeamMemberInfo extends record({
  roleId: long,
  /** Seconds. */
  joinTime: int,
  serverId: short,
  touxian: byte,
  maxHp: int,
  hp: int,
  nickName: playerName,
  level: short,
  career: byte,
  careerLv: byte,
  posX: short,
  posY: short,
  fightValue: int,
  mapId: int,
  isOnline: bool,
}) {
  isLeader = false
}
