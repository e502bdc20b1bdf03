import type { SceneRole } from './SceneRole'

const greetings: ((one: SceneRole) => void)[] = []

/** A feature tells what a player hears on each map, as soon as the role stands there. */
export function onArrive(greet: (one: SceneRole) => void) {
  greetings.push(greet)
}

export function greetArrival(one: SceneRole) {
  for (const greet of greetings) greet(one)
}
