import type { Player } from '../Player'

const listeners: ((player: Player, levelBefore: number) => void)[] = []

/** A feature tells what a new level brings. */
export function onRise(listener: (player: Player, levelBefore: number) => void) {
  listeners.push(listener)
}

export function tellRise(player: Player, levelBefore: number) {
  for (const tell of listeners) tell(player, levelBefore)
}
