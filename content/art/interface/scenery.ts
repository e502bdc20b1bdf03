import { roof } from '../lands/buildings'
import { color, darker, lighter, mix, random } from '../palette'
import {
  around,
  brush,
  d,
  dot,
  down,
  each,
  lit,
  move,
  oval,
  rect,
  type Spot,
  times,
  torn,
  turned,
  wash,
} from '../picture'

/** The light of a landscape; `rock` is the nearest. */
export const moods = {
  dawn: { sky: ['#7f9fae', '#c3c9bb', '#f5dcae', '#f7c99a'], sun: '#fff4cf', rock: '#3f5c63', mist: '#f3dcb8' },
  day: { sky: ['#9cc3cd', '#cfe0d6', '#f3ecd2'], sun: '#fffbe6', rock: '#4f7a6c', mist: '#eaeeda' },
  dusk: { sky: ['#5b5f80', '#b98590', '#f0a878', '#f8d08c'], sun: '#ffe2a0', rock: '#4a3f55', mist: '#eeb48a' },
  night: { sky: ['#17253a', '#27435a', '#5d8290'], sun: '#f4f3d8', rock: '#14242f', mist: '#6e929b' },
  snow: { sky: ['#a9bccb', '#d8e2e6', '#f6f2ea'], sun: '#ffffff', rock: '#6c8494', mist: '#f2f4f2' },
} as const
export type Mood = keyof typeof moods

const flowing = (spots: Spot[]) =>
  each(spots, (spot, i) => {
    const next = spots[i + 1]
    return !next ? d`L${spot}` : i ? d`Q${spot} ${(spot.x + next.x) / 2} ${(spot.y + next.y) / 2}` : d`${spot}`
  })
/** Continues drawings that leave the picture on one side at the other side. */
const wrapped = (width: number, x: number, reach: number, draw: (x: number) => string) =>
  each([x, x + width, x - width], (at) => (at > -reach && at < width + reach ? draw(at) : ''))

function spire(seed: string, x: number, base: number, width: number, height: number, tone: string, mist: string) {
  const chance = random(seed)
  const rough = () => (chance() - 0.5) * Math.min(13, width * 0.075)
  const steps = Math.max(14, Math.round(height / 13))
  const slope = (side: number) => {
    let ledge = 0
    return Array.from({ length: steps }, (_, i): Spot => {
      const part = (i / (steps - 1)) ** 1.2
      ledge += chance() < 4 / steps ? 0.07 * chance() : 0
      const reach = 0.1 * Math.sqrt(Math.min(1, part / 0.04)) + 0.2 * part + 0.14 * part ** 4 + ledge
      return { x: x + side * width * reach + rough(), y: base - height * (1 - part) + rough() * 0.4 }
    })
  }
  const [left, right] = [slope(-1).reverse(), slope(1)]
  let lean = 0
  const spine = right.map(({ y }) => {
    lean += width * 0.014 * (chance() - 0.62)
    return { x: x + lean + rough(), y: y + height * 0.02 }
  })
  const folds = each([left, spine, right], (line, side) =>
    each(
      line.filter(({ y }, i) => i % 3 === 1 && y < base - height / 4),
      (from) => {
        const fall = width * 0.05 * (side - 1)
        const long = height * (0.05 + 0.1 * chance())
        return d`M${from.x - fall + width * 0.08 * (chance() - 0.5)} ${from.y + long / 3}l${rough() * 0.4} ${long / 2}l${fall / 2} ${long / 2}`
      },
    ),
  )
  return (
    wash(`M${flowing(left)}L${flowing(right)}z`, down(lighter(tone, 0.06), mix(tone, mist, 0.3), mist)) +
    wash(`M${flowing(left)}L${flowing(spine)}z`, down(`${darker(tone, 0.3)}80`, `${tone}48`, `${mist}00`)) +
    brush(folds, `${darker(tone, 0.3)}38`, Math.max(1.2, width / 90))
  )
}

export function chain(
  seed: string,
  width: number,
  base: number,
  height: number,
  count: number,
  tone: string,
  mist: string,
) {
  const chance = random(seed)
  const step = width / count
  const spires = [...Array(count).keys()].flatMap((i) => {
    const x = (i + 0.5 + 0.7 * (chance() - 0.5)) * step
    const size = 0.5 + 0.5 * chance()
    const shoulder = (side: number) => ({
      x: x + side * step * (0.2 + 0.12 * chance()),
      size: size * (0.45 + 0.3 * chance()),
    })
    return [{ x, size }, shoulder(-1), shoulder(1)]
  })
  return each(
    spires.sort((a, b) => b.size - a.size),
    ({ x, size }, i) =>
      wrapped(width, x, step, (at) =>
        spire(`${seed}${i}`, at, base, step * (0.35 + 0.6 * size), height * size, tone, mist),
      ),
  )
}

/** Draws clouds in random places. */
export function clouds(seed: string, width: number, top: number, height: number, paint: string, count = 9) {
  const chance = random(seed)
  return times(count, () => {
    const y = top + chance() * height
    const reach = Math.round(width * (0.1 + 0.14 * chance()))
    return wrapped(width, chance() * width, reach, (x) =>
      oval(x, y, reach, Math.round(reach * 0.13), around(`${paint}d0`, `${paint}60`, `${paint}00`)),
    )
  })
}

/** A bank of heaped clouds with its foot at `base`. */
export function bank(seed: string, width: number, base: number, height: number, paint: string, shade: string) {
  const chance = random(seed)
  const count = Math.ceil((width / height) * 5)
  const heap = (lift: number) =>
    times(count, (i) => {
      const swell = 0.6 + 0.4 * Math.sin(i * 1.7 + lift * 9)
      const r = height * lift * (0.22 + 0.26 * swell * chance())
      const y = base - r * 0.5 - height * 0.34 * lift * swell
      return wrapped(
        width,
        ((i + 0.8 * chance()) / count) * width,
        r,
        (x) => d`M${x - r} ${y}a${r} ${r} 0 1 1 ${2 * r} 0a${r} ${r} 0 1 1 ${-2 * r} 0z`,
      )
    })
  return (
    wash(heap(1), down(shade, `${shade}e0`, `${shade}00`)) +
    move(0, height * 0.05, wash(heap(0.8), down(paint, `${paint}d0`, `${paint}00`)))
  )
}

/** Still water, with the light's path under `x`. */
export function stillWater(top: number, width: number, height: number, mood: Mood, x: number) {
  const { sky, sun, rock, mist } = moods[mood]
  const chance = random(`water${mood}`)
  const deep = mix(sky[1], rock, 0.35)
  const ripples = times(60, () => {
    const part = chance() ** 1.6
    return oval(
      chance() * width,
      top + 6 + part * height,
      Math.round(30 + 150 * part),
      0.8 + 2 * part,
      `${chance() < 0.5 ? mist : rock}48`,
    )
  })
  const glints = times(90, (i) => {
    const part = ((i + chance()) / 90) ** 1.5
    return oval(
      x + (chance() - 0.5) * (60 + 260 * part),
      top + 4 + part * height,
      Math.round((20 + 130 * part) * (0.4 + chance())),
      1 + 2.6 * part,
      `${sun}b0`,
    )
  })
  return rect(0, top, width, height, 0, down(mix(mist, sun, 0.3), mix(mist, deep, 0.6), deep)) + ripples + glints
}

export const pavilion = (tiles: string, wall: string) =>
  rect(-84, -10, 168, 14, 2, '#b9ad98') +
  rect(-74, -18, 148, 9, 1, '#cfc4ae') +
  each(
    [
      [62, -18, -78, 172],
      [40, -116, -144, 120],
    ],
    ([half, foot, top, wide]) =>
      rect(-half, top, half * 2, foot - top, 0, '#ffe9b068') +
      brush(
        `${each([-1, -0.4, 0.4, 1], (x) => `M${x * half} ${foot}V${top}`)}M${-half} ${foot - 12}H${half}`,
        wall,
        5,
      ) +
      roof(top, wide, 42, tiles),
  ) +
  dot(0, -192, 6, color.gold)

export const pine = (tone: string, snow = false) =>
  wash(
    'M-16 6q12-56 2-98-6-38 30-78l24-44 6 4q-10 42-26 70-6 30 32 12l46 2v6q-46 4-78 28-8 52 0 98z',
    down('#5b4438', '#3b2b28'),
  ) +
  `<g ${torn(16)}>${each(
    [
      [-52, -150, 62],
      [34, -176, 70],
      [96, -128, 66],
      [-10, -214, 54],
      [60, -236, 44],
      [150, -92, 44],
      [-78, -104, 36],
    ],
    ([x, y, r]) =>
      oval(x, y + 4, r, r * 0.24, darker(tone, 0.35)) +
      oval(x, y, r, r * 0.22, tone) +
      oval(x + 4, y - r * 0.08, r * 0.8, r * 0.12, snow ? '#ffffff' : `${lighter(tone, 0.4)}90`),
  )}</g>`

/** Its grassy top runs through the spots, its foot slopes to one side. */
export function crag(seed: string, top: Spot[], side: 1 | -1, foot: number, tone: string) {
  const chance = random(seed)
  const rim = (side > 0 ? top.at(-1) : top[0]) as Spot
  const out = (y: number) => rim.x + side * 170 * Math.max(0, (y - rim.y) / (foot - rim.y)) ** 0.7
  const slope = [0.1, 0.25, 0.4, 0.55, 0.7, 0.85, 1, 1.2].map((part) => {
    const y = rim.y + (foot - rim.y) * part
    return { x: out(y) + side * 26 * (chance() - 0.5), y }
  })
  const ground = side > 0 ? [...top, ...slope] : [...slope.reverse(), ...top]
  const rock = wash(`M${flowing(ground)}V${foot + 60}H${ground[0]?.x}z`, lit(tone, 0.1, 0.5))
  const facets = times(60, () => {
    const y = rim.y + 20 + (foot - rim.y) * chance() ** 1.3
    const size = 14 + 40 * chance()
    return wash(
      d`M${out(y) - side * (30 + 330 * chance())} ${y}l${size * 0.7} ${-size * 0.3}l${size * 0.2} ${size}l${-size * 0.5} ${size * 0.9}z`,
      chance() < 0.5 ? `${lighter(tone, 0.5)}2c` : `${darker(tone, 0.6)}3c`,
    )
  })
  const turf = `M${flowing(top)}`
  const tufts = each(top, ({ x, y }) =>
    each([-30, -8, 18], (shift) => d`M${x + shift} ${y - 4}q-2-9-8-12m8 12q0-10 2-15m-2 15q3-8 9-10`),
  )
  // The filter removes edges at the border of the picture, so plain rock is drawn below.
  return `${move(-side * 14, 14, rock)}<g ${torn(14)}>${rock}${facets}${brush(turf, '#54795a', 17)}${brush(turf, '#84a565', 7)}</g>${brush(tufts, '#6f9358', 2.2)}`
}

/** A blossoming branch. */
export function bough(seed: string, petal = '#f4c6bd', deep = '#d9807f'): string {
  const chance = random(seed)
  let twigs = ''
  let blossoms = ''
  const grow = (x: number, y: number, angle: number, length: number, width: number) => {
    const toX = x + length * Math.cos(angle)
    const toY = y + length * Math.sin(angle)
    twigs += brush(d`M${x} ${y}Q${(x + toX) / 2} ${(y + toY) / 2 + 0.12 * length} ${toX} ${toY}`, '#4a3430', width)
    if (width < 7)
      blossoms += times(3, (i) => {
        const at = chance()
        const size = 5 + 5 * chance()
        const flower = times(5, (part) =>
          turned(
            part * 72 + 20 * i,
            oval(0, -size * 0.62, size * 0.46, size * 0.6, i % 2 ? petal : lighter(petal, 0.4)),
          ),
        )
        return move(x + (toX - x) * at, y + (toY - y) * at, flower + dot(0, 0, size * 0.2, deep))
      })
    if (width < 2.4) return
    grow(toX, toY, angle + 0.25 * (chance() - 0.3), length * 0.78, width * 0.68)
    grow(toX, toY, angle + (chance() < 0.5 ? -0.75 : 0.6) + 0.3 * (chance() - 0.5), length * 0.62, width * 0.52)
  }
  grow(0, 0, 2.75, 120, 15)
  return twigs + blossoms
}

/** Bamboo; `near` from 0 (far in the mist) to 1. */
export function grove(seed: string, width: number, foot: number, count: number, near: number): string {
  const chance = random(seed)
  const tone = (base: string) => mix(moods.day.mist, base, 0.25 + 0.75 * near)
  return times(count, () => {
    const x = chance() * width
    const thick = (5 + 9 * near) * (0.7 + 0.6 * chance())
    const lean = 60 * (chance() - 0.5)
    const at = (y: number) => x + lean * ((foot - y) / foot) ** 2
    let joints = ''
    let leaves = ''
    for (let y = foot; y > -40; y -= (50 + 34 * near) * (0.8 + 0.4 * chance())) {
      joints += d`M${at(y) - thick * 0.62} ${y}h${thick * 1.24}`
      if (y < foot * 0.72)
        leaves += times(3, (i) => {
          const long = (26 + 34 * near) * (chance() < 0.5 ? -1 : 1) * (0.7 + 0.5 * chance())
          const fall = (7 + 9 * i) * (1 + near)
          return d`M${at(y)} ${y}q${long * 0.6}-2 ${long} ${fall}q${-long * 0.7} 0 ${-long} ${-fall}z`
        })
    }
    const stem = d`M${x} ${foot + 6}Q${at(foot * 0.5)} ${foot * 0.5} ${at(-40)}-40`
    return (
      brush(stem, tone('#3f6b4f'), thick) +
      brush(stem, tone('#7fa86f'), thick * 0.45) +
      brush(joints, tone('#2f523f'), 2 + near) +
      wash(leaves, tone(chance() < 0.5 ? '#4f8258' : '#6d9c62'))
    )
  })
}

export const boat = (hull: string, lamp: boolean): string =>
  (lamp ? dot(46, -34, 70, around('#ffd98a90', '#ffc06a40', '#ffc06a00')) + oval(46, 18, 10, 26, '#ffd98a70') : '') +
  wash('M-78-12q18 22 48 24h74q26-4 48-28Q60-4 0-4t-78-8z', lit(hull, 0.15, 0.4)) +
  wash('M-34-6q2-30 34-32T32-6z', down('#a98e62', '#6a543c')) +
  brush('M-18-7q1-25 14-30M18-7Q17-32 4-37', '#4b3a2b', 1.6) +
  brush('M46-8v-38l10 4', '#3a2b26', 2.4) +
  oval(56, -32, 6, 8, lamp ? '#ffe3a0' : color.vermilion) +
  wash('M-60-8q-2-26 8-28 10 2 8 28z', '#4a5a63') +
  wash('m-66-36 14-12 14 12z', '#c9a765')
