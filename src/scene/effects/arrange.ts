import { gameData } from '../../core/app'
import { DIRECTTYPE } from '../../data/types/DirectType'

// Positions and sizes of an effect's figures, with y pointing up

const RADIANS_PER_DEGREE = Math.PI / 180
const ORIGIN = { x: 0, y: 0 }

/** Returns the point at a distance in a direction. Degrees are clockwise, like between points of the map. */
export function towards(degrees: number, distance: number) {
  const { x, y } = DIRECTTYPE.getPointAtAngle(ORIGIN, degrees * RADIANS_PER_DEGREE, distance)
  return { x, y: -y }
}
/** Counts from the middle of the screen. */
export const onScreen = (x: number, y: number) => ({
  x: gameData.viewWidth / 2 + x,
  y: gameData.viewHeight / 2 + y,
})
/** Returns a scale with double height. */
export const tall = (scale: number) => ({ scaleX: scale, scaleY: 2 * scale })
