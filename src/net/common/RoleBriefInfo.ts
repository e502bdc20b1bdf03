import { byte, int, long, short, text } from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../../data/player/playerName'
import { CAREERSEXTYPE } from '../../data/types/CareerSexType'

/** One of the account's roles on a server. */
export class RoleBriefInfo extends record({
  roleId: long,
  level: int,
  account: text,
  nickName: playerName,
  serverId: short,
  careerSex: byte,
  immortalRank: byte,
}) {
  // Part of the agreed interface, not called yet

  isMale() {
    return CAREERSEXTYPE.isMale(this.careerSex)
  }
}
