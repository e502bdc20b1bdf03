import { gameData } from '../../core/app'
import { bool, byte, int, long, short } from '../../core/kinds'
import { record } from '../../core/record'
import { clubName, playerName } from '../player/playerName'

/** A player in one of the lists. */
export class FriendItemInfo extends record({
  roleId: long,
  name: playerName,
  level: short,
  career: byte,
  careerLv: byte,
  serverId: short,
  vipId: byte,
  online: bool,
  fightValue: int,
  touxian: short,
  // In seconds
  contactTime: int,
  enemyTime: int,
  clubName,
}) {
  setOnlineState(online: boolean) {
    this.online = online
    gameData.friendInfo.announce(gameData.eventTypes.common_friendOnlineUpdate, [this.roleId, online])
  }
}
