import { bool, byte, int, long, short } from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../player/playerName'

/** A member of the own team. Includes the own role. */
export class TeamMemberInfo extends record({
  roleId: long,
  /** In seconds. */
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
