import { color, darker, lighter, mix } from '../palette'
import { brush, d, down, each, move, oval, times, wash } from '../picture'
import { between, type Chance, inked, pick, shadow, type Thing } from './thing'

type Ball = [x: number, y: number, width: number, height: number]
const cloud = ([x, y, width, height]: Ball, size: number, lift: number, lobe: number): string => {
  const rx = width * size
  const ry = height * size
  const bumps = Math.max(6, Math.round((rx + ry) / lobe))
  const bow = (1.85 * (rx + ry)) / bumps
  const spot = (i: number) => {
    const turn = (i / bumps) * 2 * Math.PI + x
    return d`${x - lift * width + rx * Math.cos(turn)} ${y - lift * height * 1.4 + ry * Math.sin(turn)}`
  }
  return `M${spot(-1)}${times(bumps, (i) => d`A${bow} ${bow} 0 0 1 ${spot(i)}`)}z`
}
/** Leaves in clouds: one dark line around all of them, the light on top. */
export function crown(chance: Chance, paint: string, balls: Ball[], lobe = 6): string {
  const clouds = (size = 1, lift = 0) => each(balls, (ball) => cloud(ball, size, lift, lobe))
  const tufts = (tone: string, low: number) => {
    const tuft = ([x, y, width, height]: Ball) =>
      d`M${x + width * between(chance, -0.7, 0.5)} ${y + height * between(chance, low, low + 0.8)}q2.5-4 6-1`
    return brush(
      each(balls, (ball) => times(4, () => tuft(ball))),
      tone,
      1.4,
      0.55,
    )
  }
  return (
    brush(clouds(), color.ink, 2.8, 0.72) +
    wash(clouds(), darker(paint, 0.2)) +
    wash(clouds(0.8, 0.1), paint) +
    wash(clouds(0.46, 0.24), lighter(paint, 0.24)) +
    tufts(darker(paint, 0.4), -0.1) +
    tufts(lighter(paint, 0.5), -0.8)
  )
}
export const trunk = (paint: string, path: string, folds: string) =>
  inked(path, down(paint, darker(paint, 0.3))) + brush(folds, darker(paint, 0.5), 1.3, 0.5)
/** Dots that are spread on the ground or in the air. */
const dots = (chance: Chance, paint: string, half: number, top: number, low: number) =>
  brush(
    times(9, () => d`M${between(chance, -half, half)} ${between(chance, top, low)}h.1`),
    paint,
    4.2,
    0.85,
  )

/** A tree. Fallen leaves or blossoms lie around its foot. */
const tree =
  (paints: string[], bark = '#8a6848', fallen = ''): Thing =>
  (chance) => {
    const paint = pick(chance, paints)
    const high = between(chance, 58, 84)
    const wide = between(chance, 26, 34)
    const lean = between(chance, -6, 6)
    const side = between(chance, -0.5, 0.5)
    return (
      shadow(46) +
      (fallen && dots(chance, fallen, 48, -6, 12)) +
      trunk(
        bark,
        d`M-13 3q7-4 7-18 1-20 ${lean - 8} ${16 - high}l7 2 3 12 12-16 5 4Q8-30 7-15 8-2 14 3 0 6-13 3z`,
        'M-1-4q-2-14 0-28m5 26q-2-8 0-14',
      ) +
      crown(chance, paint, [
        [lean, -high - 22, wide, wide * 0.78],
        [lean - wide * 0.86, -high + 2, wide * 0.82, wide * 0.64],
        [lean + wide * 0.9, -high, wide * 0.84, wide * 0.66],
        [lean + 5, -high + 8, wide * 0.9, wide * 0.6],
        [lean + wide * side, -high - 30, wide * 0.6, wide * 0.5],
      ])
    )
  }

/** Flat clouds of needles on a winding trunk. */
const pine: Thing = (chance) => {
  const bend = pick(chance, [-1, 1]) * between(chance, 8, 16)
  const high = between(chance, 104, 128)
  const pads: Ball[] = [
    [bend * 1.2, -high, 30, 9],
    [-bend * 1.7, -high + 18, 34, 9],
    [bend * 2.2, -high + 37, 38, 9],
    [-bend * 2.2, -high + 54, 32, 8],
    [bend * 1.9, -high + 70, 22, 6],
  ]
  const bark = d`M-11 3q6-6 5-24Q-8-40 ${bend - 6}-62Q${bend * 0.2 - 6}-84 ${bend - 4} ${-high}l7 1Q${bend * 0.4 + 4}-84 ${bend + 5}-60Q6-40 6-22 6-4 12 3z`
  return (
    shadow(40) +
    trunk('#7d5a44', bark, 'M-2-6q-2-12 1-24m3 16q0-10 2-18') +
    brush(
      each(pads, ([x, y]) => d`M${bend * 0.5} ${y + 12}L${x} ${y + 4}`),
      '#6b4a38',
      4,
    ) +
    crown(chance, pick(chance, ['#668c6b', '#729774', '#5f8466']), pads, 3.4)
  )
}

const fir: Thing = (chance) => {
  const paint = pick(chance, ['#4f7a62', '#5b8567', '#456f5f'])
  const high = between(chance, 130, 190)
  const wide = between(chance, 34, 42)
  const tier = (part: number) => {
    const top = high * (0.66 * part - 1) - 10
    const low = high * (0.62 * part - 0.74)
    const half = wide * (0.3 + 0.7 * part)
    const middle = (top + low) / 2
    const hem = times(6, (i) => d`q${-half / 6} ${i % 2 ? 7 : 9} ${-half / 3} ${i < 3 ? 2.4 : -2.4}`)
    const boughs = d`M0 ${top}Q${half * 0.3} ${middle} ${half} ${low}${hem}Q${-half * 0.3} ${middle} 0 ${top}z`
    const light = d`M${-half * 0.2} ${top + 18}Q${-half * 0.36} ${middle} ${-half * 0.62} ${low - 2}`
    return inked(boughs, down(lighter(paint, 0.14), darker(paint, 0.24))) + brush(light, lighter(paint, 0.42), 2.2, 0.6)
  }
  return (
    shadow(44) + trunk('#6f5040', 'M-9 3q4-8 4-34H5Q5-6 10 3z', 'M-1-4v-18') + each([1, 0.8, 0.6, 0.4, 0.2, 0], tier)
  )
}

const willow: Thing = (chance) => {
  const paint = pick(chance, ['#a9bd74', '#b7c67c', '#9db56c'])
  const strands = (tone: string, count: number) => {
    const strand = (i: number) => {
      const x = (96 / (count - 1)) * i - 48
      const fall = d`q${x * 0.26} 24 ${x * 0.22 + between(chance, -2, 4)} ${between(chance, 48, 76)}`
      return d`M${x * 0.8} ${Math.abs(x) * 0.42 - 100}${fall}`
    }
    return brush(times(count, strand), tone, 3.6)
  }
  return (
    shadow(50) +
    trunk('#86694a', 'M-12 3q7-6 5-30Q-9-50-12-78l16-2Q2-44 7-26 8-4 14 3z', 'M-1-4q-3-20-2-44m5 30q0-12-1-22') +
    strands(darker(paint, 0.26), 15) +
    crown(chance, paint, [
      [0, -104, 42, 20],
      [-26, -90, 24, 16],
      [26, -92, 26, 16],
    ]) +
    strands(paint, 11) +
    strands(lighter(paint, 0.3), 6)
  )
}

const bamboo: Thing = (chance) => {
  const stem = (x: number) => {
    const high = between(chance, 96, 172)
    const lean = between(chance, -10, 18)
    const paint = mix('#5d8a55', '#9db66a', chance())
    const at = (part: number) => d`${x + lean * part * part} ${-high * part}`
    const cane = d`M${at(0)}Q${x} ${-high / 2} ${at(1)}`
    const leaves = times(
      6,
      (i) => d`M${at(0.46 + 0.1 * i)}q-9-5-17 5 10 3 17-5m0 0q10-4 17 6-11 2-17-6m0 0q-3 8 2 17 5-8-2-17`,
    )
    return (
      brush(cane, darker(paint, 0.55), 7.4) +
      brush(cane, paint, 5) +
      brush(
        times(7, (i) => d`M${at((i + 0.6) / 7)}m-3 0h6`),
        darker(paint, 0.5),
        1.8,
      ) +
      brush(cane, lighter(paint, 0.5), 1.1, 0.7) +
      wash(leaves, pick(chance, ['#6f9a5c', '#86ad68', '#5f8c57']))
    )
  }
  const stems = 3 + Math.floor(chance() * 3)
  return shadow(34) + times(stems, (i) => move((i - stems / 2 + 0.5) * 13, between(chance, -4, 6), stem(0)))
}

const bush =
  (paints: string[], blossoms = ''): Thing =>
  (chance) => {
    const wide = between(chance, 13, 19)
    return (
      shadow(26) +
      crown(chance, pick(chance, paints), [
        [-wide * 0.8, -8, wide * 0.8, 10],
        [wide * 0.8, -8, wide * 0.9, 11],
        [0, -15, wide, 13],
      ]) +
      (blossoms && dots(chance, blossoms, wide * 1.3, -24, -4))
    )
  }

/** Blades from one root, with ears. */
const reeds =
  (paints: string[], high: number, ear: (spot: string, chance: Chance) => string): Thing =>
  (chance) => {
    const paint = pick(chance, paints)
    const tips = [] as string[]
    const blades = times(7, () => {
      const x = between(chance, -12, 12)
      const top = -high * between(chance, 0.6, 1.1)
      const lean = between(chance, -8, 14)
      if (chance() < 0.6) tips.push(d`M${x + lean} ${top}`)
      return d`M${x * 0.6} 1Q${x} ${top * 0.6} ${x + lean} ${top}`
    })
    return (
      oval(2, 1, 16, 4, '#2c343030') +
      brush(blades, darker(paint, 0.2), 2.6) +
      brush(blades, paint, 1.4) +
      each(tips, (tip) => ear(tip, chance))
    )
  }
const plume = (tip: string, chance: Chance) => {
  const path = d`${tip}m0 8q${between(chance, 0, 4)}-14 ${between(chance, 8, 15)}-20`
  return brush(path, '#b9a070', 9) + brush(path, pick(chance, ['#f8ecd0', '#f1e0ba', '#fbf3e0']), 7)
}

export const plants = {
  tree: tree(['#94b072', '#86a467', '#a4b86e', '#7fa06c']),
  peach: tree(['#f3c6be', '#f6d2c8', '#eeb9b4'], '#7a5747', '#f3c1ba'),
  plum: tree(['#f7ece4', '#f3dfe0'], '#6a4c44', '#fbf3ea'),
  maple: tree(['#d9733f', '#c9573a', '#e39a48'], '#6f4c3c', '#d9733f'),
  ginkgo: tree(['#ecc14e', '#e3b045', '#f2d06a'], '#7a5f48', '#ecc14e'),
  pine,
  fir,
  willow,
  bamboo,
  bush: bush(['#8fae6a', '#7d9f62', '#a0b56c']),
  dryBush: bush(['#b9a05a', '#c2a866', '#a9925a']),
  azalea: bush(['#8fae6a', '#86a467'], '#e58a90'),
  reed: reeds(['#b7a55e', '#a9b067', '#c4ae66'], 46, (tip) => brush(`${tip}v-9`, '#8a5f3c', 4.4)),
  pampas: reeds(['#c7ae62', '#b9a055', '#d2bb74'], 52, plume),
  shoots: (chance) =>
    each([-13, 0, 13], (x) => {
      const shoot = d`M${x - 6} 3L${x - 1} ${-between(chance, 16, 30)}L${x + 5} 3Q${x - 1} 6 ${x - 6} 3z`
      return inked(shoot, '#c9a86a') + brush(`M${x - 5}-4l8 3`, '#7f9a5b', 2.4)
    }),
} satisfies Record<string, Thing>
