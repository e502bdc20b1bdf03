import { written } from '../lettering'
import { colour, random } from '../palette'
import { around, brush, dot, each, move, type Picture, place, rect, rim, times, wash } from '../picture'
import { arenas } from './arenas'
import { grounds } from './grounds'
import { land } from './land'
import { cellSize } from './outlines'
import { soils } from './soils'
import { painting } from './terrain'
import { towns } from './towns'
import { wilds } from './wilds'

/** Each sign covers 64 by 64 pixels; eight by eight are a tile. */
export const lands = {
  ...towns,
  ...wilds,
  ...arenas,
  world: land(
    'world',
    'paper',
    `
pp.p..pp.p..~.pp..pp....p.p.~~~~
..p.pp..p...~...pp...R.i.p.~~~~~
p..p......A.~.......i.i..p.~~~~~
.p...b.b...H~..............~~~~~
p...b.b.....~.......W.g....~~E~~
...b.b.b....~........W.Wp..~~~~~
pp..........~.............P~~~~~
.........MG.~~h..C..N......~~~~~
pppp...p...M~~.f...T.......~U~~~
........G.M..~~~~....w.~J~~~~~~~
pp.I.........~.~~~~~~~~~~..~~J~~
....B.L..p..~...............~~~~
pp......p..~~t........F.F...~~~~
..p...pp.p.~...c.m...F.F....~~~~
p.........~...f...f...F.F....~~~
p....s....r.........F.........~~
...r...SSS...ppp.....F.F...~~~~~
p.p........pp..............~~~~~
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
      P: 'pagoda',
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

/** Waves without end, for what is beyond a coast: the right edge goes on at the left one. */
export function openSea(width = 26 * cellSize, height = 12 * cellSize): Picture {
  const waves = times((width * height) / cellSize ** 2, (i) => {
    const [x, y] = [(i * cellSize) % width, Math.floor((i * cellSize) / width) * cellSize]
    return each([x - width, x, x + width], (at) => grounds['~']?.cover?.(at, y, random(`sea${i}`), soils.beach) ?? '')
  })
  return { width, height, body: rect(0, 0, width, height, 0, soils.beach.water) + waves }
}

export function worldMap(width = 1050, height = 590): Picture {
  const scale = width / 2048
  const rose =
    brush('M0-40V40M-40 0H40', colour.goldDeep, 1.6) +
    dot(0, 0, 27, 'none', rim(colour.goldDeep, 1.6)) +
    wash('M0-36L7 0H-7zM0 36L7 0H-7z', colour.vermilion) +
    wash(written(0, -52, '北', 24), colour.text)
  const frame =
    rect(6, 6, width - 12, height - 12, 3, 'none', rim(colour.goldDeep, 3)) +
    rect(12, 12, width - 24, height - 24, 2, 'none', rim(colour.goldDeep, 1))
  return {
    width,
    height,
    body:
      place(painting(lands.world, 0, 0, 2048, height / scale), 0, 0, scale) +
      rect(0, 0, width, height, 0, around('#8a5a2a00', '#8a5a2a00', '#8a5a2a48')) +
      move(width - 80, height - 90, rose) +
      frame,
  }
}
