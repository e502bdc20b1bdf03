import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { CAREERSEXTYPE } from '../types/CareerSexType'

/** The basic data of a role, which even a chat line contains. */
export class RoleBaseData extends EventDispatcher {
  serverId = 0
  roleId = 0
  roleName = ''
  level = 0
  /** 1 to 3. Also determines the sex. */
  career = 0
  /** −1 until the server sends it. */
  careerLevel = -1
  vipLevel = 0
  gm = 0

  /** The first level of a role is not announced. */
  setLevel(level: number) {
    const old = this.level
    if (level === old) return
    this.level = level
    if (old) this.announce(gameData.eventTypes.playerInfo_levelUpdate)
  }
  setVipLevel(level: number) {
    if (level === this.vipLevel) return
    this.vipLevel = level
    this.announce(gameData.eventTypes.playerInfo_vipLevelUpdate)
  }
  setRoleName(name: string) {
    this.roleName = name
    this.announce(gameData.eventTypes.playerInfo_nameUpdate)
  }
  setCareer(career: number) {
    this.career = career
  }
  setCareerLevel(level: number) {
    this.careerLevel = level
  }

  // Part of the agreed interface, not called yet

  isMale() {
    return CAREERSEXTYPE.isMale(this.career)
  }
}
