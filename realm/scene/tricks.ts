import { MS } from '../../src/core/utils/times'
import { BUFF, bear, hold, isDue } from './bear'
import type { Fighter } from './Fighter'
import { SceneMonster } from './SceneMonster'
import type { Blow } from './strike'

/** How much harder whoever rages hits. */
const FURY = 0.25
/** A lord rages once, when no more than this share of its life is left. */
const DESPAIR = 0.3
// Milliseconds
const RAGE = 5 * MS.second
const VENOM = 4 * MS.second
const SHADOW = 1500
/** The share of a life that poison takes every second; it leaves so much of it. */
const BITE = 0.01
const LEFT = 0.3

/** What skills do to whom they hit. */
const skills: Partial<Record<number, number>> = { 4114: BUFF.stun, 4124: BUFF.root, 4134: BUFF.ice, 4604: BUFF.ice }
/** What lords do, by monster; some do something to themselves. */
const lords = new Map(
  Object.entries({
    // Some are just heavy, others know where it hurts.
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

/** More damage of those who rage. */
export const fury = (attacker: Fighter, _target: Fighter, _blow: Blow, damage: number) =>
  attacker.borne.has(BUFF.rage) ? damage * FURY : 0

/** What a hit does besides. */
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
