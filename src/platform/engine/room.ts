import type { Size } from './EngineNode'

const DESIGN: Size = { width: 1280, height: 720 }
/** The supported aspect ratios, from tablets to the longest phones. Other pages get dark bars. */
const MIN_ASPECT = 4 / 3
const MAX_ASPECT = 21 / 9

/** The part of the page that a phone's notch does not cover, in CSS pixels. */
export interface Room extends Size {
  left: number
  right: number
  /** The height of a phone's home bar, which covers the bottom of this area. */
  bottom: number
}
export function roomOnPage(): Room {
  const style = getComputedStyle(document.documentElement)
  const inset = (side: string) => Number.parseFloat(style.getPropertyValue(`--notch-${side}`)) || 0
  const [left, right] = [inset('left'), inset('right')]
  return { left, right, bottom: inset('bottom'), width: Math.max(innerWidth - left - right, 0), height: innerHeight }
}
/** Whether the player types on a phone whose keyboard has shrunk the page. The browser's own bars take less room. */
export const isShrunkByKeyboard = (room: Room, before: Room) =>
  matchMedia('(pointer: coarse)').matches &&
  !!document.activeElement?.matches('input, textarea') &&
  room.width === before.width &&
  room.height < before.height * 0.75

/**
 * Resolves when the game can start. The page must have a size, unlike a hidden iframe, and a phone must be held
 * sideways, because the game keeps the shape that it starts with.
 */
export async function whenThereIsRoom() {
  const isUpright = matchMedia('(orientation: portrait) and (pointer: coarse)')
  while (!innerWidth || isUpright.matches) await new Promise(requestAnimationFrame)
}

/** The size of the game's window in points. It has the shape of the page and at least the design's width and height. */
export function pointsOf({ width, height }: Size): Size {
  const shape = Math.min(Math.max(width / height, MIN_ASPECT), MAX_ASPECT)
  return shape > DESIGN.width / DESIGN.height
    ? { width: Math.floor(DESIGN.height * shape), height: DESIGN.height }
    : { width: DESIGN.width, height: Math.floor(DESIGN.width / shape) }
}
/** The number of CSS pixels per point at which the whole window fits. */
export const scaleOf = (points: Size, room: Room) => Math.min(room.width / points.width, room.height / points.height)
