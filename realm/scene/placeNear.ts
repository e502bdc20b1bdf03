import type { Point } from '../../src/platform/engine/EngineNode'
import type { Scene } from './Scene'

/** With fewer, some of a pack find no place beside people and gates, and stand in the middle. */
const TRIES = 30

type Place = Readonly<Point>

/** Somewhere round a place, where one gets from there; the nearer, the less room there is. */
export function placeNear(
  { ground, realm }: Scene,
  middle: Place,
  distance: number,
  isFit = (_: Place) => true,
): Place {
  for (let left = TRIES; left > 0; left--) {
    const aside = () => Math.round(((realm.random() * 2 - 1) * distance * left) / TRIES)
    const place = { x: middle.x + aside(), y: middle.y + aside() }
    if (isFit(place) && ground.leads(middle, place)) return place
  }
  return middle
}
