import type { SceneRole } from './SceneRole'

const callbacks: ((sceneRole: SceneRole) => void)[] = []

/** Registers a callback for roles that have arrived on a map. */
export function onArrive(callback: (sceneRole: SceneRole) => void) {
  callbacks.push(callback)
}

export function announceArrival(sceneRole: SceneRole) {
  for (const callback of callbacks) callback(sceneRole)
}
