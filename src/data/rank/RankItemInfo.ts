import { gameData } from '../../core/app'
import { long, short, ubyte, ushort } from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../player/playerName'
import { HORSE_LEVELS } from '../tables/HorseTemplateList'
import { COPYTYPE } from '../types/CopyType'
import { RankType } from './RankType'

/** A place in a ranking and who has it. */
export class RankItemInfo extends record({
  /** From 1 on. */
  rank: ubyte,
  serverId: short,
  roleId: long,
  roleName: playerName,
  touxian: short,
  careerLevel: ubyte,
  career: ubyte,
  level: ushort,
  /** The guild; in the ranking of mounts, the mount. */
  valueStr: playerName,
  /** By which they are ranked. */
  valueInt: long,
}) {
  /** One of `RankType`. */
  type = 0

  /** The own player as a row of its own; the server sends only the best. */
  setItemToSelfData(rank: number, type: number) {
    const { selfPlayerInfo: player, upgSysTotalInfo, templates } = gameData
    const { serverId, roleId, roleName, touXian: touxian, career, level } = player
    const careerLevel = Math.max(0, player.careerLevel)
    Object.assign(this, { type, rank, serverId, roleId, roleName, touxian, careerLevel, career, level })
    this.valueInt = ownValue(type)
    const { stage, level: horseLevel } = upgSysTotalInfo.horseInfo
    const isMount = type === RankType.zhuoqi
    this.valueStr = isMount ? (templates.horseTemplateList.getItem(stage, horseLevel)?.name ?? '') : player.clubName
  }

  /** For the menu of what can be done with a player. */
  getTipInfo() {
    const { roleId: id, serverId, roleName: name, level } = this
    return { isShowHead: false, id, serverId, name, level }
  }
}

function ownValue(type: number) {
  const { selfPlayerInfo, upgSysTotalInfo, furnaceInfo, vipInfo, achievementInfo } = gameData
  const { horseInfo, partnerInfo, cloakInfo } = upgSysTotalInfo
  switch (type) {
    case RankType.zhanli:
      return selfPlayerInfo.fightValue
    case RankType.dengji:
      return selfPlayerInfo.level
    case RankType.zhuoqi:
      return horseInfo.stage * HORSE_LEVELS + horseInfo.level
    case RankType.shicong:
      return partnerInfo.level
    case RankType.shenbing:
      return furnaceInfo.furnaceLevel
    case RankType.pifeng:
      return cloakInfo.level
    case RankType.wanxiangta:
      return vipInfo.copyCounts[COPYTYPE.COPY_LONG_WEN]?.maxMissionId ?? 0
    case RankType.tuoji:
      return selfPlayerInfo.offlinePer
    case RankType.chengjiu:
      return achievementInfo.totalAchievementPoint
    default:
      return 0
  }
}
