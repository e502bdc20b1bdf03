import { gameData } from '../../core/app'
import { DIRECTTYPE } from '../../data/types/DirectType'

// Where the figures of an effect are, y up, and how large

const RADIANS = Math.PI / 180
const ORIGIN = { x: 0, y: 0 }

/** So many pixels in a direction, in clockwise degrees as between points of the map. */
export function towards(degrees: number, distance: number) {
  const { x, y } = DIRECTTYPE.getPointAtAngle(ORIGIN, degrees * RADIANS, distance)
  return { x, y: -y }
}
/** From the middle of the screen. */
export const onScreen = (x: number, y: number) => ({
  x: gameData.screenWidth / 2 + x,
  y: gameData.screenHeight / 2 + y,
})
/** Twice as high as usual. */
export const tall = (scale: number) => ({ scaleX: scale, scaleY: 2 * scale })
