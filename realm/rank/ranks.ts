import { MS } from '../../src/core/utils/times'
import { RankBriefRecord } from '../../src/data/rank/RankBriefRecord'
import { RankItemInfo } from '../../src/data/rank/RankItemInfo'
import { RankType } from '../../src/data/rank/RankType'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { COPYTYPE } from '../../src/data/types/CopyType'
import {
  CopyRankAnswer,
  CopyRankRequest,
  RankListAnswer,
  RankListRequest,
  RankRefreshAnswer,
} from '../../src/net/rank/rankMessages'
import { copyCountOf } from '../copy/counts'
import { furnaceOf } from '../forge/forge'
import { neighbourOf, neighboursOf } from '../neighbours/neighbours'
import { grow } from '../player/growth'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { growthOf } from '../upgrade/cloakAndSheath'
import { ifOpened } from '../upgrade/feeding'
import { mountLevelOf, mountOf } from '../upgrade/mount'
import { partnerLevelOf, partnerOf } from '../upgrade/partner'

/** Milliseconds. */
const REFRESH_INTERVAL = 10 * MS.minute
const { style_Cloak } = COMMONSTATICTYPE

/** Experience for each minute that the role is offline. */
export const offlineRateOf = ({ level }: Role) => Math.floor((level * 1000) / 60)

/** Merits of a role that do not depend on its attributes. Other features update them. */
export const meritsOf = keepForRoles((role) => ({ achievementPoints: neighbourOf(role) ? role.level * 5 : 0 }))
/** The highest storey of the tower that the role has cleared. */
const towerMissionOf = (role: Role) => copyCountOf(role, COPYTYPE.COPY_LONG_WEN).maxMissionId

const values: Record<number, (role: Role) => number> = {
  [RankType.zhanli]: ({ fightValue }) => fightValue,
  [RankType.dengji]: ({ level }) => level,
  [RankType.zhuoqi]: mountLevelOf,
  [RankType.shicong]: partnerLevelOf,
  [RankType.shenbing]: (role) => furnaceOf(role).level,
  [RankType.pifeng]: (role) => ifOpened(role, style_Cloak, growthOf(role)[style_Cloak].level),
  [RankType.wanxiangta]: towerMissionOf,
  [RankType.tuoji]: offlineRateOf,
  [RankType.chengjiu]: (role) => meritsOf(role).achievementPoints,
}

/** The rankings of the server. */
export function ranks(realm: Realm) {
  const { horseTemplateList } = realm.templates

  const rank = (measure: (role: Role) => number) =>
    [...realm.roles.values()].filter((role) => measure(role) > 0).sort((a, b) => measure(b) - measure(a))
  const pageOf = <T>(all: readonly T[], page: number, count: number) => all.slice((page - 1) * count, page * count)

  realm.on(RankListRequest, (player, { type, page, count }) => {
    const measure = values[type]
    if (!measure || page < 1 || count < 1) return
    const all = rank(measure)
    const rows = all.map((role, i) => {
      const { serverId, roleId, roleName, touXian: touxian, careerLevel, career, level } = role
      const { stage, level: mountLevel } = mountOf(role)
      const mountName = horseTemplateList.getItem(stage, mountLevel)?.name ?? ''
      return new RankItemInfo({
        rank: i + 1,
        serverId,
        roleId,
        roleName,
        touxian,
        careerLevel,
        career,
        level,
        valueStr: type === RankType.zhuoqi ? mountName : role.club.clubName,
        valueInt: measure(role),
      })
    })
    const ownRank = all.indexOf(player.role) + 1
    player.send(RankListAnswer, {
      type,
      page,
      rows: pageOf(rows, page, count),
      ownRank: ownRank <= count ? ownRank : 0,
    })
  })

  realm.on(CopyRankRequest, (player, { copyId, page, count }) => {
    const all = copyId === COPYTYPE.COPY_LONG_WEN ? rank(towerMissionOf) : []
    const rows = all.map((role) => {
      const { roleName: rankerName, vipLevel } = role
      return new RankBriefRecord({ rankerName, missionId: towerMissionOf(role), vipLevel })
    })
    player.send(CopyRankAnswer, { copyId, ownRank: all.indexOf(player.role) + 1, rows: pageOf(rows, page, count) })
  })

  realm.every(REFRESH_INTERVAL, () => {
    for (const player of realm.playersInGame) player.send(RankRefreshAnswer, {})
  })

  // Give neighbours progress that fits their level, so that they appear in all rankings
  for (const { role } of neighboursOf(realm)) {
    const step = Math.floor(role.level / 5)
    partnerOf(role).level = step
    furnaceOf(role).level = step
    growthOf(role)[style_Cloak].level = step
    const storey = COPYTYPE.COPY_LONG_WEN_FIRST_MISSION_ID + Math.floor(role.level / 6)
    copyCountOf(role, COPYTYPE.COPY_LONG_WEN).maxMissionId = storey
    const mounts = [...horseTemplateList.records.values()]
    const { stage = 0, level = 0 } = mounts[Math.min(step, mounts.length - 1)] ?? {}
    Object.assign(mountOf(role), { stage, level })
    grow(role)
  }
}
