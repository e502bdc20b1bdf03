import { gameData } from '../../core/app'
import { bool, byte, int, long, short } from '../../core/kinds'
import { record } from '../../core/record'
import { clubName, playerName } from '../player/playerName'

/** Somebody in one of the player's lists. */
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
  // Seconds
  contactTime: int,
  enemyTime: int,
  clubName,
}) {
  setOnlineState(online: boolean) {
    this.online = online
    gameData.friendInfo.announce(gameData.eventTypes.common_friendOnlineUpdate, [this.roleId, online])
  }
}
