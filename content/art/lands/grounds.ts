import { darker, lighter, mix, random } from '../palette'
import { around, brush, d, down, each, move, oval, rect, rim, times, wash } from '../picture'
import { anywhere, blades, type Cover, litter, stone } from './litter'
import type { Edge, Style } from './outlines'
import type { Soil } from './soils'
import { between, type Chance, pick } from './thing'

type Of<T> = (soil: Soil) => T
export interface Ground {
  paint: Of<string>
  style?: Style
  /** If true, the ground blends into its surroundings. */
  isSoft?: boolean
  /** The signs of grounds that lie on top of this one, so that it continues below them. */
  under?: string
  /** Raised ground shows its side below its edge. Sunken ground shows the side of its surroundings. */
  high?: Of<number>
  deep?: Of<number>
  /** The layers of the side, from the top. */
  side?: Of<readonly string[]>
  /** Draws marks on the side, below a spot of the edge. */
  face?: (edge: Edge, chance: Chance, high: number, paint: string) => string
  /** Covers the ground. Anything outside the ground is cut off. */
  cover?: Cover
  /** How far a cell's cover may reach beyond the cell. */
  reach?: number
  /** Lines along the edge, inside. */
  shore?: Of<readonly (readonly [paint: string, width: number, opacity: number])[]>
  /** Grows along the edge. */
  rim?: (edges: Edge[], soil: Soil) => string
}

const chanceAt = ({ x, y }: Edge) => random(`${x} ${y}`)
/** Grass and stones along the edge, where no other ground follows. */
const grown =
  (share: number, high: number): Ground['rim'] =>
  (edges, soil) =>
    each(edges, (edge) => {
      const [chance, { x, y, out }] = [chanceAt(edge), edge]
      const spot = { x: x + out.x * 4, y: y + out.y * 4 + 4 }
      if (edge.beyond in grounds || soil.litter.includes('boards')) return ''
      if (chance() < share) return blades(spot, chance, soil.tuft, high)
      return chance() < 0.16 ? stone(spot, between(chance, 3, 8), soil.rock[0]) : ''
    })
/** Plants that hang over the edge of a rock. */
const lip =
  (paint: Of<string>): Ground['rim'] =>
  (edges, soil) => {
    const hang = each(edges, (edge) =>
      edge.out.y < -0.1
        ? ''
        : d`M${edge.x} ${edge.y - 5}v${between(chanceAt(edge), 3, 13) * Math.max(0.2, edge.out.y)}`,
    )
    return move(0, 3.4, brush(hang, darker(paint(soil), 0.5), 19)) + brush(hang, paint(soil), 19)
  }

const rock: Ground['face'] = ({ x, y, out }, chance, high, paint) => {
  if (out.y < 0.12) return ''
  const wide = between(chance, 10, 22)
  const tall = high * between(chance, 0.25, 0.45)
  const lit = out.x < -0.2 || chance() < 0.4
  const facet = d`M${x - wide / 2} ${y + high * between(chance, 0.05, 0.5)}h${wide}l${-wide * 0.2} ${tall}l${-wide * 0.7} ${between(chance, -8, 4)}z`
  const crack = d`M${x} ${y + high * 0.2}l${between(chance, -5, 5)} ${high * 0.3}l${between(chance, -7, 7)} ${high * 0.25}`
  return (
    wash(facet, lit ? `${lighter(paint, 0.45)}60` : `${darker(paint, 0.45)}50`) +
    (chance() < 0.35 ? brush(crack, darker(paint, 0.6), 1.8, 0.55) : '')
  )
}
const shaded = (paint = '', layers = 3, step = 0.1) => Array.from({ length: layers }, (_, i) => darker(paint, step * i))
const layersOf: Of<readonly string[]> = ({ rock: layers }) => (layers.length > 1 ? layers : shaded(layers[0]))

/** Rows of stones with different widths. */
const paving =
  (rows: number, tone: Of<string>): Cover =>
  (x, y, chance, soil) =>
    times(rows, (row) => {
      const top = Math.round(y + (row * 64) / rows)
      const low = Math.round(y + ((row + 1) * 64) / rows)
      const left = x - 32 * (row % 2)
      const split = Math.round(between(chance, 22, 42))
      return each([0, split], (from) => {
        const at = left + from
        const wide = from ? 64 - split : split
        const paint = mix(tone(soil), pick(chance, ['#ffffff', '#7f7868', '#c9a878']), between(chance, 0, 0.13))
        const crack = chance() < 0.07 && brush(`M${at + 6} ${top + 8}l7 6-2 7 8 4`, darker(paint, 0.4), 1.4, 0.6)
        return (
          rect(at + 1, top + 1, wide - 2, low - top - 2, 4, paint) +
          brush(`M${at + 5} ${top + 3}h${wide - 11}`, lighter(paint, 0.5), 1.6, 0.6) +
          (crack || '')
        )
      })
    })
/** High ground looks like the ground below. */
const likeBelow: Cover = (x, y, chance, soil) => {
  const tone = pick(chance, soil.tones)
  const patch = chance() < 0.5 ? oval(x, y, 90, 60, around(`${tone}a0`, `${tone}00`)) : ''
  return patch + litter[pick(chance, soil.litter)](x, y, chance, soil)
}

/** In the order in which they are painted. */
export const grounds: Record<string, Ground> = {
  // A field
  '=': {
    paint: () => '#b9a26c',
    style: 'square',
    cover: (x, y, chance) =>
      times(4, (row) => {
        const crops = (paint: string) => {
          const plants = times(2, (i) => {
            const spot = d`M${x + i * 32 + between(chance, 4, 26)} ${y + row * 16 + 9}`
            return `${spot}q-6-4-8-9${spot}q0-6 1-12${spot}q5-4 8-9`
          })
          return brush(plants, paint, 2.8)
        }
        const furrow = brush(d`M${x} ${y + row * 16 + 10}q16-4 32 0t32 0`, '#8f7748', 3.4, 0.7)
        return furrow + crops('#7f9c58') + crops('#96b468')
      }),
    rim: grown(0.6, 11),
  },
  // Water
  '~': {
    paint: ({ water }) => water,
    under: '-≈',
    deep: () => 11,
    side: ({ path, rock: [paint = ''] }) => [mix(path, paint, 0.6)],
    shore: ({ water }) => [
      [lighter(water, 0.25), 70, 0.35],
      [lighter(water, 0.42), 32, 0.5],
      ['#ffffff', 6, 0.65],
    ],
    reach: 220,
    cover: (x, y, chance, { water }) => {
      const tone = chance() < 0.5 ? lighter(water, 0.35) : darker(water, 0.14)
      const rx = Math.round(between(chance, 90, 220))
      const ry = Math.round(between(chance, 40, 80))
      const patch = oval(x, y, rx, ry, around(`${tone}68`, `${tone}00`))
      const waves = d`M${anywhere(x, y, chance)}q8-5 16 0t16 0m-26 8q7-4 14 0`
      return (
        (chance() < 0.2 ? patch : '') +
        (chance() < 0.4 ? brush(waves, lighter(water, 0.7), 2, 0.7) : '') +
        (chance() < 0.12 ? brush(d`M${anywhere(x, y, chance)}l6-3m4 5l5-3`, '#ffffff', 3, 0.8) : '')
      )
    },
    rim: grown(0.3, 20),
  },
  // Shallows, where one can swim
  '≈': {
    paint: ({ water }) => lighter(water, 0.3),
    isSoft: true,
    shore: ({ water }) => [
      [lighter(water, 0.15), 44, 0.6],
      [lighter(water, 0.05), 20, 0.7],
    ],
    reach: 90,
    cover: (x, y, chance, { path, water }) => {
      const sand = oval(x + 32, y + 32, 70, 34, around(`${path}70`, `${path}00`))
      const waves = d`M${anywhere(x, y, chance)}q8-5 16 0t16 0`
      return (chance() < 0.5 ? sand : '') + (chance() < 0.5 ? brush(waves, lighter(water, 0.8), 2, 0.8) : '')
    },
  },
  // Clouds far below
  _: {
    paint: ({ water }) => water,
    under: '-',
    deep: () => 150,
    side: layersOf,
    face: rock,
    shore: ({ water }) => [
      [mix(water, '#e6eeff', 0.5), 130, 0.22],
      [mix(water, '#e6eeff', 0.5), 60, 0.25],
    ],
    reach: 220,
    cover: (x, y, chance, { water }) => {
      if (chance() < 0.3) return brush(d`M${anywhere(x, y, chance)}h.1`, '#fff6d0', 3)
      if (chance() < 0.6) return ''
      const light = mix(water, '#e6eeff', between(chance, 0.45, 0.8))
      const wide = between(chance, 24, 60)
      const heaps = times(6, (i) => {
        const high = wide * between(chance, 0.32, 0.6)
        return d`a${wide / 2} ${high} 0 0 1 ${wide * between(chance, 0.6, 1)} ${(i - 2.5) * 5}`
      })
      const cloud = d`M${anywhere(x - wide * 2, y, chance)}${heaps}q${-wide * 2.4} 22${-wide * 4.8} 0z`
      return wash(cloud, down(light, `${light}a0`, `${light}00`))
    },
  },
  // A path
  '#': {
    paint: ({ path }) => path,
    under: 'o@:',
    shore: ({ path }) => [
      [darker(path, 0.2), 30, 0.16],
      [darker(path, 0.2), 12, 0.2],
    ],
    reach: 90,
    cover: (x, y, chance, { path }) => {
      const at = anywhere(x, y, chance)
      const tone = chance() < 0.5 ? lighter(path, 0.4) : darker(path, 0.12)
      return (
        oval(
          at.x,
          at.y,
          Math.round(between(chance, 40, 90)),
          Math.round(between(chance, 16, 30)),
          around(`${tone}70`, `${tone}00`),
        ) +
        (chance() < 0.4 ? brush(d`M${anywhere(x, y, chance)}q14-5 30 0`, darker(path, 0.25), 2.2, 0.3) : '') +
        (chance() < 0.5 ? stone(anywhere(x, y, chance), between(chance, 2, 5), darker(path, 0.12)) : '')
      )
    },
    rim: grown(0.5, 10),
  },
  // Paving
  o: {
    paint: ({ stone: paint }) => darker(paint, 0.24),
    style: 'cut',
    under: '@:',
    cover: paving(2, ({ stone: paint }) => paint),
    rim: grown(0.4, 9),
  },
  // A terrace, and a path on it
  '+': {
    paint: ({ top }) => lighter(top, 0.12),
    under: '*',
    high: () => 60,
    side: layersOf,
    face: rock,
    cover: likeBelow,
    reach: 90,
    rim: lip(({ top }) => lighter(top, 0.12)),
  },
  '*': { paint: ({ path }) => path, shore: ({ path }) => [[darker(path, 0.2), 30, 0.16]], rim: grown(0.5, 10) },
  // Wild heights
  '^': {
    paint: ({ top }) => top,
    high: ({ cliff }) => cliff,
    side: layersOf,
    face: rock,
    cover: likeBelow,
    reach: 90,
    rim: lip(({ top }) => top),
  },
  // The wall of a town
  '%': {
    paint: ({ wall }) => darker(wall, 0.1),
    style: 'square',
    high: () => 100,
    side: ({ wall }) => shaded(wall, 7, 0.04),
    face: ({ x, y }, chance, high, paint) => {
      const joints = times(7, (i) =>
        chance() < 0.7 ? d`M${x + (i % 2) * 10} ${y + (high * i) / 7 + 2}v${high / 7 - 4}` : '',
      )
      return brush(joints, darker(paint, 0.4), 1.4, 0.5)
    },
    cover: paving(3, ({ wall }) => lighter(wall, 0.2)),
    rim: (edges, { wall }) =>
      each(edges, ({ x, y }) =>
        Math.round((x + y) / 21.34) % 2
          ? ''
          : rect(Math.round(x) - 8, Math.round(y) - 16, 17, 20, 2, lighter(wall, 0.25), rim(darker(wall, 0.6), 1.6)),
      ),
  },
  // The dark space behind the walls of a room
  $: {
    paint: ({ top }) => top,
    style: 'cut',
    high: () => 150,
    side: ({ wall }) => [darker(wall, 0.35), wall, ...shaded(lighter(wall, 0.5), 3, 0.03), wall],
    shore: ({ wall }) => [[lighter(wall, 0.1), 12, 1]],
  },
  // A platform
  '@': {
    paint: ({ stone: paint }) => darker(paint, 0.2),
    style: 'cut',
    high: () => 26,
    side: ({ stone: paint }) => [darker(paint, 0.14), darker(paint, 0.26)],
    shore: ({ stone: paint }) => [[lighter(paint, 0.5), 8, 0.9]],
    cover: paving(1, ({ stone: paint }) => lighter(paint, 0.16)),
  },
  // Stairs
  ':': {
    paint: ({ stone: paint }) => paint,
    style: 'square',
    cover: (x, y, _, { stone: paint }) =>
      times(4, (i) => {
        const step = rect(x, y + i * 16, 64, 12, 0, lighter(paint, i % 2 ? 0.1 : 0.25))
        return step + brush(`M${x} ${y + i * 16 + 14}h64`, darker(paint, 0.45), 3)
      }),
    rim: (edges, { stone: paint }) => {
      const cheeks = each(edges, ({ x, y, out }) => (Math.abs(out.x) < 0.9 ? '' : d`M${x} ${y}v${21.4 * out.x}`))
      return brush(cheeks, darker(paint, 0.55), 17) + brush(cheeks, lighter(paint, 0.3), 13)
    },
  },
  // Planks, with a rail at drops
  '-': {
    paint: () => '#b98a5c',
    style: 'square',
    high: () => 14,
    side: () => ['#8b6240'],
    cover: (x, y, chance) =>
      times(4, (i) => {
        const plank = rect(x, y + i * 16 + 1, 64, 14, 1, pick(chance, ['#c79a6c', '#bd8f62', '#cfa376', '#b88a5a']))
        return plank + brush(`M${x + 5} ${y + i * 16 + 8}h.1m54 0h.1`, '#6b4630', 3)
      }),
    rim: (edges) => {
      const open = edges.filter(({ beyond }) => '~≈_'.includes(beyond))
      const rail = each(open, ({ x, y, out }) => d`M${x} ${y - 20}l${-out.y * 21.4} ${out.x * 21.4}`)
      const posts = each(open, ({ x, y }) => (x % 64 || y % 64 ? '' : d`M${x} ${y + 14}v-38`))
      return brush(posts, '#6b4630', 8) + brush(rail, '#6b4630', 6) + brush(rail, '#a37850', 3)
    },
  },
  // The rock around a cave
  ' ': {
    paint: ({ top }) => top,
    high: ({ cliff }) => cliff,
    side: layersOf,
    face: rock,
    cover: (x, y, chance, { top }) => {
      const fold = d`M${anywhere(x, y, chance)}l${between(chance, 14, 30)}${between(chance, -14, -4)}l${between(chance, 10, 26)} ${between(chance, 4, 16)}`
      return brush(fold, lighter(top, 0.1), between(chance, 2, 6), 0.5)
    },
    rim: lip(({ top }) => top),
  },
}
