import type { Point } from '../../src/platform/engine/EngineNode'
import type { Scene } from './Scene'

const TRIES = 5

type Place = Readonly<Point>

/** Somewhere round a place, where one gets from there. */
export function placeNear(
  { ground, realm }: Scene,
  middle: Place,
  distance: number,
  isFit = (_: Place) => true,
): Place {
  const aside = () => Math.round((realm.random() * 2 - 1) * distance)
  const places = Array.from({ length: TRIES }, () => ({ x: middle.x + aside(), y: middle.y + aside() }))
  return places.find((place) => isFit(place) && ground.leads(middle, place)) ?? middle
}
