import type { Size } from './EngineNode'

const DESIGN: Size = { width: 1280, height: 720 }
/** Between a squarish tablet and the longest phone; beyond, dark stripes stay. */
const NARROWEST = 4 / 3
const WIDEST = 21 / 9

/** Where a page can show the game, in its own pixels: between the sides that lie under a phone's notch. */
export interface Room extends Size {
  left: number
  right: number
  /** Still part of the height: the home bar of a phone crosses what lies there. */
  bottom: number
}
export function roomOnPage(): Room {
  const style = getComputedStyle(document.documentElement)
  const inset = (side: string) => Number.parseFloat(style.getPropertyValue(`--notch-${side}`)) || 0
  const [left, right] = [inset('left'), inset('right')]
  return { left, right, bottom: inset('bottom'), width: Math.max(innerWidth - left - right, 0), height: innerHeight }
}

/**
 * Once the game can begin, which keeps the shape of its first moment: the page has a size, unlike a hidden frame, and a
 * phone has been turned.
 */
export async function whenThereIsRoom() {
  const isUpright = matchMedia('(orientation: portrait) and (pointer: coarse)')
  while (!innerWidth || isUpright.matches) await new Promise(requestAnimationFrame)
}

/** The game's window in points: at least the design's on both axes, in the shape of the room. */
export function pointsOf({ width, height }: Size): Size {
  const shape = Math.min(Math.max(width / height, NARROWEST), WIDEST)
  return shape > DESIGN.width / DESIGN.height
    ? { width: Math.floor(DESIGN.height * shape), height: DESIGN.height }
    : { width: DESIGN.width, height: Math.floor(DESIGN.width / shape) }
}
/** The page's pixels in a point, when the whole window is shown. */
export const scaleOf = (points: Size, room: Room) => Math.min(room.width / points.width, room.height / points.height)
