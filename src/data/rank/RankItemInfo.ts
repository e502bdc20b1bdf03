import { gameData } from '../../core/app'
import { long, short, ubyte, ushort } from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../player/playerName'
import { HORSE_LEVELS } from '../tables/HorseTemplateList'
import { COPYTYPE } from '../types/CopyType'
import { RankType } from './RankType'

/** A player's row in a ranking. */
export class RankItemInfo extends record({
  /** Starts at 1. */
  rank: ubyte,
  serverId: short,
  roleId: long,
  roleName: playerName,
  touxian: short,
  careerLevel: ubyte,
  career: ubyte,
  level: ushort,
  /** Name of the guild. In the ranking of mounts, name of the mount. */
  valueStr: playerName,
  /** The value that decides the rank. */
  valueInt: long,
}) {
  /** One of `RankType`. */
  type = 0

  /** Fills the row with the own player's data, because the server sends only the best players. */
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

  /** Returns the data for the menu of actions with a player. */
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
