import { gilt, iron } from '../figures/weapons'
import { color, darker, lighter } from '../palette'
import {
  type Ball,
  bearing,
  brush,
  d,
  dot,
  down,
  each,
  lit,
  move,
  oval,
  rimmed,
  rod,
  type Spot,
  shape,
  sin,
  times,
  turned,
  wash,
} from '../picture'
import { alive, type Creature, type Draw } from './living'
import { head } from './muzzles'
import { tufts } from './pieces'
import { bent } from './serpents'

const { gold, goldLight, vermilion, lacquer, jade, steel, ink, cream } = color

// Bosses that were built, or that should be dead

/** 舞狮: two men under one skin of silk. */
const lion: Draw = (movement, view) => {
  const front = view === 'front'
  const hit = Math.max(0, movement.blow)
  const low = 26 * movement.sunk
  const step = (x: number, phase: number) => {
    const swing = movement.stride === undefined ? 0 : 9 * sin(movement.stride * 360 + phase)
    const path = d`M${x} -24L${x + swing * 0.5} -12L${x + swing} -3h5`
    return (
      rod(path, vermilion, 7.6) +
      dot(x + swing * 0.5, -11, 6, '#fff3d0', rimmed('#d9a04a', 1.6)) +
      brush(d`M${x + swing - 1} -2.6h7`, lacquer, 6.4)
    )
  }
  const wave = 3 * sin(movement.breath * 360)
  const [x, y] = [30 + 14 * hit, -58 - 16 * hit + low + wave]
  const cloth = shape(
    d`M-58 ${-20 + low * 0.5}Q-62 ${-58 + low} -30 ${-58 + low + wave}Q0 ${-66 + low} ${x - 6} ${y - 14}L${x + 4} ${y + 26}Q10-20-10-18T-58-16z`,
    down('#ffd15c', '#f0a030', '#d9702a'),
    '#a5502a',
    2.2,
  )
  const rows = each([0, 1, 2, 3], (i) =>
    brush(d`M${-54 + i * 4} ${-24 - i * 9 + low}q14-6 26 0t26-2 22-4`, i % 2 ? '#fff6da' : vermilion, 4),
  )
  const fringe = times(12, (i) => brush(d`M${i * 6 - 56} -18v7`, i % 2 ? '#fff6da' : '#f0704a', 4))
  const mask = move(
    x,
    y,
    turned(
      -14 * hit,
      times(11, (i) => dot(31 * sin(i * 32.7), 29 * sin(i * 32.7 + 90), 8, '#fffaf0', rimmed('#d9a04a', 1.6))) +
        dot(0, 0, 29, lit(vermilion, 0.3), rimmed(vermilion, 2.4)) +
        shape('M-4-26Q0-46 8-26z', gilt, gold) +
        (front
          ? each(
              [-11, 13],
              (at) =>
                oval(at, -7, 9.4, 10, '#fffdf6', rimmed(lacquer, 2)) +
                (movement.asleep
                  ? brush(`M${at - 6}-6q6 4 12 0`, ink, 2.4)
                  : dot(at + 1, -6, 5, ink) + dot(at - 1, -8, 1.7, '#fff')) +
                brush(`M${at - 10}-19q10-7 20 0`, '#fffaf0', 5),
            ) +
            dot(1, -22, 4.4, '#8fe3d0', rimmed(gold, 1.6)) +
            dot(1, 4, 5.4, jade, rimmed('#2f5f50', 1.6)) +
            shape(
              d`M-20 11Q1 ${20} 22 11L19 ${20 + 14 * hit}Q1 ${30 + 16 * hit}-17 ${20 + 14 * hit}z`,
              '#5a1614',
              '#fff3d0',
              3,
            ) +
            brush(d`M-15 ${21 + 14 * hit}Q1 ${28 + 16 * hit} 17 ${21 + 14 * hit}`, '#fffaf0', 5)
          : each(
              [
                [-15, 6],
                [13, 8],
                [-1, 14],
                [-14, -10],
                [12, -9],
                [-1, -2],
              ],
              ([at, low]) => dot(at, low, 9.4, '#fffaf0', rimmed('#d9a04a', 1.6)),
            )),
    ),
  )
  const crackers =
    movement.blow > 0.8
      ? each([0, 1, 2, 3], (i) =>
          move(
            70 + i * 13,
            -16 - ((i * 31) % 40),
            turned(
              i * 47,
              shape('M0-11 3-4 10-5 5 1 8 8 0 5-8 8-5 1-10-5-3-4z', i % 2 ? '#ffd86b' : '#ff8a4a', vermilion, 1.4),
            ),
          ),
        )
      : ''
  const legs = step(-44, 180) + step(-30, 0) + step(14, 0) + step(28, 180)
  const tail =
    rod(d`M-58 ${-44 + low}q-14-8-12-24`, '#ffd15c', 5) + dot(-70, -70 + low, 7, '#fffaf0', rimmed('#d9a04a', 1.6))
  return move(0, -22 * hit, tail + legs + cloth + rows + fringe + mask) + crackers
}

/** 树妖: has stood here for a thousand years, and now walks. */
const tree: Draw = (movement, view) => {
  const front = view === 'front'
  const hit = Math.max(0, movement.blow)
  const bark = '#7a5f4a'
  const leafage = '#6f9a5a'
  const sway = 3 * sin(movement.breath * 360) + 8 * movement.blow
  const step = movement.stride === undefined ? 0 : 7 * sin(movement.stride * 360)
  const root = (x: number, side: number) =>
    rod(d`M${x} -22Q${x + side * 8} -8 ${x + side * 18 + side * step} -1`, bark, 10)
  const arm = (side: number) => {
    const reach = side > 0 ? 34 * hit : 10 * hit
    const elbow = { x: side * 40, y: -52 - reach * 0.4 }
    const fist = { x: side * (50 + reach * 0.4), y: -24 - reach * 1.4 }
    const path = d`M${side * 20} -46Q${elbow} ${fist}m0 0l${side * 9} -6m${side * -9} 6l${side * 11} 4m${side * -11} -4l${side * 3} 10`
    return rod(path, bark, 8.4)
  }
  const balls: Ball[] = [
    [-35, -118, 22],
    [-14, -134, 25],
    [12, -136, 26],
    [35, -118, 22],
    [0, -114, 28],
    [-25, -104, 17],
    [27, -104, 17],
  ]
  const crown =
    tufts(balls, leafage, leafage) +
    each(balls, ([x, y, r]) => dot(x - r * 0.2, y - r * 0.25, r * 0.62, lighter(leafage, 0.18))) +
    brush('M-20-126q4-4 9-1M8-142q5-4 10 0M24-118q5-3 9 0M-36-114q4-4 8-1', lighter(leafage, 0.5), 2)
  const trunk =
    shape(
      'M-22-4Q-16-30-20-52-24-82-14-106H18Q26-82 22-52 19-28 27-4 12 3 2-2-10 3-22-4z',
      down(lighter(bark, 0.25), bark, darker(bark, 0.2)),
      bark,
      2.4,
    ) +
    brush('M-14-12q4-16 1-32m28 30q-5-16-2-34M-12-78q6 6 4 12m18-14q-5 8-2 14', darker(bark, 0.35), 2, 0.8) +
    (front
      ? wash('M-13-62Q-4-68 0-56-6-50-13-54zM19-62Q10-68 6-56 12-50 19-54z', '#2a1d16') +
        (movement.asleep ? '' : dot(-6, -58, 3, '#ffd86b') + dot(12, -58, 3, '#ffd86b')) +
        shape(
          d`M-10-38Q3 ${-44 - 6 * hit} 17-38L13 ${-28 + 6 * hit}Q3 ${-22 + 8 * hit}-6 ${-28 + 6 * hit}z`,
          '#2a1d16',
          bark,
          2,
        ) +
        shape('M-4-40l3 7 3-7zm10 0 3 7 3-7z', '#e3c296', '#8a6a50', 1.2) +
        shape('M-2-56Q3-44 9-50L6-58z', lighter(bark, 0.12), bark, 1.6)
      : '')
  const roots =
    hit > 0.8
      ? each([0, 1, 2, 3], (i) =>
          move(66 + i * 20, 4, turned(i * 12 - 20, shape('M-6 3Q-9-22 4-40-1-20 7 3z', lit(bark, 0.3), bark, 1.8))),
        )
      : ''
  const talisman =
    brush('M-20-79Q2-72 23-80', vermilion, 3.6) +
    each([-14, 12], (x) => shape(`M${x}-77h6v11l-3 3-3-3z`, cream, '#a98f6e', 1.2))
  const whole =
    root(-14, -1) +
    root(16, 1) +
    turned(sway, arm(-1) + (front ? '' : arm(1)) + trunk + talisman + crown + (front ? arm(1) : ''))
  return move(0, 10 * movement.sunk, turned(-70 * movement.sunk, whole)) + roots
}

/** 骨龙: what is left of the one after whom the valley is called. */
const bones: Draw = (movement, view) => {
  const front = view === 'front'
  const hit = Math.max(0, movement.blow)
  const up = 1 - 0.9 * movement.sunk
  const wave = 3 * sin(movement.breath * 360 + 360 * (movement.stride ?? 0))
  const bone = '#efe2c4'
  const line = '#6f5a44'
  const crown: Spot = { x: 34 + 46 * hit, y: -96 * up + 44 * hit - 12 * movement.sunk + wave }
  const spine = bent(11, [
    { x: -50, y: -8 },
    { x: -58, y: -88 * up },
    { x: crown.x - 50, y: crown.y - 14 * up },
    { x: crown.x - 10, y: crown.y + 4 },
  ])
  const vertebra = ({ x, y }: Spot, i: number) => {
    const next = spine[i + 1] ?? crown
    const size = 1 - 0.035 * i
    const rib = i > 0 && i < 6 ? rod('M0 6Q-6 26 8 34', bone, 3.4) : ''
    const part =
      rib +
      shape('M-4-6L-1-19 6-7z', bone, line, 1.8) +
      shape('M-8-7Q0-10 8-7L7 6Q0 9-7 6z', down('#fffaf0', bone, '#cdb48e'), line, 2)
    return move(x, y, turned(bearing({ x, y }, next), part), size)
  }
  const claw = (x: number, lift: number) =>
    rod(d`M${x - 16} -6Q${x - 10} ${-34 - lift} ${x + 8} ${-14 - lift}m0 0l9 10m-9-10 2 12m-2-12-5 11`, bone, 4.6)
  const skull = move(
    crown.x,
    crown.y,
    turned(12 * hit, head('dragonSkull', { coat: bone, dark: line, light: '#fffaf0' }, view, movement.asleep ?? false)),
    0.95,
  )
  const tail = each([0, 1, 2, 3], (i) =>
    move(
      -70 - i * 11,
      -10 - 9 * sin(i * 50 + 30) * up,
      turned(-20 + i * 16, shape('M-6-5Q0-12 5-5L4 4Q0 6-5 4z', bone, line, 1.8)),
      1 - i * 0.16,
    ),
  )
  const mound =
    shape('M-84 4Q-74-14-56-12-40-24-26-10-14-12-8 4-44 12-84 4z', lit('#c9784a', 0.25), '#7a3f2c', 2) +
    shape('M-66 2l8-11 9 11zM-34 4l7-9 8 9z', lit('#d98f60'), '#7a3f2c', 1.6)
  const spikes =
    hit > 0.8
      ? each([0, 1, 2], (i) =>
          move(84 + i * 18, 8, turned(i * 14 - 16, shape('M-6 3Q-6-20 2-36 6-18 7 3z', bone, line, 1.8))),
        )
      : ''
  const neck = each(spine.slice(0, 10), vertebra)
  return (
    tail + (front ? '' : skull) + neck + mound + claw(-2, 10 * hit) + claw(26, 20 * hit) + (front ? skull : '') + spikes
  )
}

/** 六臂机关人: wound up once, and never stopped since. */
const automaton: Draw = (movement, view) => {
  const front = view === 'front'
  const hit = Math.max(0, movement.blow)
  const wood = '#b07a48'
  const turn = 360 * movement.breath
  const step = (side: number) => {
    const lift = movement.stride === undefined ? 0 : Math.max(0, 8 * side * sin(movement.stride * 360))
    return (
      rod(d`M${side * 10} -34V${-10 - lift}`, '#d0a06a', 7) +
      move(side * 10 + 3, -lift, shape('M-11-11H8L14 0H-12z', lit(wood), '#5a3a24', 2) + brush('M-10-6H10', gold, 2))
    )
  }
  const blade = shape('M7-3.4Q28-7 40 0 28 6 7 4z', iron, steel) + shape('M3-6h4V7H3z', gilt, gold, 1.3)
  const arm = (side: number, i: number) => {
    const spin = hit > 0 ? turn * 0 + 60 * hit * side : 4 * sin(turn + i * 120)
    const angle = (side > 0 ? [-52, -8, 34] : [232, 188, 146])[i] ?? 0
    return move(
      side * 15,
      -78 + i * 13,
      turned(
        angle + spin,
        rod('M0 0H24', '#d0a06a', 5.6) +
          dot(0, 0, 6, gilt, rimmed(gold, 1.6)) +
          move(26, 0, turned(side > 0 ? -18 : 18, blade)) +
          dot(26, 0, 5, '#d0a06a', rimmed('#4a2f1c', 1.8)),
      ),
    )
  }
  const arms = (side: number) => each([0, 1, 2], (i) => arm(side, i))
  const gear = (x: number, y: number, r: number, way: number) =>
    move(
      x,
      y,
      turned(
        way * turn,
        times(8, (i) => turned(i * 45, shape(d`M-2.4 ${-r}h4.8v-4h-4.8z`, gilt, gold, 1.2))) +
          dot(0, 0, r, gilt, rimmed(gold, 1.6)) +
          dot(0, 0, r * 0.36, '#4a2f1c'),
      ),
    )
  const trunk =
    shape('M-22-88H24L19-44Q1-36-17-44z', lit(wood, 0.3, 0.2), '#5a3a24', 2.4) +
    brush('M-20-76H22M-18-52H20', '#5a3a24', 2.6) +
    (front
      ? oval(1, -64, 13, 11, '#2a1d16', rimmed(gold, 2.4)) + gear(-3, -65, 6, 1) + gear(7, -61, 4, -1)
      : brush('M-8-72v16m9-16v16m9-16v16', '#8f6238', 2)) +
    shape('M-18-46Q1-36 20-46L22-30Q1-22-20-30z', lit('#8a3a34'), '#4a1f1c', 2) +
    brush('M-19-33Q1-25 21-33', goldLight, 2.4)
  const skull = move(
    1,
    -104,
    turned(
      hit ? 0 : 3 * sin(turn),
      shape('M-16-12Q0-20 18-12L16 12Q1 18-14 12z', lit(wood, 0.4, 0.1), '#5a3a24', 2.2) +
        shape('M-5-16L1-32 8-16z', gilt, gold) +
        (front
          ? each([-6, 8], (x) =>
              movement.asleep
                ? brush(`M${x - 3}-1h6`, '#2a1d16', 2.4)
                : dot(x, -1, 5, '#2a1d16') + dot(x, -1, 2.8, '#ff8a4a'),
            ) +
            brush('M-9 7H12V11H-9zM-4 7v4m5-4v4m5-4v4', '#5a3a24', 1.6) +
            brush('M-12-8L-1-6M3-6L14-8', '#5a3a24', 2.6)
          : ''),
    ),
  )
  const whirl = hit > 0.8 ? brush('M-58-30A70 40 0 0 0 74-22M-50-104A66 40 0 0 1 78-92', '#ffffff', 6, 0.75) : ''
  const whole = step(-1) + step(1) + arms(-1) + (front ? '' : arms(1)) + trunk + skull + (front ? arms(1) : '')
  return move(14 * movement.blow, 0, turned(-84 * movement.sunk, whole) + whirl)
}

export const wonders: Record<string, Creature> = {
  lionDance: alive(lion, 1.4, 14),
  treeLord: alive(tree, 1.35, 12),
  boneDragon: alive(bones, 1.4, 10),
  automaton: alive(automaton, 1.35, 14),
}
