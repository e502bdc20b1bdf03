import { byte, int, long, short } from '../../core/kinds'
import { record } from '../../core/record'
import { clubName, playerName } from '../player/playerName'

/** A player who can be invited. */
export class NearbyPlayerInfo extends record({
  roleId: long,
  fightValue: int,
  level: short,
  touxian: byte,
  nickName: playerName,
  clubName,
  career: byte,
  careerLv: byte,
}) {}
