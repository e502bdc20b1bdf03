import { MS } from '../../src/core/utils/times'
import type { Fighter } from './Fighter'

/** Ids of buffs that skills cause or that affect fights. */
export const BUFF = {
  stun: 720001,
  poison: 720002,
  rage: 720003,
  root: 720004,
  sleep: 720005,
  ice: 720006,
  hiding: 720007,
  steel: 720008,
  shadow: 720009,
  numbness: 720010,
  inspiration: 710001,
} as const

/** Milliseconds for which a fighter is held. */
const HOLD_TIME = 1200
/** Milliseconds until a fighter can be held again. */
const HOLD_PAUSE = 8 * MS.second

interface Course {
  everySecond?: () => void
  /** Called when the time is over or the fighter dies. */
  atEnd?: () => void
}

/** Gives a fighter a temporary buff that players can see. The same buff replaces the previous one. */
export function addBuff(fighter: Fighter, id: number, milliseconds: number, { everySecond, atEnd }: Course = {}) {
  if (fighter.isDead) return
  const { realm } = fighter.scene
  fighter.temporaryBuffs.get(id)?.end()
  // `everySecond` comes first, because both may be due at the same time.
  const cancels = [everySecond ? realm.every(MS.second, everySecond) : () => {}, realm.after(milliseconds, end)]
  function end() {
    for (const cancel of cancels) cancel()
    fighter.temporaryBuffs.delete(id)
    atEnd?.()
    show(fighter, id)
  }
  fighter.temporaryBuffs.set(id, { endsAt: realm.now() + milliseconds, end })
  show(fighter, id)
}
/** Several buffs may share one effect. */
function show(fighter: Fighter, id: number) {
  const { buffTemplateList } = fighter.scene.realm.templates
  const effectOf = (buff: number) => buffTemplateList.getBuffById(buff)?.buffEffectId ?? 0
  const effect = effectOf(id)
  const isShown = [...fighter.temporaryBuffs.keys()].some((other) => effectOf(other) === effect)
  if (effect) fighter.setBuff(effect, isShown)
  fighter.sendBuffs()
}

/** Holds a fighter for a moment. Bosses cannot be held. */
export function hold(fighter: Fighter, id: number) {
  if (!fighter.isHeavy && tryToHold(fighter)) addBuff(fighter, id, HOLD_TIME)
}
/** Returns false during the pause in which a fighter cannot be held again. Otherwise starts a new pause. */
export function tryToHold(fighter: Fighter) {
  const now = fighter.scene.realm.now()
  if (now < fighter.holdableAt) return false
  fighter.holdableAt = now + HOLD_TIME + HOLD_PAUSE
  return true
}
