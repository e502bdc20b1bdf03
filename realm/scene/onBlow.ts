import type { Fighter } from './Fighter'
import type { Blow } from './strike'

/** What a blow does besides its usual damage. It is called for every stroke, so it must be fast. */
interface BlowEffect {
  /** Returns extra damage, before chance and armour and for all strokes together. */
  extraDamage?: (attacker: Fighter, target: Fighter, blow: Blow, damage: number) => number
  /** Called when a stroke has hit. The target may be dead. */
  afterHit?: (attacker: Fighter, target: Fighter, damage: number, blow: Blow) => void
  order: BlowOrder
  /** Whether blows of the player's partner have this effect, too. */
  isForPartner: boolean
}
/** Effects of the same hit happen in this order. */
export enum BlowOrder {
  life,
  buffs,
  weapon,
  partner,
}

const ownEffects: BlowEffect[] = []
const partnerEffects: BlowEffect[] = []
export const effectsOf = ({ isByPet }: Blow): readonly BlowEffect[] => (isByPet ? partnerEffects : ownEffects)

/**
 * Registers an effect of blows:
 *
 *     onBlow({ extraDamage: damageOfTea, order: BlowOrder.buffs, isForPartner: false })
 */
export function onBlow(effect: BlowEffect) {
  for (const effects of effect.isForPartner ? [ownEffects, partnerEffects] : [ownEffects]) {
    effects.push(effect)
    effects.sort((a, b) => a.order - b.order)
  }
}
