import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { CAREERSEXTYPE } from '../types/CareerSexType'

/** Who somebody is: the part of a role that even a line of chat carries. */
export class RoleBaseData extends EventDispatcher {
  serverId = 0
  roleId = 0
  roleName = ''
  level = 0
  /** 1 to 3; it tells the sex too. */
  career = 0
  /** −1 until the server sends it. */
  careerLevel = -1
  vipLevel = 0
  gm = 0

  /** Silent for the first level of a role. */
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

  // Agreed on, not used yet

  isMale() {
    return CAREERSEXTYPE.isMale(this.career)
  }
}
