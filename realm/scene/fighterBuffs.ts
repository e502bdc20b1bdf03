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

/** Milliseconds for which a fighter is held, and until it can be held again. */
const HOLD_TIME = 1200
const HOLD_PAUSE = 8 * MS.second

interface Course {
  everySecond?: () => void
  /** Called when the time is over or the fighter dies. */
  atEnd?: () => void
}

/** Gives a fighter a temporary buff that players can see. The same buff replaces the previous one. */
export function addBuff(one: Fighter, id: number, milliseconds: number, { everySecond, atEnd }: Course = {}) {
  if (one.isDead) return
  const { realm } = one.scene
  one.temporaryBuffs.get(id)?.end()
  // `everySecond` comes first, because both may be due at the same time.
  const cancels = [everySecond ? realm.every(MS.second, everySecond) : () => {}, realm.after(milliseconds, end)]
  function end() {
    for (const cancel of cancels) cancel()
    one.temporaryBuffs.delete(id)
    atEnd?.()
    show(one, id)
  }
  one.temporaryBuffs.set(id, { endsAt: realm.now() + milliseconds, end })
  show(one, id)
}
/** Several buffs may share one effect. */
function show(one: Fighter, id: number) {
  const { buffTemplateList } = one.scene.realm.templates
  const effectOf = (buff: number) => buffTemplateList.getBuffById(buff)?.buffEffectId ?? 0
  const effect = effectOf(id)
  const isShown = [...one.temporaryBuffs.keys()].some((other) => effectOf(other) === effect)
  if (effect) one.setBuff(effect, isShown)
  one.tellBuffs()
}

/** Holds a fighter for a moment. Bosses cannot be held. */
export function hold(one: Fighter, id: number) {
  if (!one.isHeavy && tryToHold(one)) addBuff(one, id, HOLD_TIME)
}
/** Returns false during the pause in which a fighter cannot be held again. Otherwise starts a new pause. */
export function tryToHold(one: Fighter) {
  const now = one.scene.realm.now()
  if (now < one.holdableAt) return false
  one.holdableAt = now + HOLD_TIME + HOLD_PAUSE
  return true
}
