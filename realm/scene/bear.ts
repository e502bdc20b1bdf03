import { MS } from '../../src/core/utils/times'
import type { Fighter } from './Fighter'

/** Rows of the table of buffs that come of fights, or change them. */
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

/** Milliseconds for which somebody is held, and after which it can be held again. */
const HOLD = 1200
const FREEDOM = 8 * MS.second

interface Course {
  everySecond?: () => void
  /** Whether its time is over or its bearer has died. */
  atEnd?: () => void
}

/**
 * A fighter has a buff for a while: everybody sees its figure, and who plays the bearer reads of it. The same one again
 * takes the place of the first.
 */
export function bear(one: Fighter, id: number, milliseconds: number, { everySecond, atEnd }: Course = {}) {
  if (one.isDead) return
  const { realm } = one.scene
  one.borne.get(id)?.end()
  // In this order, since both may be due at once at the end.
  const cancels = [everySecond ? realm.every(MS.second, everySecond) : () => {}, realm.after(milliseconds, end)]
  function end() {
    for (const cancel of cancels) cancel()
    one.borne.delete(id)
    atEnd?.()
    show(one, id)
  }
  one.borne.set(id, { endsAt: realm.now() + milliseconds, end })
  show(one, id)
}
/** Several buffs may have the same figure. */
function show(one: Fighter, id: number) {
  const { buffTemplateList } = one.scene.realm.templates
  const effectOf = (buff: number) => buffTemplateList.getBuffById(buff)?.buffEffectId ?? 0
  const effect = effectOf(id)
  const isShown = [...one.borne.keys()].some((other) => effectOf(other) === effect)
  if (effect) one.setBuff(effect, isShown)
  one.tellBuffs()
}

/** For a moment it cannot do what the buff forbids; but nobody holds lords. */
export function hold(one: Fighter, id: number) {
  if (!one.isHeavy && isDue(one)) bear(one, id, HOLD)
}
/** Whether it has had its peace since the last trick; if so, this is one. */
export function isDue(one: Fighter) {
  const now = one.scene.realm.now()
  if (now < one.trickableAt) return false
  one.trickableAt = now + HOLD + FREEDOM
  return true
}
