import type { MonsterName } from '../../content/tables/monsters'
import type { SkillName } from '../../content/tables/skills'
import { MS } from '../../src/core/utils/times'
import type { Fighter } from './Fighter'
import { addBuff, BUFF, hold, tryToHold } from './fighterBuffs'
import { BlowOrder, onBlow } from './onBlow'
import { SceneMonster } from './SceneMonster'
import type { Blow } from './strike'

/** Extra damage of enraged fighters. */
const RAGE_DAMAGE = 0.25
/** Bosses become enraged once, below this share of life. */
const RAGE_SHARE = 0.3
// Milliseconds
const RAGE_TIME = 5 * MS.second
const POISON_TIME = 4 * MS.second
const SHADOW_TIME = 1500
/** The share of life that poison takes every second. */
const POISON_SHARE = 0.01
/** Poison stops at this share of life. */
const POISON_END = 0.3

/** The buffs that skills cause. */
const skills: { [Name in SkillName]?: number } = {
  回马梨花: BUFF.stun,
  地龙翻身: BUFF.root,
  落雁秋声: BUFF.ice,
  寒霜阵: BUFF.ice,
}
/** The buffs that bosses cause. Some affect the boss itself. */
const bossBuffs: { [Name in MonsterName]?: number } = {
  // Heavy hits
  竹海大王: BUFF.stun,
  犟牛王: BUFF.stun,
  披甲战象: BUFF.stun,
  无面狂刀: BUFF.stun,
  门神: BUFF.stun,
  // Hits on weak points
  铁面人: BUFF.numbness,
  雁王: BUFF.numbness,
  六臂机关人: BUFF.numbness,
  醒狮: BUFF.numbness,
  大元帅: BUFF.numbness,
  千年树妖: BUFF.root,
  盘根老祖: BUFF.root,
  玄武: BUFF.ice,
  镇楼玄武: BUFF.ice,
  // Rum, starlight and lectures
  海霸王: BUFF.sleep,
  天罡星君: BUFF.sleep,
  无量星君: BUFF.sleep,
  山长: BUFF.sleep,
  骨龙: BUFF.poison,
  守穴骨龙: BUFF.poison,
  蛛后: BUFF.poison,
  剑圣: BUFF.shadow,
  无形剑圣: BUFF.shadow,
}

const enraged = new WeakSet<Fighter>()

/** Returns the extra damage of enraged fighters. */
const rageDamage = (attacker: Fighter, _target: Fighter, _blow: Blow, damage: number) =>
  attacker.temporaryBuffs.has(BUFF.rage) ? damage * RAGE_DAMAGE : 0

onBlow({ extraDamage: rageDamage, afterHit: applySkillBuff, order: BlowOrder.buffs, isForPartner: true })

function buffBy(attacker: Fighter, skillId: number) {
  if (attacker instanceof SceneMonster) return bossBuffs[attacker.template.name as MonsterName]
  return skills[attacker.scene.realm.templates.skillTemplateList.getSkill(skillId)?.name as SkillName]
}

/** Applies the additional effect of a hit. */
function applySkillBuff(attacker: Fighter, target: Fighter, _damage: number, { skillId }: Blow) {
  if (target.isDead) return
  const buff = buffBy(attacker, skillId)
  if (buff === BUFF.poison) poison(attacker, target)
  else if (buff === BUFF.shadow) vanish(attacker)
  else if (buff) hold(target, buff)
  if (target.isHeavy && target.hp < target.maxHp * RAGE_SHARE && !enraged.has(target)) {
    enraged.add(target)
    addBuff(target, BUFF.rage, RAGE_TIME)
  }
}

function poison(attacker: Fighter, target: Fighter) {
  const everySecond = () => {
    const amount = Math.round(target.maxHp * POISON_SHARE)
    if (target.hp - amount < target.maxHp * POISON_END) return
    target.lose(amount, attacker)
    target.sendHp()
  }
  if (!target.temporaryBuffs.has(BUFF.poison)) addBuff(target, BUFF.poison, POISON_TIME, { everySecond })
}
function vanish(fighter: Fighter) {
  if (tryToHold(fighter)) addBuff(fighter, BUFF.shadow, SHADOW_TIME)
}
