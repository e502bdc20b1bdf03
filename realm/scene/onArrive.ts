import type { SceneRole } from './SceneRole'

const greetings: ((one: SceneRole) => void)[] = []

/** Registers a callback for roles that have arrived on a map. */
export function onArrive(greet: (one: SceneRole) => void) {
  greetings.push(greet)
}

export function greetArrival(one: SceneRole) {
  for (const greet of greetings) greet(one)
}
