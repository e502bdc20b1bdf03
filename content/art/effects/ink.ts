import type { View } from '../figures/pose'
import { color, random } from '../palette'
import { bearing, cos, d, move, rim, type Spot, sin, times, turned, wash } from '../picture'
import { rush, swell } from './motion'

// Effects look like brush strokes. Their dark edges show on pale ground, and their light middles on dark ground.

/** One paint in three tones. */
export type Tint = readonly [deep: string, full: string, light: string]
export const ink: Tint = ['#2f2320', '#5d4e48', '#e6dccb']
export const paper: Tint = ['#a58a62', '#f6ecd6', '#ffffff']
export const steel: Tint = ['#24405a', '#5f97c0', '#f4fbff']
export const silk: Tint = ['#6d1d18', color.vermilion, '#ffc9a8']
export const gold: Tint = ['#80551f', '#e9b04a', '#fff5d6']
export const jade: Tint = ['#235044', '#5fb094', '#f3fce8']
export const fire: Tint = ['#8a2a1a', '#ee6a2c', '#ffeeb0']
export const soot: Tint = ['#2f2724', '#6a5f5a', '#a59a90']
export const frost: Tint = ['#3f7ba8', '#a3d6ea', '#ffffff']
export const storm: Tint = ['#3f3163', '#9382dd', '#ffffff']
export const water: Tint = ['#3c6f8e', '#7fb8cf', '#f2fcff']
export const wind: Tint = ['#4f7f86', '#c8e9e4', '#ffffff']

/** Returns the attributes of an outline that lies behind the fill. */
export const outlined = (paint: string, width = 2) =>
  `paint-order="stroke" stroke-linejoin="round" ${rim(paint, width)}`

/** The path of a brush, while `along` runs from 0 to 1. */
export type Way = (along: number) => Spot
/** A straight path, or one that is bent upwards by `bow`. */
export const line =
  (x1: number, y1: number, x2: number, y2: number, bow = 0): Way =>
  (along) => ({ x: x1 + (x2 - x1) * along, y: y1 + (y2 - y1) * along - bow * swell(along) })
/** The height of a circle on the ground, in parts of its width. */
export const FLAT = 0.42
/** A part of a circle, in degrees. `flat` presses it down to an ellipse. */
export const arc =
  (radius: number, from: number, to: number, flat = 1, x = 0, y = 0): Way =>
  (along) => {
    const angle = from + (to - from) * along
    return { x: x + radius * cos(angle), y: y + radius * flat * sin(angle) }
  }
/** The place and angle of a weapon in the hand, for both views. */
export type Holds = Readonly<Record<View, readonly [x: number, y: number, angle: number]>>
/** Puts a drawing where the weapon is. */
export const held = (holds: Holds, view: View, drawing: string) => {
  const [x, y, angle] = holds[view]
  return move(x, y, turned(angle, drawing))
}
/** Places a drawing on a path. The drawing must point along x. */
export const riding = (way: Way, at: number, drawing: string, size = 1) => {
  const here = way(at)
  const ahead = way(at + 0.01)
  return move(here.x, here.y, turned(bearing(here, ahead), drawing), size)
}

interface Run {
  /** The painted part of the path. */
  from?: number
  to?: number
  /** How early the ink runs out and the tail splits into hairs. Above 1, little remains. */
  dry?: number
  /** How soon the stroke gets its full width. High values make a blunt head. */
  press?: number
  /** Above 1/2 for a pointed head. */
  sharp?: number
  /** Offset to the side, in parts of the width. */
  aside?: number
}
/** Returns a closed curve that bends at every spot. */
const smooth = (spots: Spot[]) => {
  const bends = spots.map((spot, i) => {
    const next = spots[(i + 1) % spots.length] ?? spot
    const middle = { x: (spot.x + next.x) / 2, y: (spot.y + next.y) / 2 }
    return i ? d`Q${spot} ${middle}` : d`M${middle}`
  })
  return `${bends.join('')}z`
}
/** Returns the outline of a stroke that splits into hairs. */
function bristles(way: Way, width: number, run: Run, seed: string) {
  const { from = 0, to = 1, dry = 0.4, press = 1.6, sharp = 0.5, aside = 0 } = run
  const chance = random(seed)
  const hairs = width > 40 ? 13 : 5
  return times(hairs, (hair) => {
    const start = Math.min(0.95, dry * (0.1 + chance()))
    const [left, right]: [Spot[], Spot[]] = [[], []]
    for (let i = 0; i <= 8; i++) {
      const along = Math.min(1, start + (1 - start) * (i / 8))
      const at = from + (to - from) * along
      const [{ x, y }, ahead] = [way(at), way(at + 0.01)]
      const step = Math.hypot(ahead.x - x, ahead.y - y) || 1
      const sideX = (y - ahead.y) / step
      const sideY = (ahead.x - x) / step
      const pressed = width * (0.5 + 0.5 * sin(90 * Math.min(1, along * press))) * (1 - along ** (press * 4)) ** sharp
      const thick = ((0.95 * pressed) / hairs) * Math.min(1, 0.1 + (i / 8) * (2.2 - 1.1 * dry))
      const off = pressed * (0.72 * (hair / (hairs - 1) - 0.5) + aside)
      left.push({ x: x + sideX * (off - thick), y: y + sideY * (off - thick) })
      right.unshift({ x: x + sideX * (off + thick), y: y + sideY * (off + thick) })
    }
    return smooth([...left, ...right])
  })
}
/** Paints a brush stroke along a path. */
export const stroke = (way: Way, width: number, [deep, full, light]: Tint, run: Run = {}) =>
  width < 0.8
    ? ''
    : wash(bristles(way, width, run, 'full'), full, outlined(deep)) +
      wash(bristles(way, width * 0.42, { ...run, dry: (run.dry ?? 0.4) + 0.2, aside: -0.3 }, 'light'), light)
/** A stroke without edge and light, for trails and marks on the ground. */
export const trace = (way: Way, width: number, paint: string, run: Run = {}) =>
  width < 0.8 ? '' : wash(bristles(way, width, run, 'trace'), paint)

/** A part of a ring on the ground. */
export const ring = (radius: number, width: number, tint: Tint, start: number, long: number, dry = 0.5) =>
  stroke(arc(radius, start, start + long, FLAT), width, tint, { dry, press: 1 })
/** A ring that runs outwards and dries. */
export const wave = (reach: number, width: number, part: number, tint: Tint) =>
  part <= 0 || part >= 1 ? '' : ring(reach * (0.3 + 0.7 * rush(part)), width * (1.2 - part), tint, 60, 358, 0.2 + part)
/** Strokes that pass in front of the feet and do not hide the body. */
export const orbit = (radius: number, width: number, time: number, tint: Tint, count = 2) =>
  times(count, (i) => {
    const life = (time + i / count) % 1
    return stroke(arc(radius, -28, 208, FLAT), width * Math.min(1, 3 * swell(life)), tint, {
      to: Math.min(1, 0.12 + 1.4 * life),
      from: Math.max(0, 1.4 * life - 0.5),
      press: 1,
    })
  })
