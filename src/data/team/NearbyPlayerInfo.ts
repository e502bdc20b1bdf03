import { byte, int, long, mapped, short } from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../player/playerName'

/** Somebody who can be invited. */
export class NearbyPlayerInfo extends record({
  roleId: long,
  fightValue: int,
  level: short,
  touxian: byte,
  nickName: playerName,
  clubName: mapped(
    playerName,
    (name) => name || '无',
    (name: string) => name,
  ),
  career: byte,
  careerLv: byte,
}) {}
