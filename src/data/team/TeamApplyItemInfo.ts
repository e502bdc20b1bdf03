import { byte, int, long, short } from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../player/playerName'

/** A player who wants to join the own team. */
export class TeamApplyItemInfo extends record({
  roleId: long,
  touxian: byte,
  /** The career. */
  playerJob: byte,
  careerLv: byte,
  nickName: playerName,
  level: short,
  fightValue: int,
}) {}
