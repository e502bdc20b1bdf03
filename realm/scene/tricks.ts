import { MS } from '../../src/core/utils/times'
import { BUFF, bear, hold, isDue } from './bear'
import type { Fighter } from './Fighter'
import { SceneMonster } from './SceneMonster'
import type { Blow } from './strike'

/** Extra damage of enraged fighters. */
const FURY = 0.25
/** Bosses become enraged once, below this share of life. */
const DESPAIR = 0.3
// Milliseconds
const RAGE = 5 * MS.second
const VENOM = 4 * MS.second
const SHADOW = 1500
/** The share of life that poison takes every second, and the share at which it stops. */
const BITE = 0.01
const LEFT = 0.3

/** The buffs that skills cause, by skill. */
const skills: Partial<Record<number, number>> = { 4114: BUFF.stun, 4124: BUFF.root, 4134: BUFF.ice, 4604: BUFF.ice }
/** The buffs that bosses cause, by monster. Some affect the boss itself. */
const lords = new Map(
  Object.entries({
    // Heavy hits, and hits on weak points.
    stun: [220002, 220003, 220102, 220202, 220301],
    numbness: [220001, 220004, 220103, 220302, 220104],
    root: [220007],
    ice: [220005, 220304],
    // Rum, starlight and lectures
    sleep: [220010, 220009, 220203, 220303],
    poison: [220008, 220101],
    shadow: [220006, 220201],
  } as const).flatMap(([name, ids]) => ids.map((id) => [id as number, BUFF[name as keyof typeof BUFF]] as const)),
)

const enraged = new WeakSet<Fighter>()

/** Returns the extra damage of enraged fighters. */
export const fury = (attacker: Fighter, _target: Fighter, _blow: Blow, damage: number) =>
  attacker.borne.has(BUFF.rage) ? damage * FURY : 0

/** Applies the additional effect of a hit. */
export function trick(attacker: Fighter, target: Fighter, _damage: number, { skillId }: Blow) {
  if (target.isDead) return
  const buff = attacker instanceof SceneMonster ? lords.get(attacker.template.id) : skills[skillId]
  if (buff === BUFF.poison) poison(attacker, target)
  else if (buff === BUFF.shadow) vanish(attacker)
  else if (buff) hold(target, buff)
  if (target.isHeavy && target.hp < target.maxHp * DESPAIR && !enraged.has(target)) {
    enraged.add(target)
    bear(target, BUFF.rage, RAGE)
  }
}

function poison(attacker: Fighter, target: Fighter) {
  const everySecond = () => {
    const amount = Math.round(target.maxHp * BITE)
    if (target.hp - amount < target.maxHp * LEFT) return
    target.lose(amount, attacker)
    target.tellHp()
  }
  if (!target.borne.has(BUFF.poison)) bear(target, BUFF.poison, VENOM, { everySecond })
}
function vanish(one: Fighter) {
  if (isDue(one)) bear(one, BUFF.shadow, SHADOW)
}
