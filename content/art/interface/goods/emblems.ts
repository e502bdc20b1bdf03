import { color, darker } from '../../palette'
import { brush, d, down, move, turned, wash } from '../../picture'
import { crease, type Draw, type DrawnGoods, gleam, gold, part, type Stuff, silk } from './kit'
import { dragonHide, flame, cloud as mist } from './tiers'

// Shared by weapons, off-hands and ornaments.

export const deepBlue = silk('#35648f')
export const bone: Stuff = { base: '#a98d62', fill: down('#fffbee', '#f1e3c0', '#cdb283') }

export const lightning: Stuff = { base: '#b07a1c', fill: down('#fffbd0', '#ffe14a', '#f0a820') }
export const cloudy: Stuff = { base: '#7f9cc0', fill: down('#ffffff', '#f4f8fc', '#cfdff0') }
export const nightSky: Stuff = { base: '#26377f', fill: down('#7f98ec', '#3a52b8', '#1f2f78') }
export const bigStar =
  part('M0-15L4-5L14.5-5L6 2L9 12.5L0 6.5L-9 12.5L-6 2L-14.5-5L-4-5z', gold, 1.9) + gleam('M-2-4L-6-2', 1.6)

/** A cloud that curls up, as on old silk. */
export const cloud = (x: number, y: number, size = 1, turn = 0) =>
  move(
    x,
    y,
    turned(
      turn,
      part(
        'M-20 9Q-14 8-13 6Q-19 3-17-3Q-15-7-10-6Q-9-15 0-15Q8-15 9-7Q15-8 16-2Q17 4 12 6Q15 9 20 9Q10 13 0 10Q-10 13-20 9z',
        mist,
        1.9,
      ) + crease('M-6 5Q-10-8 0-9Q6-8 5-3Q3 2-1 0Q-3-3 0-4M7 5Q6 0 10-1M-12 1Q-12-2-9-2', mist, 1.8),
    ),
    size,
  )
export const bolt = (x: number, y: number, size = 1, turn = 0) =>
  move(x, y, turned(turn, part('M4-14L-8 2H-1L-5 14L8-3H1z', { base: '#b9802c', fill: '#fff2a6' }, 1.8)), size)
/** A tongue of fire that burns upwards. */
export const tongue = (x: number, y: number, size = 1, turn = 0) =>
  move(
    x,
    y,
    turned(
      turn,
      part('M0 9Q-10 7-9-2Q-8-8-4-11Q-4-7-2-6Q2-11 0-18Q11-9 10 0Q9 8 0 9z', flame, 1.9) +
        wash('M1 7Q-5 6-4 0Q-2-2 0-2Q3-4 3-8Q7-1 5 3Q4 6 1 7z', '#fff6c2'),
    ),
    size,
  )
export const antler = (path: string, line = 1.9) =>
  brush(path, '#5a3416', 3.4 + line * 1.6) + brush(path, '#fbeecb', 3.2)
/** A dragon's head that looks along x. Its open jaws are at (8, 2). */
export const dragonHead = (mane: string = color.vermilion, skin = gold) =>
  part('M-6-9L-20-12L-15-5L-27-1L-16 3L-24 11L-14 10L-15 18L-3 11z', silk(mane), 1.9) +
  antler('M-6-10Q-10-18-19-18Q-24-18-27-23M-13-17Q-14-22-11-27') +
  part('M4 10L7 21L11 13z', silk(mane), 1.8) +
  part('M-11 5Q-2 6 2 4L14 8Q18 8 19 5Q20 14 11 15Q2 14-4 14Q-12 13-11 5z', skin, 1.9) +
  part('M-12 6Q-16-6-8-12Q0-17 6-10L11-9Q13-16 19-15Q26-13 24-6Q23-2 19-2L4 3Q-3 8-12 6z', skin, 1.9) +
  wash('M7 1L10 6.5L12.5-.7zM16-2L19 4L21-2.6zM13 8L15.5 3L17.5 8z', '#ffffff') +
  brush('M-10 1Q-6 4-2 2M20-10h.1', darker(skin.base, 0.5), 1.8) +
  part('M-6-4Q-2-10 5-7Q3-2-3-2z', { base: '#8a2a1c', fill: '#fffbe0' }, 1.3) +
  brush('M.5-5.2v.1', '#8a1c14', 3.6) +
  brush('M-7-8Q-1-12 6-8', darker(skin.base, 0.62), 2.6) +
  gleam('M-11-3Q-11-7-9-9.5M14-12Q16-13 18-12.5', 1.6)
/** Rows of scales from (x, y), for long things. */
export const scales = (x: number, y: number, columns: number, rows: number) =>
  brush(
    Array.from({ length: columns * rows }, (_, i) => {
      const column = i % columns
      const row = Math.floor(i / columns)
      return `M${x + column * 7 + (row % 2) * 3.5} ${y + row * 6}q3.5 7 7 0`
    }).join(''),
    darker(dragonHide.base, 0.4),
    1.3,
    0.8,
  )
/** A ring around (0, 0). */
export const hoop = (radius: number, wide: number, of: Stuff) => {
  const hole = radius - wide
  return part(
    d`M0 ${-radius}A${radius} ${radius} 0 1 0 .1 ${-radius}zM0 ${-hole}A${hole} ${hole} 0 1 1-.1 ${-hole}z`,
    of,
  )
}
/** A list for each career, from the first stage to the last; in the numbers, the careers take turns. */
export const byTurns = (first: number, ...careers: Draw[][]): DrawnGoods =>
  Object.fromEntries(
    careers.flatMap((stages, career) =>
      stages.map((draw, stage) => [first + 3 * stage + career, () => move(0, 0, draw(), 0.95)] as const),
    ),
  )
