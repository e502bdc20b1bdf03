import { gameData } from '../../core/app'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { SceneMonsterInfo } from '../infos/SceneMonsterInfo'
import type { ScenePlayerInfo } from '../infos/ScenePlayerInfo'
import type { SceneModule } from '../SceneModule'
import { AttackInfo } from './AttackInfo'
import { BehitInfo } from './BehitInfo'

const { soType_role, soType_clientMonster, hitNormal } = COMMONSTATICTYPE

/** Pixels a frame. */
const MONSTER_SPEED = 3
/** What the own role takes from a monster of a cut-scene with each blow. */
const MONSTER_LOSS = -1000

/** In a duel each blow takes a twentieth, from the weaker one so many times more. */
const BLOWS = 20
const MIN_RATIO = 1.1
const MAX_RATIO = 10

/** Makes up the fights that only this client knows: with monsters in cut-scenes, and duels that were decided before. */
export class SceneMoviceDataUtil {
  constructor(private readonly sceneModule: SceneModule) {}

  // Monsters of cut-scenes

  /** With a jump start, it comes from there. */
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
    monster.comeTo({ x, y }, { x: jumpStartX, y: jumpStartY })
    return monster
  }
  createClientMonsterRoleBehitInfo(monsterId: number) {
    return newHit(soType_clientMonster, monsterId, MONSTER_LOSS)
  }
  /** On the own role, which it does not hurt. */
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

  /** The attacks of each side, exchange by exchange, until one of them has nothing left. */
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

/** To one decimal. */
function getRatio(strong: number, weak: number) {
  return Math.max(MIN_RATIO, Math.min(Math.floor((strong * 10) / weak) / 10, MAX_RATIO))
}
/** At least 1, so that every duel ends. */
function getLoss(target: ScenePlayerInfo, ratio: number) {
  return Math.max(1, Math.floor((target.getMaxHp() * Math.round(ratio * 10)) / (BLOWS * 10)))
}
