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
  sceneRole: SceneRole,
  level: number,
  { skillId, targetType, targetId, x, y }: Aim,
  more?: Partial<Blow>,
) {
  const { realm } = sceneRole.role
  const skill = realm.templates.skillTemplateList.getSkill(skillId)
  if (
    !skill ||
    !sceneRole.isThere ||
    sceneRole.isDead ||
    sceneRole.isIn(BUFFSTATE.disarmed) ||
    realm.now() < sceneRole.readyAt
  )
    return false
  const aim = findFighter(sceneRole, targetType, targetId)
  const isAtTarget = skill.isTargetCast()
  if (isAtTarget && !(aim && mayAttack(sceneRole, aim) && isInReach(sceneRole, aim, skill))) return false
  if (!use(sceneRole.role, skill)) return false
  const targets = isAtTarget && aim ? [aim] : enemiesIn(sceneRole, skill, { x, y }).slice(0, MAX_TARGETS)
  strike(sceneRole, targets, {
    skillId,
    skillLevel: level,
    aim,
    place: { x, y },
    ...strengthOf(skill, level),
    ...formOf(skill),
    ...more,
  })
  // Roles fight on foot. Only their partners can attack while they ride.
  if (sceneRole.isRiding && !more?.isByPet) sceneRole.ride(false)
  return true
}

function enemiesIn(sceneRole: SceneRole, skill: SkillTemplateInfo, aim: Readonly<Point>) {
  const near: Fighter[] = [...sceneRole.scene.monsters.near(sceneRole), ...sceneRole.scene.roles.near(sceneRole)]
  // The distance comes first, because in a crowd it excludes most fighters.
  const enemies = near.filter(
    (other) => getPointDistance(sceneRole, other) <= skill.castRange && mayAttack(sceneRole, other),
  )
  return findTargets(sceneRole, enemies, skill, aim)
}

/** Returns the fighter with this id if the role can see it. */
export function findFighter(sceneRole: SceneRole, type: number, id: number): Fighter | undefined {
  const { roles, monsters } = sceneRole.scene
  if (type === soType_role) return roles.near(sceneRole).find((role) => role.id === id)
  return type === soType_monster ? monsters.near(sceneRole).find((monster) => monster.id === id) : undefined
}

/** Whether the role may attack the other. The client uses the same rules. */
export function mayAttack(sceneRole: SceneRole, other: Fighter) {
  if (other === sceneRole || other.isDead || other.isIn(BUFFSTATE.invincible) || other.isIn(BUFFSTATE.hidden))
    return false
  if (other instanceof SceneMonster) {
    return other.template.canBeAttacked && !areAllies(sceneRole, other) && (other.options.mayFight?.(sceneRole) ?? true)
  }
  const { mapId, ground } = sceneRole.scene
  return MAPTYPE.canAttack(mapId) && getAttackRefusal(sceneRole, other, ground.grid) === undefined
}

const formOf = (skill: SkillTemplateInfo) => ({
  strokes: skill.isSelfCast() ? STROKES : 1,
  isPushing: skill.isForwardCast(),
})
