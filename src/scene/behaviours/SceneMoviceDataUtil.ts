import { gameData } from '../../core/app'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { SceneMonsterInfo } from '../infos/SceneMonsterInfo'
import type { ScenePlayerInfo } from '../infos/ScenePlayerInfo'
import type { SceneModule } from '../SceneModule'
import { AttackInfo } from './AttackInfo'
import { BehitInfo } from './BehitInfo'

const { soType_role, soType_clientMonster, hitNormal } = COMMONSTATICTYPE

/** Pixels per frame. */
const MONSTER_SPEED = 3
/** Damage of each attack of the own role on a monster of a cut-scene. */
const MONSTER_LOSS = -1000

/** Attacks that the stronger fighter of a duel would survive. */
const BLOWS_PER_LIFE = 20
// The weaker fighter loses more hit points with each attack, by a factor between these two
const MIN_RATIO = 1.1
const MAX_RATIO = 10

/**
 * Calculates the fights that exist only on this client: with monsters of cut-scenes, and duels whose result is already
 * fixed.
 */
export class SceneMoviceDataUtil {
  constructor(private readonly sceneModule: SceneModule) {}

  // Monsters of cut-scenes

  /** With a start point, the monster jumps in from there. */
  createClientMonsterInfo(id: number, templateId: number, x: number, y: number, jumpStartX = 0, jumpStartY = 0) {
    const monster = new SceneMonsterInfo(this.sceneModule)
    monster.setId(id)
    monster.setObjType(soType_clientMonster)
    monster.setWarStates([1])
    monster.setTemplate(templateId)
    const hp = monster.template?.hp ?? 0
    monster.setHp(hp, hp)
    monster.speed = MONSTER_SPEED
    monster.setFaceDirection(0)
    monster.appearAt({ x, y }, { x: jumpStartX, y: jumpStartY })
    return monster
  }
  createClientMonsterRoleBehitInfo(monsterId: number) {
    return newHit(soType_clientMonster, monsterId, MONSTER_LOSS)
  }
  /** An attack on the own role that does no damage. */
  createClientMonsterAttackBeHaviorInfo(monsterId: number) {
    const { selfPlayerInfo, templates } = gameData
    const { x = 0, y = 0 } = this.sceneModule.sceneInfo.roleList.selfRole?.scenePos ?? {}
    return new AttackInfo({
      attackerId: monsterId,
      attackerType: soType_clientMonster,
      skillId: templates.skillTemplateList.MONSTER_ATTACK,
      skillLevel: 1,
      targetX: x,
      targetY: y,
      targetId: selfPlayerInfo.roleId,
      targetType: soType_role,
    })
  }

  // Players

  createClientRoleAttackBeHaviorInfo(attackerId: number, skillId: number, x: number, y: number, targetId: number) {
    return new AttackInfo({
      attackerId,
      attackerType: soType_role,
      skillId,
      skillLevel: 1,
      targetX: x,
      targetY: y,
      targetId,
      targetType: soType_role,
    })
  }
  createClientPlayerRoleBehitInfo(roleId: number, hpChange: number) {
    return newHit(soType_role, roleId, hpChange)
  }

  /** Returns the attacks of each side, round by round, until one of them is dead. */
  createClientPlayerBehaviorList(
    own: ScenePlayerInfo,
    other: ScenePlayerInfo,
  ): [own: AttackInfo[], other: AttackInfo[]] {
    const ownFight = Math.max(1, own.getFightValue())
    const otherFight = Math.max(1, other.getFightValue())
    const isOwnStronger = ownFight >= otherFight
    const ratio = getRatio(Math.max(ownFight, otherFight), Math.min(ownFight, otherFight))
    const ownBlow = getLoss(other, isOwnStronger ? ratio : 1)
    const otherBlow = getLoss(own, isOwnStronger ? 1 : ratio)
    const exchanges = Math.min(Math.ceil(own.getMaxHp() / otherBlow), Math.ceil(other.getMaxHp() / ownBlow))
    return [this.newAttacks(own, other, ownBlow, exchanges), this.newAttacks(other, own, otherBlow, exchanges)]
  }
  private newAttacks(attacker: ScenePlayerInfo, target: ScenePlayerInfo, loss: number, count: number) {
    const skills = gameData.templates.skillTemplateList.getSkillListByCareer(attacker.getCareer()).slice(0, 3)
    const targetId = target.getObjId()
    const { x, y } = target.scenePos
    return Array.from({ length: count }, (_, i) => {
      const skillId = skills[i % skills.length] ?? 0
      const attack = this.createClientRoleAttackBeHaviorInfo(attacker.getObjId(), skillId, x, y, targetId)
      attack.hits.push(this.createClientPlayerRoleBehitInfo(targetId, -loss))
      return attack
    })
  }
}

function newHit(objType: number, objId: number, hpChange: number) {
  return new BehitInfo({ objType, objId, hpChanges: [hpChange], damageKinds: [hitNormal] })
}

/** Rounded down to one decimal. */
function getRatio(strong: number, weak: number) {
  return Math.max(MIN_RATIO, Math.min(Math.floor((strong * 10) / weak) / 10, MAX_RATIO))
}
/** At least 1, so that every duel ends. */
function getLoss(target: ScenePlayerInfo, ratio: number) {
  return Math.max(1, Math.floor((target.getMaxHp() * Math.round(ratio * 10)) / (BLOWS_PER_LIFE * 10)))
}
