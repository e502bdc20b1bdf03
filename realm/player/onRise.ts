import type { Player } from '../Player'

const listeners: ((player: Player, levelBefore: number) => void)[] = []

/** Registers a callback for players who have reached a new level. */
export function onRise(listener: (player: Player, levelBefore: number) => void) {
  listeners.push(listener)
}

export function announceRise(player: Player, levelBefore: number) {
  for (const send of listeners) send(player, levelBefore)
}
