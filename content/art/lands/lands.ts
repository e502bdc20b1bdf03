import { written } from '../lettering'
import { color, random } from '../palette'
import { around, brush, dot, each, move, type Picture, place, rect, rim, times, wash } from '../picture'
import { arenas } from './arenas'
import { grounds } from './grounds'
import { land } from './land'
import { cellSize } from './outlines'
import { soils } from './soils'
import { painting, standing } from './terrain'
import { towns } from './towns'
import { wilds } from './wilds'

/** Each sign covers 64 by 64 pixels. A tile has eight by eight signs. */
export const lands = {
  ...towns,
  ...wilds,
  ...arenas,
  world: land(
    'world',
    'paper',
    `
pp.p..pp.p..~.pp..pp....p.p.~~~~
..p.pp..p...~...pp.......p.~~~~~
p..p......A.~......R.i....p~~~~~
.p...b.b...H~.....i.i......~~~~~
p...b.b.....~..........W.g.~~E~~
...b.b.b....~...........W.W~~~~~
pp..........~..............~~~~~
.........MG.~~h..C..N......~~~~~
pppp...p...M~~.f...T.......~U~~~
........G.M..~~~~....w.~J~~~~~~~
pp.I.........~.~~~~~~~~~~..~~J~~
....B.L..p..~...............~~~~
pp......p..~~t........F.F...~~~~
..p...pp.p.~...c.m...F.F....~~~~
p....s....~...f...f...F.F....~~~
p......SSS.r........F.........~~
...r.........ppp...........~~~~~
p.p........pp..............~~~~~
pp..p.......p.......p.pp..~~~~~~
.pp...p..ppp..p..pp.....~~~~~~~~
`,
    {
      B: 'bandits',
      L: 'blackFlag',
      C: 'cityGate',
      F: 'fir',
      R: 'frozen',
      G: 'ginkgo',
      g: 'greatSword',
      U: 'gulls',
      i: 'ice',
      N: 'inn',
      M: 'maple',
      m: 'mill',
      p: 'peaks',
      r: 'redRock',
      E: 'reef',
      S: 'ribs',
      s: 'skull',
      H: 'sphere',
      A: 'starPillar',
      W: 'swords',
      t: 'tree',
    },
  ),
}

/** An endless sea behind a coast. Its right edge continues at its left one. */
export function openSea(width = 26 * cellSize, height = 12 * cellSize): Picture {
  const waves = times((width * height) / cellSize ** 2, (i) => {
    const [x, y] = [(i * cellSize) % width, Math.floor((i * cellSize) / width) * cellSize]
    return each([x - width, x, x + width], (at) => grounds['~']?.cover?.(at, y, random(`sea${i}`), soils.beach) ?? '')
  })
  return { width, height, body: rect(0, 0, width, height, 0, soils.beach.water) + waves }
}

/** The size of the world map. The land that it shows is larger. */
export const worldSize = { width: 1050, height: 644 }
const scale = worldSize.width / 2048

/** The things that mark a land on the world map: the first and last column and row, and how high they reach. */
const landmarks: Partial<Record<string, [left: number, top: number, right: number, bottom: number, peak: number]>> = {
  wood: [3, 3, 7, 5, 1.8],
  terrace: [10, 2, 11, 3, 0.6],
  slope: [8, 7, 11, 9, 6],
  stronghold: [3, 10, 6, 11, 8],
  canyon: [5, 14, 11, 15, 12.6],
  swords: [23, 4, 26, 5, 1.2],
  pool: [18, 2, 21, 3, 1],
  town: [14, 7, 21, 9, 3.7],
  village: [13, 12, 18, 14, 11.5],
  pines: [20, 12, 24, 15, 11],
}
function thingsOf(land: string) {
  const [left, top, right, bottom] = landmarks[land] ?? [0, 0, -1, -1]
  const isAmong = (place: number, first: number, last: number) =>
    place > first * cellSize && place < (last + 1) * cellSize
  return lands.world.things.filter(({ x, y }) => isAmong(x, left, right) && isAmong(y, top, bottom))
}
/** Returns the area of a landmark, from the top left. */
export function landmarkArea(land: string) {
  const [left, , right, bottom, peak] = landmarks[land] ?? [0, 0, 0, 0, 0]
  const cell = cellSize * scale
  return {
    x: (left - 1) * cell,
    y: peak * cell,
    width: (right + 3 - left) * cell,
    height: (bottom + 1.2 - peak) * cell,
  }
}
export function landmark(land: string): Picture {
  const { x, y, width, height } = landmarkArea(land)
  return {
    width: Math.round(width),
    height: Math.round(height),
    body: move(-x, -y, standing({ ...lands.world, things: thingsOf(land) }), scale),
  }
}

/** Draws the world map without its landmarks, which are buttons. */
export function worldMap(): Picture {
  const { width, height } = worldSize
  const marked = Object.keys(landmarks).flatMap(thingsOf)
  const ground = { ...lands.world, things: lands.world.things.filter((thing) => !marked.includes(thing)) }
  const rose =
    brush('M0-40V40M-40 0H40', color.goldDeep, 1.6) +
    dot(0, 0, 27, 'none', rim(color.goldDeep, 1.6)) +
    wash('M0-36L7 0H-7zM0 36L7 0H-7z', color.vermilion) +
    wash(written(0, -52, '北', 24), color.text)
  const frame =
    rect(6, 6, width - 12, height - 12, 3, 'none', rim(color.goldDeep, 3)) +
    rect(12, 12, width - 24, height - 24, 2, 'none', rim(color.goldDeep, 1))
  return {
    width,
    height,
    body:
      place(painting(ground, 0, 0, width / scale, height / scale), 0, 0, scale) +
      rect(0, 0, width, height, 0, around('#8a5a2a00', '#8a5a2a00', '#8a5a2a48')) +
      move(width - 80, height - 90, rose) +
      frame,
  }
}
