import type { SceneRole } from './SceneRole'

const listeners: ((killer: SceneRole, victim: SceneRole) => void)[] = []

/** Registers a callback for players who have killed another one. */
export function onKill(listener: (killer: SceneRole, victim: SceneRole) => void) {
  listeners.push(listener)
}

export function announceKill(killer: SceneRole, victim: SceneRole) {
  for (const send of listeners) send(killer, victim)
}
