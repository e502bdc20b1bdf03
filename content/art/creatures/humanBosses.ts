import type { Look } from '../figures/figure'
import { actions } from '../figures/pose'
import { gilt } from '../figures/weapons'
import { color } from '../palette'
import { around, brush, dot, down, each, move, rimmed, shape, sin, times, turned } from '../picture'
import { type Creature, person } from './living'

const { gold, goldLight, vermilion, cream, lacquer } = color

// biome-ignore format: a table
/** Human bosses, in the order of the lands. */
const looks: Record<string, Look> = {
  /** 门神: carries both leaves of his gate, and shuts them on others. */
  doorGod: { robe: '#2f6f5a', trim: gold, sash: vermilion, head: 'plumes', beard: 'long', outfit: 'armour', weapon: 'overlord', size: 1.6, broad: 1.4 },
  /** 铁面人. */
  banditKing: { robe: '#5a3a4a', trim: gold, sash: vermilion, head: 'ironMask', outfit: 'winter', weapon: 'axe', other: 'shield', cloak: '#3b2f35', back: vermilion, pack: 'crossed', size: 1.55, broad: 1.4 },
  /** 剑圣: nine swords obey him. */
  swordSaint: { robe: '#e4efee', trim: '#7fb4b4', sash: '#3f6a74', hair: '#dfe9ea', skin: '#dcefe8', iris: '#4fc4b0', head: 'loose', beard: 'goatee', outfit: 'gown', weapon: 'sword', back: '#7fc4c9', pack: 'halo', size: 1.5 },
  /** 天罡星君: writes stars into the air. */
  starLord: { robe: '#38458a', trim: goldLight, sash: '#8fb4e8', hair: '#e6eaf6', iris: '#6f8fe0', head: 'crown', beard: 'long', outfit: 'dragon', weapon: 'staff', size: 1.6, broad: 1.15 },
  /** 大元帅: four flags, and behind each an army. */
  marshal: { robe: '#f0ece0', trim: vermilion, sash: vermilion, head: 'plumes', beard: 'short', outfit: 'armour', weapon: 'dragonSpear', cloak: '#a5302a', back: vermilion, pack: 'flags', size: 1.55, broad: 1.3 },
  /** 山长: his brush is taller than his pupils. */
  headmaster: { robe: '#4a4f5f', trim: cream, sash: '#a5432f', hair: '#ece7dc', head: 'cap', beard: 'long', outfit: 'gown', weapon: 'brush', back: '#a5432f', pack: 'scroll', size: 1.5 },
  /** 海霸王: fights with the anchor of his ship. */
  pirateLord: { robe: '#2f4f6f', trim: gold, sash: vermilion, skin: '#d9a070', head: 'captain', hair: '#5a3a30', beard: 'long', outfit: 'vest', weapon: 'anchor', cloak: '#7a2f38', cut: 'waves', size: 1.55, broad: 1.6 },
}

const leaf = (handle: number) =>
  shape('M-22 0V-128H22V0z', down('#d9503c', '#b3342a', '#7f211c'), '#7f211c', 2.4) +
  brush('M-17-5V-123H17V-5z', gold, 2) +
  each([-104, -84, -24], (y) => each([-9, 0, 9], (x) => dot(x, y, 3, gilt, rimmed(gold, 1)))) +
  dot(handle, -54, 8, gilt, rimmed(gold, 1.6)) +
  dot(handle, -50, 5, 'none', 'stroke="#5a3a1c" stroke-width="2.4"')
const star = (x: number, y: number, size: number) =>
  move(x, y, shape('M0-10Q1.4-1.4 10 0 1.4 1.4 0 10-1.4 1.4-10 0-1.4-1.4 0-10z', '#fff9d8', gold, 1.6), size)
const hoop = each(['#6f4a20', gold], (paint, i) =>
  dot(0, 0, 62, 'none', `stroke="${paint}" stroke-width="${i ? 3.6 : 7}"`),
)

/** Drawn behind a boss who does not attack. `turn` runs from 0 to 1. */
const auras: Record<string, (turn: number) => string> = {
  doorGod: (turn) =>
    each([-1, 1], (side) => move(side * 66, 6 - 2 * sin(turn * 360), turned(side * 5, leaf(-side * 10)), 1.08)),
  swordSaint: () => dot(0, -70, 96, around('#aef0e448', '#aef0e400')),
  starLord: (turn) =>
    move(
      0,
      -104,
      dot(0, 0, 84, around('#bcd4ff50', '#bcd4ff00')) +
        hoop +
        times(7, (i) => star(62 * sin((i + turn) * 51.4), 62 * sin((i + turn) * 51.4 + 90), 1)),
    ),
}

const dipper = [
  [0, 0],
  [26, -12],
  [46, 2],
  [66, 10],
  [70, 34],
  [100, 36],
  [104, 10],
] as const
const strokes = ['M0 0Q30-12 62-4', 'M30-24Q34 20 4 58', 'M34 14Q44 40 72 54']
const sword =
  shape('M-22-3H18L30 0 18 3H-22z', down('#ffffff', '#b9dfe0', '#6fa8b0'), '#4f8890', 1.6) +
  shape('M-24-7h4V7h-4z', gilt, gold, 1.2) +
  brush('M-34 0h9', lacquer, 4)
/** The effect of an attack. `part` runs from 0 to 1. */
const blows: Record<string, (part: number) => string> = {
  doorGod: (part) =>
    each([-1, 1], (side) => move(88 + side * (28 + 26 * (1 - part)), 18, leaf(-side * 10), 1 - 0.3 * part, 1.1)),
  banditKing: (part) =>
    move(
      80,
      -60,
      turned(120 * part - 40, shape('M-50 0Q-40-52 6-56 52-46 56 4 40-30 4-34-30-30-50 0z', '#ffb09ad0', vermilion, 2)),
    ),
  swordSaint: (part) =>
    each([-26, -13, 0, 13, 26], (angle) => move(20, -66, turned(angle, move(34 + 66 * part, 0, sword, 1.1)))),
  starLord: (part) => {
    const shown = dipper.slice(0, Math.ceil(7 * part))
    const path = `M${shown.join('L')}`
    return move(
      62,
      -90,
      brush(path, '#5f7fe0', 5) + brush(path, '#ffffff', 2) + each(shown, ([x, y]) => star(x, y, 1.3)),
    )
  },
  marshal: (part) =>
    each([-16, 0, 16], (angle) =>
      move(
        30,
        -50,
        turned(
          angle,
          move(44 + 46 * part, 0, shape('M-40-5L20-7 46 0 20 7-40 5z', angle ? '#ffc9a8' : '#fff6e0', vermilion, 1.8)),
        ),
      ),
    ),
  headmaster: (part) =>
    move(
      62,
      -78,
      each(strokes.slice(0, Math.ceil(3 * part)), (path) => brush(path, '#fffaf0', 17) + brush(path, '#2b2320', 12)),
    ),
  pirateLord: (part) =>
    move(
      90,
      14,
      shape(
        'M-46 4Q-44-40-6-52 34-58 48-30 30-38 22-24 16-10 30 4 0 14-46 4z',
        down('#f2fcff', '#8fc9dc', '#4f93b5'),
        '#3c6f8e',
        2.2,
      ) +
        times(7, (i) => {
          const far = 24 + 46 * part
          return dot(
            far * sin(i * 26 + 10) + 12,
            -0.7 * far * sin(i * 30),
            6 * (1 - part) + 2,
            '#e8f8ff',
            rimmed('#8fb9c9', 1.4),
          )
        }),
    ),
}

const humanBoss =
  (name: string, look: Look): Creature =>
  (view, action, index) => {
    const drawn = person(look)(view, action, index)
    const at = (drawing = '', up = 0) => move(drawn.width / 2, drawn.height / 2 - up, drawing)
    const part = action.startsWith('attack') ? ([0, 0, 0.35, 0.7, 1][index] ?? 0) : 0
    const behind = part || action === 'die' ? '' : at(auras[name]?.(index / actions[action].count))
    return { ...drawn, body: behind + drawn.body + (part && at(blows[name]?.(part), view === 'front' ? 0 : 34)) }
  }
export const humanBosses: Record<string, Creature> = Object.fromEntries(
  Object.entries(looks).map(([name, look]) => [name, humanBoss(name, look)]),
)
