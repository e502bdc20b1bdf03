import { sumOf } from '../../src/core/utils/lists'
import { BAGTYPE } from '../../src/data/bag/BagType'
import type { AchieveTemplateInfo } from '../../src/data/tables/AchieveTemplateInfo'
import { bagOf } from '../bag/bagOf'
import { huntsOf } from '../boss/bosses'
import { contributedBy } from '../club/Club'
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
/** The kind of condition that lists boss ids instead of a count. */
const BOSSES = 22

const wornBy = (role: Role) => bagOf(role).in(BAGTYPE.worn)

/** The progress of a role, by kind of condition. */
const counters: Record<number, (role: Role) => number> = {
  1: ({ level }) => level,
  2: ({ fightValue }) => fightValue,
  3: (role) => mountOf(role).stage,
  4: (role) => partnerOf(role).level,
  5: (role) => sumOf(wornBy(role), ({ qhLevel }) => qhLevel),
  6: gemLevelOf,
  7: ({ careerLevel }) => careerLevel,
  8: (role) => signedDaysOf(role).total,
  9: storeysOf,
  10: (role) => friendsOf(role).size,
  11: (role) => contributedBy(role).total,
  12: (role) => huntsOf(role).killed.length,
  13: (role) => meritsOf(role).achievementPoints,
  20: ({ attributes }) => attributes[RoleAttribute.defence] ?? 0,
  21: (role) => sumOf(skillsOf(role), ({ level }) => level),
  23: (role) => wornBy(role).filter(({ stageOrQuality }) => stageOrQuality >= HIGH_STAGE).length,
}

export const countsOf = (role: Role) =>
  new Map(Object.entries(counters).map(([kind, count]) => [Number(kind), count(role)]))

export function isReached(role: Role, { condition: [[kind = 0, ...values] = []] }: AchieveTemplateInfo) {
  if (kind === BOSSES) return values.every((id) => huntsOf(role).killed.includes(id))
  const count = counters[kind]?.(role)
  return count !== undefined && count >= (values[0] ?? 0)
}
