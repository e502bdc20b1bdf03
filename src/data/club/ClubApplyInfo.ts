import { byte, int, long, short } from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../player/playerName'
import { CAREERSEXTYPE } from '../types/CareerSexType'

/** A player who wants to join the own guild. */
export class ClubApplyInfo extends record({
  serverId: short,
  roleId: long,
  name: playerName,
  level: short,
  career: byte,
  careerLv: byte,
  vipLevel: byte,
  touXian: short,
  fightPower: int,
}) {
  // Part of the agreed interface, not called yet

  isMale() {
    return CAREERSEXTYPE.isMale(this.career)
  }
}
