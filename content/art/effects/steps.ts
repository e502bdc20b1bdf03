import { contour, each, move, times, turned, wash } from '../picture'
import { FLAT, ink, outlined, water } from './ink'
import { type Effect, faded, once, rush, span } from './motion'
import { flames, splash } from './sparks'

// Footprints that some looks leave. They open fast and stay for a while.

/** Logic frames of each picture. */
const HOLDS = [2, 2, 3, 4, 8, 8, 6, 5]

const petal =
  wash('M0 2Q-9-8 0-24 9-8 0 2z', '#f7b9c8', outlined('#a2506c', 1.8)) + wash('M0-3Q-3-9 0-17 3-9 0-3z', '#fff1f3')
/** 步步生莲: a lotus on the ground. */
const lotusStep = once(HOLDS, (time) => {
  const open = 0.25 + 0.75 * rush(span(time, 0, 0.3))
  const ring = (count: number, aside: number, size: number) =>
    times(count, (i) =>
      turned((360 * i) / count + aside, move(0, -3 * open, petal, size * (0.5 + 0.5 * open), size * open)),
    )
  const flower =
    ring(8, 0, 1) + ring(6, 30, 0.66) + wash('M-4 0a4 4 0 1 0 8 0a4 4 0 1 0-8 0z', '#f4d35e', outlined('#8a6420', 1.4))
  return faded(1.4 * (1 - span(time, 0.55, 1.1)), move(0, 0, flower, 1, FLAT + 0.12))
})
/** 踏火: the ground is still burning. */
const emberStep = once(HOLDS, (time) => {
  const high = rush(span(time, 0, 0.2)) * (1 - span(time, 0.45, 1))
  const scorched = move(0, 0, wash(contour([-14, 0, 9], [0, 2, 12], [14, -1, 8]), '#3a241c'), 1, FLAT)
  return (
    faded(1 - span(time, 0.6, 1.1), scorched) +
    flames(
      time * 3,
      [
        [-14, 0, 17],
        [12, -1, 20],
        [0, 4, 26],
      ],
      high,
    )
  )
})
/** 点墨: a drop of ink on paper. */
const inkStep = once(HOLDS, (time) => {
  const size = 0.4 + 0.6 * rush(span(time, 0, 0.25))
  const blot = 'M-22 0Q-24-12-10-12-4-20 6-14 20-16 20-4 30 2 16 8 10 18-2 13-16 16-16 6-24 6-22 0z'
  const drops = each(
    [
      [-34, 4, 3],
      [30, -12, 2.4],
      [26, 15, 3.4],
    ] as const,
    ([x, y, r]) => wash(contour([x, y, r], [x + 1, y, r]), ink[0]),
  )
  return (
    faded(0.85 * (1 - span(time, 0.5, 1.1)), move(0, 0, wash(blot, ink[0]) + drops, size, size * FLAT)) +
    splash(0, -2, 26, time * 2.4, water[0], -90, 150)
  )
})

export const steps: Record<string, Effect> = { lotusStep, emberStep, inkStep }
