import type { SceneRole } from './SceneRole'

const callbacks: ((one: SceneRole) => void)[] = []

/** Registers a callback for roles that have arrived on a map. */
export function onArrive(callback: (one: SceneRole) => void) {
  callbacks.push(callback)
}

export function announceArrival(one: SceneRole) {
  for (const callback of callbacks) callback(one)
}
