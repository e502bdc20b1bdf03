import type { SkillName } from '../../content/tables/skills'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { bagOf } from '../bag/bagOf'
import { onGrow } from '../player/growth'
import { keepForRoles } from '../Role'
import type { Fighter } from '../scene/Fighter'
import { findFighter, mayAttack } from '../scene/fights'
import { BlowOrder, onBlow } from '../scene/onBlow'
import { strengthOf } from '../scene/reach'
import { SceneRole } from '../scene/SceneRole'
import { type Blow, strike } from '../scene/strike'
import { weaponSkillOf } from './forge'

const { WUQI, ANQI } = CATEGORYTYPE
/** The chance that the divine weapon joins an attack. */
const CHANCE = 0.1
/** For each weapon skill: the number of blows, the strokes of each blow, and the pause in milliseconds. */
const weaponAttacks: { [Name in SkillName]?: { blows: number; strokes: number; pause: number } } = {
  寒芒: { blows: 1, strokes: 1, pause: 200 },
  炽焰: { blows: 3, strokes: 1, pause: 800 },
  流光: { blows: 1, strokes: 3, pause: 200 },
}

/** Extra damage from the best weapon, and life regained from the best off-hand weapon. */
const bestOf = keepForRoles(() => ({ damage: 0, life: 0 }))
/** Updated when attributes change, because a lookup for each blow would be slow. */
onGrow((role) => {
  const bag = bagOf(role)
  const has = (category: number) => {
    const item = bag.worn(category)
    return item && bag.templateOf(item)?.hasJueBan
  }
  const { juebanProp1 = [], juebanProp2 = [] } = role.realm.templates.playerLevelTemplateList.getInfo(role.level) ?? {}
  const best = bestOf(role)
  best.damage = has(WUQI) ? (juebanProp1[1] ?? 0) : 0
  best.life = has(ANQI) ? (juebanProp2[1] ?? 0) : 0
  return []
})
const weaponDamage = (attacker: Fighter) => (attacker instanceof SceneRole ? bestOf(attacker.role).damage : 0)

onBlow({ extraDamage: weaponDamage, afterHit: joinAttack, order: BlowOrder.weapon, isForPartner: false })

function joinAttack(attacker: Fighter, target: Fighter, _damage: number, { skillId, strokes = 1 }: Blow) {
  if (!(attacker instanceof SceneRole)) return
  const { role, scene } = attacker
  const { life } = bestOf(role)
  if (life) attacker.restoreLife(life / strokes)
  const skill = weaponSkillOf(role)
  const course = weaponAttacks[skill?.template.name as SkillName]
  if (!skill || !course || skillId === skill.template.templateId || scene.realm.random() * strokes >= CHANCE) return
  const { template, level } = skill
  const { share } = strengthOf(template, level)
  const blow = { skillId: template.templateId, skillLevel: level, aim: target, strokes: course.strokes }
  for (let i = 1; i <= course.blows; i++) {
    scene.realm.after(i * course.pause, () => {
      // The target may have escaped. A player would not even learn of being killed from out of view.
      const isInView = attacker.isThere && findFighter(attacker, target.type, target.id) === target
      if (isInView && mayAttack(attacker, target)) strike(attacker, [target], { ...blow, share: share / course.blows })
    })
  }
}
