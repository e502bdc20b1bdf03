import type { View } from '../figures/pose'
import { random } from '../palette'
import { sin, times } from '../picture'

/** An animation without a body: a blow, a state, a word, the weather. */
export interface Effect {
  /** The number of pictures, and for how many logic frames each is shown on average. */
  count: number
  hold: number
  /**
   * The number of the picture for each logic frame, from 1. The pictures before and after an impact are shown longer
   * than those between.
   */
  ticks: number[]
  loops: boolean
  draw: (index: number, view: View) => string
}
/** The time goes from 0 to 1. Most effects look the same from both sides. */
type Draw = (time: number, view: View) => string

const timed = (holds: readonly number[], loops: boolean, draw: Draw): Effect => {
  const ticks = holds.flatMap((hold, i) => Array<number>(hold).fill(i + 1))
  return {
    count: holds.length,
    hold: Math.round(ticks.length / holds.length),
    ticks,
    loops,
    draw: (index, view) => draw(ticks.indexOf(index + 1) / ticks.length, view),
  }
}
/** Plays once. `holds` contains the logic frames for each picture. */
export const once = (holds: readonly number[], draw: Draw) => timed(holds, false, draw)
/** Repeats without a jump. The drawing at time 1 must look as at time 0. */
export const endless = (count: number, hold: number, draw: Draw) => timed(Array<number>(count).fill(hold), true, draw)

/** Goes from 0 to 1 while the time goes from `start` to `end`. */
export const span = (time: number, start: number, end: number) =>
  Math.max(0, Math.min(1, (time - start) / (end - start)))
/** Fast first, then slower, like something that is thrown. */
export const rush = (part: number) => 1 - (1 - part) ** 3
/** Rises from 0 to 1 and falls again. */
export const swell = (part: number) => sin(180 * part)
/** Draws something with this opacity. */
export const faded = (opacity: number, drawing: string) =>
  opacity <= 0 ? '' : opacity >= 1 ? drawing : `<g opacity="${opacity.toFixed(2)}">${drawing}</g>`

/**
 * Draws many things, spread over time and around the middle. Each gets its age from 0 to 1, an angle and a random
 * number.
 */
export const swarm = (
  seed: string,
  count: number,
  time: number,
  draw: (life: number, angle: number, chance: number, i: number) => string,
) => {
  const chance = random(seed)
  return times(count, (i) => draw((time + i * 0.618 + 0.1 * chance()) % 1, i * 137.5, chance(), i))
}
