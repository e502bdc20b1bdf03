import type { Point } from '../../src/platform/engine/EngineNode'
import type { Scene } from './Scene'

/** With fewer tries, some monsters find no place beside characters and gates, and end up in the middle. */
const TRIES = 30

/** Returns a random place that can be reached from the middle. With each failed try, the search area shrinks. */
export function placeNear(
  { ground, realm }: Scene,
  middle: Readonly<Point>,
  distance: number,
  isFit = (_: Readonly<Point>) => true,
): Readonly<Point> {
  for (let left = TRIES; left > 0; left--) {
    const aside = () => Math.round(((realm.random() * 2 - 1) * distance * left) / TRIES)
    const place = { x: middle.x + aside(), y: middle.y + aside() }
    if (isFit(place) && ground.isWalkable(middle, place)) return place
  }
  return middle
}
