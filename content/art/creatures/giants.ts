import { gilt } from '../figures/weapons'
import { color } from '../palette'
import { brush, d, dot, each, lit, move, oval, rimmed, rod, type Spot, shape, sin, times, turned } from '../picture'
import { type Beast, beast, kinds } from './beasts'
import { bird, birds } from './birds'
import { spider } from './crawlers'
import { alive, type Creature, type Draw } from './living'
import { head } from './muzzles'
import { crystal, dust } from './pieces'
import { bent, viper } from './serpents'

const { gold, goldLight, vermilion } = color

// Bosses in the wild

/** 竹海大王: sits and eats until somebody disturbs him, then he rolls. */
const panda: Draw = (movement, view) => {
  const front = view === 'front'
  const white = '#fbf6ec'
  const black = '#3b3436'
  const face = (x: number, y: number) =>
    move(x, y, head('panda', { coat: white, dark: black, light: white }, view, movement.asleep ?? false, true), 0.86)
  const limb = (path: string, width = 15) => rod(path, black, width)
  if (movement.blow > 0.3 || (movement.stride !== undefined && !movement.wet)) {
    const turn = movement.stride === undefined ? 300 * movement.blow : 360 * movement.stride
    return (
      dust(Math.max(0.5, movement.blow)) +
      move(
        30 * Math.max(0, movement.blow),
        -32,
        turned(
          turn,
          dot(0, 0, 32, lit(white, 0.2, 0.14), rimmed(white, 2.4)) +
            limb('M-28-8Q-18-2-16 14M27-12Q20 0 20 12') +
            face(4, -8) +
            limb('M-12 24h4M12 26h6', 13),
        ),
      )
    )
  }
  const chew = 2 * sin(movement.breath * 720)
  const low = 1 - 0.5 * movement.sunk
  return (
    (front ? '' : limb('M20-30Q34-26 36-40')) +
    shape(
      d`M-32-8Q-38 ${-58 * low} 0 ${-62 * low}Q38 ${-58 * low} 34-8Q22 3 0 3-24 3-32-8z`,
      lit(white, 0.2, 0.16),
      white,
      2.4,
    ) +
    limb(d`M-28 ${-50 * low}Q0 ${-62 * low} 30 ${-50 * low}`, 13) +
    (front ? limb('M-20-4L-26 2M22-4L32 2', 17) + each([-26, 32], (x) => oval(x, -1, 6, 5, '#d9a79a')) : '') +
    face(front ? 3 : 0, -78 * low + chew * 0.3) +
    (front
      ? rod(d`M10 ${-58 * low + chew}L52 ${-84 * low + chew}`, '#93b35a', 5) +
        shape(d`M44 ${-80 * low + chew}q8-12 20-10-6 10-16 13z`, '#7fa05a', '#3f5a2c', 1.5) +
        limb(
          d`M-30 ${-44 * low}Q-26 ${-28 * low} 4 ${-46 * low + chew}M32 ${-46 * low}Q36 ${-40 * low} 24 ${-62 * low + chew}`,
        )
      : '')
  )
}

/** 雁王: his wings are never quite folded. */
const goose: Draw = (movement, view) => {
  const king = {
    ...birds.goose,
    coat: '#d9cdb8',
    throat: '#8a5a3a',
    tips: '#4f3a34',
    wing: 52,
    proud: 0.5,
    crest:
      shape('M-8-6q-4-13 2-16l4 7 4-10 4 10 4-6q6 3 2 14-10-4-20 1z', gilt, gold, 1.5) + dot(1, -12, 1.8, vermilion),
  }
  const gust =
    movement.blow > 0.8
      ? each([0, 1, 2, 3, 4], (i) =>
          move(
            46 + i * 14,
            -18 - ((i * 37) % 44),
            turned(
              i * 40 - 50,
              shape('M-12 0Q0-7 14 0 0 6-12 0z', '#fffaf0', '#8a7a66', 1.4) + brush('M-10 0H12', '#b9a98f', 1),
            ),
          ),
        )
      : ''
  return move(12 * movement.blow, 0, bird(king, movement, view)) + gust
}

const drape = (wide: number) =>
  shape(d`M${-wide}-2H${wide}L${wide + 4} 21Q0 30 ${-wide - 4} 21z`, lit(vermilion), vermilion) +
  brush(d`M${-wide - 3} 18Q0 26 ${wide + 3} 18`, goldLight, 2.8)
const howdah =
  drape(24) +
  brush('M18-26V-66', '#5a3d2c', 3.4) +
  shape('M18-66q14 7 26 2v20q-12 5-26-1z', lit(vermilion), vermilion) +
  shape('M-22-28H22L19 3Q0 8-19 3z', lit('#b98353'), '#7a4f36', 2) +
  each([-16, -4, 8], (x) => shape(`M${x}-37h8v11h-8z`, '#d0a06a', '#7a4f36', 1.6)) +
  brush('M-21-18H21M-20-8H20', gold, 2) +
  dot(0, -12, 7, goldLight, rimmed(gold, 1.8)) +
  dot(0, -12, 3, vermilion)

const stones = (part: number, paint: string) =>
  times(6, (i) =>
    move(
      30 * i - 60,
      -46 * sin(180 * part) * (0.5 + (i % 3) * 0.3),
      turned(i * 50 + 90 * part, shape('M-6 3L-3-6 5-5 7 3 0 7z', lit(paint), paint, 1.5)),
    ),
  )
/** A boss that charges at others. `blow` draws the effect of the attack. */
const charging =
  (traits: Beast, blow: (part: number) => string): Draw =>
  (movement, view) =>
    move(26 * movement.blow, 0, beast(traits, movement, view, false) + (movement.blow > 0.3 ? blow(movement.blow) : ''))

const icicles = each(
  [
    [-18, -34, 14],
    [-8, -14, 20],
    [6, 10, 18],
    [16, 30, 13],
  ],
  ([x, angle, high]) => crystal(x, 0, angle, high),
)
/** 玄武: the snake on his shell sees what he overlooks. */
const xuanwu: Draw = (movement, view) => {
  const front = view === 'front'
  const hit = Math.max(0, movement.blow)
  const coat = { coat: '#5f9fb8', dark: '#2f5f7a', light: '#e6f6fb' }
  const up = 1 - movement.sunk
  const wave = 3 * sin(movement.breath * 360)
  const crown: Spot = { x: 14 + 60 * hit + wave, y: -44 - 52 * up + 34 * hit }
  const neck = bent(9, [
    { x: 2, y: -34 * up - 8 },
    { x: -52, y: -62 * up - 12 },
    { x: crown.x - 34, y: crown.y - 12 },
    { x: crown.x - 4, y: crown.y + 4 },
  ])
  const snake =
    each([11, 7.4], (width, i) =>
      brush(`M${neck.map((spot) => d`${spot}`).join('L')}`, i ? '#4f7f6a' : '#22392f', width),
    ) +
    brush(
      `M${neck
        .slice(1, -1)
        .map(({ x, y }) => d`${x + 2} ${y + 1}`)
        .join('L')}`,
      '#e3e0a8',
      2.4,
    )
  const skull = move(
    crown.x,
    crown.y,
    viper({ coat: '#4f7f6a', dark: '#2f4f42', light: '#e3e0a8' }, movement.asleep ?? false, front),
    0.8,
  )
  const coil = rod('M-26-30Q0-20 28-34M-24-40Q2-32 24-44', '#4f7f6a', 6.6)
  const body = beast({ ...kinds.turtle, ...coat, gear: icicles }, movement, view, false)
  const frost =
    hit > 0.8
      ? each([0, 1, 2, 3], (i) => move(70 + i * 15, 4 + (i % 2) * 6, crystal(0, 0, i * 9 - 12, 30 + ((i * 13) % 22))))
      : ''
  return (
    move(
      8 * movement.blow,
      0,
      (front ? '' : skull) +
        body +
        move(0, 22 * movement.sunk, coil, 1, 1 - 0.3 * movement.sunk) +
        snake +
        (front ? skull : ''),
    ) + frost
  )
}

const web = (part: number) =>
  move(
    70,
    -26,
    each(['#8a8296', '#ffffff'], (paint, i) =>
      brush(
        times(8, (ray) => d`M0 0L${34 * part * sin(ray * 45 + 90)} ${34 * part * sin(ray * 45)}`) +
          each(
            [0.4, 0.7, 1],
            (ring) =>
              `M${times(8, (ray) => d`${ray ? 'L' : ''}${34 * part * ring * sin(ray * 45 + 90)} ${34 * part * ring * sin(ray * 45)}`)}z`,
          ),
        paint,
        i ? 1.8 : 4,
      ),
    ),
  )

export const giants: Record<string, Creature> = {
  pandaKing: alive(panda, 1.3, 14),
  gooseKing: alive(goose, 1.9, 14),
  /** 犟牛王: stops only when it hits something. */
  buffaloKing: alive(
    charging({ ...kinds.buffalo, coat: '#5a5560', dark: '#2f2b35', gear: drape(16) }, (part) =>
      move(-50, 0, dust(part)),
    ),
    1.75,
    14,
  ),
  warElephant: alive(
    charging({ ...kinds.elephant, gear: howdah }, (part) =>
      move(
        70,
        6,
        oval(0, 0, Math.round(46 * part), Math.round(15 * part), 'none', 'stroke="#fff6e0" stroke-width="5"') +
          stones(part * 0.6, '#b5a58a'),
      ),
    ),
    1.6,
    14,
  ),
  xuanwu: alive(xuanwu, 1.7, 10),
  spiderQueen: alive(
    (movement, view) =>
      spider('#4a3f5a', '#e0533f', true)(movement, view) + (movement.blow > 0.3 ? web(movement.blow) : ''),
    1.9,
    8,
  ),
}
