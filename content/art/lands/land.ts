import { random } from '../palette'
import { cellSize } from './outlines'
import { plants } from './plants'
import { rocks } from './rocks'
import type { Land } from './terrain'
import type { Kind } from './things'

/** Letters are things that stand on the surrounding ground. */
// biome-ignore format: a table
const letters: Record<string, Kind> = {
  a: 'oldTree', b: 'bamboo', c: 'cottage', d: 'ducks', e: 'table', f: 'peach', g: 'gong', h: 'house', i: 'board',
  j: 'jars', k: 'rack', l: 'lamp', m: 'moonGate', n: 'nets', p: 'pine', q: 'crates', r: 'gardenRock', s: 'statue',
  t: 'tent', u: 'cushions', v: 'lotus', w: 'willow', x: 'chest', y: 'dummy', z: 'brazier', A: 'archway',
  B: 'blueFlag', C: 'cart', D: 'drum', E: 'screen', F: 'fire', G: 'gems', H: 'hall', I: 'watchtower', J: 'junk',
  K: 'sampan', L: 'lion', M: 'trigrams', N: 'blueTent', O: 'boat', P: 'pavilion', Q: 'barrels', R: 'redFlag',
  S: 'stele', T: 'temple', U: 'redTent', V: 'glowcaps', W: 'well', X: 'laundry', Y: 'barricade', Z: 'shrine',
}
/**
 * The meaning of letters in one land. For a sign of the ground: the plants in its cells, or a fence across and down.
 */
type Signs = Record<string, Kind | readonly (Kind | '')[]>

/**
 * Builds a land from a grid of signs. Digits mark places with room around them: 0 = where roles arrive, 1 to 4 = at the
 * exits, others = for fights.
 */
export function land(
  name: string,
  soil: Land['soil'],
  picture: string,
  signs: Signs,
  things: Land['things'] = [],
): Land {
  const rows = picture.split('\n').slice(1, -1)
  const spots: Land['spots'] = {}
  const known: Signs = { ...letters, ...signs }

  const ground = rows.map((cells, row) => {
    let below = '.'
    return [...cells]
      .map((sign, column) => {
        const chance = random(`${name} ${row} ${column}`)
        const put = (kind: Kind | '' | undefined, loose = 0) => {
          const at = (place: number) => (place + loose * (chance() - 0.5)) * cellSize
          const [x, y] = [at(column + 0.5), at(row + 0.75)]
          if (kind) things.push({ kind, x, y, size: loose ? 0.85 + 0.3 * chance() : 1 })
        }
        const what = known[sign]
        const isFence = (y: number, x: number) => rows[row + y]?.[column + x] === '|'
        if (/\d/.test(sign)) spots[sign] = { x: (column + 0.5) * cellSize, y: (row + 0.5) * cellSize }
        else if (typeof what === 'string') put(what, what in plants || what in rocks ? 0.5 : 0)
        else if (sign === '|') {
          const runsAcross = isFence(0, 1) || isFence(0, -1)
          if (isFence(-1, 0) || !runsAcross) put(what?.[1])
          if (runsAcross) put(what?.[0])
        } else if (what) put(what[Math.floor(chance() * what.length)], 0.9)
        if (sign === 'o' || !/[a-z\d|]/i.test(sign)) below = sign
        return below
      })
      .join('')
  })
  return { name, soil, ground, things, spots }
}
