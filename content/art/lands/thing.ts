import { color } from '../palette'
import { around, brush, each, oval, rect, rim, wash } from '../picture'

export type Chance = () => number
/** Draws a thing that stands on (0, 0). Random numbers make each one different. */
export type Thing = (chance: Chance) => string

/** Returns a random number from `least` to `most`. */
export const between = (chance: Chance, least: number, most: number) => least + (most - least) * chance()
/** Returns a random item of the list. */
export const pick = <const T>(chance: Chance, list: readonly T[]) => list[Math.floor(chance() * list.length)] as T

/** The thin outline of everything that stands on a map. */
export const outline = rim(color.ink, 1.5, 0.75)
/** Fills a path and gives it that outline. */
export const inked = (path: string, paint: string) => wash(path, paint, `stroke-linejoin="round" ${outline}`)
/** A rectangle with that outline, such as a wall or a board. */
export const slab = (x: number, y: number, width: number, height: number, paint: string) =>
  rect(x, y, width, height, 2, paint, outline)
/** Draws vertical posts at these x. */
export const posts = (places: number[], top: number, foot = 0, paint = '#8b5a3c', width = 5) =>
  brush(
    each(places, (x) => `M${x} ${foot}V${top}`),
    paint,
    width,
  )
/** The light comes from the upper left. */
export const shadow = (width: number) =>
  oval(width * 0.2, 1, width * 1.25, width * 0.36, around('#2c34306b', '#2c34304a', '#2c343000'))
