import { sumOf } from '../../src/core/utils/lists'
import { Counter } from '../../src/data/achievement/Counter'
import { BAGTYPE } from '../../src/data/bag/BagType'
import type { AchieveTemplateInfo } from '../../src/data/tables/AchieveTemplateInfo'
import { bagOf } from '../bag/bagOf'
import { bossLogOf } from '../boss/kills'
import { contributionsOf } from '../club/Club'
import { storeysOf } from '../copy/counts'
import { gemLevelOf } from '../forge/gems'
import { friendsOf } from '../friend/friends'
import { RoleAttribute } from '../player/growth'
import type { Role } from '../Role'
import { meritsOf } from '../rank/ranks'
import { skillsOf } from '../skill/skills'
import { mountOf } from '../upgrade/mount'
import { partnerOf } from '../upgrade/partner'
import { signedDaysOf } from '../welfare/signing'

const HIGH_STAGE = 5

const wornBy = (role: Role) => bagOf(role).in(BAGTYPE.worn)

/** The progress of a role, by kind of condition. */
const counters: Record<number, (role: Role) => number> = {
  [Counter.level]: ({ level }) => level,
  [Counter.battlePower]: ({ fightValue }) => fightValue,
  [Counter.mountStage]: (role) => mountOf(role).stage,
  [Counter.partnerLevel]: (role) => partnerOf(role).level,
  [Counter.strengthLevels]: (role) => sumOf(wornBy(role), ({ qhLevel }) => qhLevel),
  [Counter.gemLevels]: gemLevelOf,
  [Counter.careerLevel]: ({ careerLevel }) => careerLevel,
  [Counter.signedDays]: (role) => signedDaysOf(role).total,
  [Counter.towerStages]: storeysOf,
  [Counter.friends]: (role) => friendsOf(role).size,
  [Counter.contribution]: (role) => contributionsOf(role).total,
  [Counter.killedBosses]: (role) => bossLogOf(role).killed.length,
  [Counter.achievementPoints]: (role) => meritsOf(role).achievementPoints,
  [Counter.defence]: ({ attributes }) => attributes[RoleAttribute.defence] ?? 0,
  [Counter.skillLevels]: (role) => sumOf(skillsOf(role), ({ level }) => level),
  [Counter.finePieces]: (role) => wornBy(role).filter(({ stageOrQuality }) => stageOrQuality >= HIGH_STAGE).length,
}

export const conditionCounts = (role: Role) =>
  new Map(Object.entries(counters).map(([kind, count]) => [Number(kind), count(role)]))

export function isReached(role: Role, { condition: [[kind = 0, ...values] = []] }: AchieveTemplateInfo) {
  if (kind === Counter.certainBosses) return values.every((id) => bossLogOf(role).killed.includes(id))
  const count = counters[kind]?.(role)
  return count !== undefined && count >= (values[0] ?? 0)
}
