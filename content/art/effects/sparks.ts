import { random } from '../palette'
import {
  around,
  type Ball,
  brush,
  contour,
  cos,
  d,
  dot,
  each,
  move,
  type Spot,
  sin,
  times,
  turned,
  wash,
} from '../picture'
import { FLAT, fire, gold, outlined, soot, storm, type Tint } from './ink'
import { faded, rush, span, swarm, swell } from './motion'

// Parts of effects that fly, burn and drift

/** Throws drops from (x, y): all around, or towards an angle. Splashes with the same spread throw them the same way. */
export const splash = (x: number, y: number, reach: number, part: number, paint: string, toward = 0, spread = 360) =>
  part <= 0 || part >= 1
    ? ''
    : swarm(`${spread}`, 9, 0, (far, _, chance) => {
        const angle = toward + spread * (chance - 0.5)
        const size = (2 + 3 * far) * (1 - part * 0.8)
        const way = reach * (0.25 + 0.75 * rush(part)) * (1.1 - 0.7 * far)
        const tail = size * (3.4 - 2.4 * part)
        const drop = wash(d`M${-tail} 0Q0 ${-size} ${size} 0Q0 ${size} ${-tail} 0z`, paint)
        return move(x + way * cos(angle), y + way * sin(angle) + 22 * part * part, turned(angle, drop))
      })
/** A four-pointed gleam. */
export const glint = (x: number, y: number, size: number, [deep, , light]: Tint = gold) =>
  size < 0.5
    ? ''
    : move(
        x,
        y,
        wash('M0-10Q1.2-1.2 10 0 1.2 1.2 0 10-1.2 1.2-10 0-1.2-1.2 0-10z', light, outlined(deep, 14 / size)),
        size / 10,
      )
/** The spiked flash of a blow. */
export const bang = (x: number, y: number, size: number, [deep, full, light]: Tint = fire) => {
  if (size < 2) return ''
  const chance = random('bang')
  const spikes = Array.from({ length: 20 }, (_, i) => {
    const reach = i % 2 ? 4 : 7.5 + 4.5 * chance()
    const angle = i * 18 + 6 * chance()
    return d`${reach * cos(angle)} ${reach * sin(angle)}`
  })
  const star = `M${spikes.join('L')}z`
  return move(x, y, wash(star, full, outlined(deep, 20 / size)) + move(0, 0, wash(star, light), 0.62), size / 10)
}
export const glow = (x: number, y: number, radius: number, paint: string) =>
  dot(x, y, Math.round(radius), around(`${paint}c0`, `${paint}58`, `${paint}00`))

// Gold leaf, leaves and blossoms

/** A flake of gold leaf, which shows its bright and its dull side in turn. */
export const flake = (x: number, y: number, size: number, turn: number) =>
  move(
    x,
    y,
    turned(
      turn * 0.7,
      wash('M-6-3-1-5 1-3 6-4 5 2 2 3 3 5-4 4-5 1z', gold[cos(turn) > 0 ? 2 : 1], outlined(gold[0], 1.6)),
    ),
    size / 6,
    (size / 6) * Math.max(0.3, Math.abs(cos(turn))),
  )
/** Flakes on both sides of a body. They rise, or sink if `high` is negative. */
export const gilding = (time: number, count: number, wide: number, high: number, size = 4) =>
  swarm(`gold${count}`, count, time, (life, angle, chance, i) =>
    flake(
      wide * (i % 2 ? 1 : -1) * (0.55 + 0.45 * chance) + 5 * sin(360 * life),
      10 * sin(angle) - high * life,
      size * (0.6 + 0.6 * chance) * Math.min(1, 2.4 * swell(life)),
      360 * (life + chance),
    ),
  )
export const leaf = (x: number, y: number, size: number, turn: number) =>
  size < 0.1
    ? ''
    : move(
        x,
        y,
        turned(
          turn,
          wash('M-11 0Q0-5.5 11 0 0 5.5-11 0z', '#a9cf6a', outlined('#3f6a35', 1.8)) + brush('M-9 0H8', '#e6f5b8', 1.2),
        ),
        size,
      )
/** A blossom of the pear tree. */
export const blossom = (x: number, y: number, size: number, turn: number) => {
  const petal = wash('M0 1Q-6-3-4-8-2-10 0-8 2-10 4-8 6-3 0 1z', '#fffaf2', outlined('#b98f8c', 1.8))
  return size < 0.6
    ? ''
    : move(x, y, turned(turn, times(5, (i) => turned(i * 72, petal)) + dot(0, 0, 2, gold[1])), size / 8, size / 10)
}

// Clouds, fire and lightning

const round = (balls: readonly Ball[], scale = 1, low = 0) =>
  each(balls, ([x, y, radius]) => (radius * scale < 0.8 ? '' : contour([x * scale, y * scale + low, radius * scale])))
/** Balls with one rim around all, and a curl in the large ones. */
export const cloud = (balls: readonly Ball[], [deep, full, light]: Tint) =>
  wash(round(balls), full, outlined(deep)) +
  each(balls, ([x, y, r]) =>
    r < 6
      ? ''
      : brush(d`M${x - r * 0.45} ${y + r * 0.1}a${r * 0.45} ${r * 0.45} 0 1 1 ${r * 0.55} ${r * 0.38}`, light, r * 0.2),
  )
/** Smoke that spreads and thins out. */
export const smoke = (x: number, y: number, reach: number, size: number, part: number, tint: Tint, flat = FLAT) => {
  const balls = [0, 51, 103, 154, 206, 257, 309, 0].map((angle, i): Ball => {
    const way = i < 7 ? reach * rush(part) * (0.7 + 0.15 * (i % 3)) : 0
    return [
      x + way * cos(angle),
      y + way * flat * sin(angle) - size * part * (0.4 + 0.3 * (i % 2)),
      size * (0.55 + 0.25 * (i % 3)) * Math.min(1, 0.4 + part * 3) * (1 - 0.5 * part),
    ]
  })
  return part > 0 ? faded(3.4 - 3.4 * part, cloud(balls, tint)) : ''
}
/** A ball of fire, with its heat inside. */
const blaze = (balls: readonly Ball[], heat: number) =>
  wash(round(balls), '#e8562a', outlined(fire[0], 4)) +
  wash(round(balls, 0.5 + 0.25 * heat, 3), '#f9a13a') +
  wash(round(balls, 0.56 * heat, 5), '#fff1b4')
/** Gunpowder: bright, then fire, then smoke that rises by `up`. */
export const burst = (size: number, part: number, up = 0) => {
  if (part <= 0 || part >= 1) return ''
  if (part < 0.12) return bang(0, 0, size * (0.8 + 4 * part))
  const cold = span(part, 0.3, 0.75)
  const balls = (seed: string, count: number, reach: number, thick: number) => {
    const chance = random(seed)
    return Array.from({ length: count }, (_, i): Ball => {
      const far = chance()
      const way = size * reach * rush(part)
      return [
        way * cos(i * 137.5) * (0.6 + 0.5 * far),
        way * sin(i * 137.5) * (0.6 + 0.5 * far) - up * part * (0.5 + far),
        size * thick * (0.55 + 0.5 * chance()),
      ]
    })
  }
  return (
    cloud(balls('smoke', 9, 0.95, 0.62 * (1 - span(part, 0.55, 1)) * span(part, 0.1, 0.4)), soot) +
    (cold < 1
      ? blaze([[0, 0, size * 0.5 * (1 - cold)], ...balls('fire', 7, 0.6 - 0.35 * cold, 0.62 * (1 - cold))], 1 - cold)
      : '') +
    splash(0, 0, size * 2, part, fire[1])
  )
}
/** Tongues of fire; each has its foot at x and y. */
export const flames = (time: number, list: readonly (readonly [x: number, y: number, size: number])[], scale = 1) =>
  each(list, ([x, y, high], i) => {
    const size = high * scale * (0.88 + 0.12 * sin(360 * time + i * 130))
    const tongue = (paint: string, part: number) =>
      move(0, 0, wash('M-7 0Q-11-9-3-17-1-21-3-27 7-21 6-13 9-15 8-19 14-8 7 0 0 4-7 0z', paint), part)
    const tones = tongue(fire[0], 1.14) + tongue('#e8562a', 1) + tongue('#f9a13a', 0.7) + tongue('#fff1b4', 0.4)
    return size < 1 ? '' : move(x, y, turned(7 * sin(360 * time + i * 90), tones), size / 27)
  })
/** Lightning that ends at (0, 0), with two arms. */
export const bolt = (seed: string, high: number, width: number) => {
  if (width < 0.5) return ''
  const chance = random(`bolt${seed}`)
  const bends = (from: Spot, to: Spot, count: number) =>
    Array.from({ length: count + 1 }, (_, i): Spot => {
      // Both ends stay in place.
      const inside = i > 0 && i < count ? 1 : 0
      const part = (i + inside * (0.8 * chance() - 0.4)) / count
      const aside = inside * (i % 2 ? 1 : -1) * (5 + 9 * chance())
      return { x: from.x + (to.x - from.x) * part + aside, y: from.y + (to.y - from.y) * part }
    })
  const jagged = (spots: Spot[], thick: number, root = 1) => {
    const side = (way: number) =>
      spots.map(({ x, y }, i) => d`${x + way * thick * (i ? 1 - (0.85 * i) / spots.length : root)} ${y}`)
    return `M${side(-0.5).join('L')}L${side(0.5).reverse().join('L')}z`
  }
  const trunk = bends({ x: 16, y: -high }, { x: 0, y: 0 }, 9)
  const arm = (from: Spot | undefined, x: number, y: number) =>
    from ? jagged(bends(from, { x: from.x + x, y: from.y + y }, 4), width * 0.6) : ''
  const path = jagged(trunk, width, 0) + arm(trunk[3], 46, 58) + arm(trunk[5], -40, 46)
  return wash(path, storm[1], outlined(storm[0], width * 0.7)) + wash(path, storm[2], outlined(storm[1], width * 0.3))
}
