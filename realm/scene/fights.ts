import { getPointDistance } from '../../src/core/utils/points'
import type { SkillTemplateInfo } from '../../src/data/tables/SkillTemplateInfo'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { MAPTYPE } from '../../src/data/types/MapType'
import { areAllies, getAttackRefusal } from '../../src/data/world/attackRules'
import { BUFFSTATE } from '../../src/data/world/buffRules'
import { AttackRequest, PetAttackRequest } from '../../src/net/scene/fightMessages'
import type { Point } from '../../src/platform/engine/EngineNode'
import type { Realm } from '../Realm'
import { skillsOf } from '../skill/skills'
import { PARTNER_ATTACK } from '../upgrade/partner'
import type { Fighter } from './Fighter'
import { findTargets, isInReach, strengthOf } from './reach'
import { SceneMonster } from './SceneMonster'
import { type SceneRole, sceneRoleOf } from './SceneRole'
import { use } from './skillStates'
import { type Blow, strike } from './strike'

const { soType_role, soType_monster } = COMMONSTATICTYPE
/** The most targets of a skill. */
const MAX_TARGETS = 8
/** The hits of a circular skill. */
const STROKES = 3

interface Aim {
  targetId: number
  targetType: number
  skillId: number
  x: number
  y: number
}

/** Players and their partners send skills; the server decides which targets they hit and what they do. */
export function fights(realm: Realm) {
  realm.on(AttackRequest, ({ role }, request) => {
    const skill = skillsOf(role).find(({ id }) => id === request.skillId)
    if (skill) attack(sceneRoleOf(role), skill.level, request)
  })
  realm.on(PetAttackRequest, ({ role }, request) => {
    const hasPartner = !!role.styles.get(COMMONSTATICTYPE.style_Partner)
    if (hasPartner && request.skillId === PARTNER_ATTACK) attack(sceneRoleOf(role), 1, request, { isByPet: true })
  })
}

/** Returns whether the skill could be used. */
export function attack(
  one: SceneRole,
  level: number,
  { skillId, targetType, targetId, x, y }: Aim,
  more?: Partial<Blow>,
) {
  const { realm } = one.role
  const skill = realm.templates.skillTemplateList.getSkill(skillId)
  if (!skill || !one.isThere || one.isDead || one.isIn(BUFFSTATE.disarmed) || realm.now() < one.readyAt) return false
  const aim = findFighter(one, targetType, targetId)
  const isAtTarget = skill.isTargetCast()
  if (isAtTarget && !(aim && mayAttack(one, aim) && isInReach(one, aim, skill))) return false
  if (!use(one.role, skill)) return false
  const targets = isAtTarget && aim ? [aim] : enemiesIn(one, skill, { x, y }).slice(0, MAX_TARGETS)
  strike(one, targets, {
    skillId,
    skillLevel: level,
    aim,
    place: { x, y },
    ...strengthOf(skill, level),
    ...formOf(skill),
    ...more,
  })
  return true
}

function enemiesIn(one: SceneRole, skill: SkillTemplateInfo, aim: Readonly<Point>) {
  const near: Fighter[] = [...one.scene.monsters.near(one), ...one.scene.roles.near(one)]
  // The distance comes first, because in a crowd it excludes most fighters.
  const enemies = near.filter((other) => getPointDistance(one, other) <= skill.castRange && mayAttack(one, other))
  return findTargets(one, enemies, skill, aim)
}

function findFighter(one: SceneRole, type: number, id: number): Fighter | undefined {
  const { roles, monsters } = one.scene
  if (type === soType_role) return roles.near(one).find((role) => role.id === id)
  return type === soType_monster ? monsters.near(one).find((monster) => monster.id === id) : undefined
}

/** Whether the role may attack the other. The client uses the same rules. */
export function mayAttack(one: SceneRole, other: Fighter) {
  if (other === one || other.isDead || other.isIn(BUFFSTATE.invincible) || other.isIn(BUFFSTATE.hidden)) return false
  if (other instanceof SceneMonster) {
    return other.template.canBeAttacked && !areAllies(one, other) && (other.options.mayFight?.(one) ?? true)
  }
  const { mapId, ground } = one.scene
  return MAPTYPE.canAttack(mapId) && getAttackRefusal(one, other, ground.grid) === undefined
}

const formOf = (skill: SkillTemplateInfo) => ({
  strokes: skill.isSelfCast() ? STROKES : 1,
  isPushing: skill.isForwardCast(),
})
