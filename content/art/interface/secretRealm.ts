import { boardSize, boardSquares } from '../../../src/data/welfare/boardSquares'
import { die } from '../effects/board'
import { land } from '../lands/land'
import { painting } from '../lands/terrain'
import { lettering } from '../lettering'
import { color, darker, lighter } from '../palette'
import {
  around,
  brush,
  dot,
  down,
  each,
  move,
  oval,
  place,
  rim,
  rod,
  type Spot,
  shape,
  times,
  turned,
  wash,
} from '../picture'
import { type Drawn, numbered } from './drawn'
import { banner, picture, round, sceneFrame } from './parts'
import { bough } from './scenery'
import { view } from './stages'

const { gold, goldDeep, goldLight, lacquer, lacquerDeep, vermilion } = color
const { width, height } = boardSize
const TITLE = 51
const RIM = 8

/** A lake between woods, in which the squares lie. */
const lake = land(
  'secret realm',
  'meadow',
  `
;;;;;;;;;;;;;;;;;;;;;;;
;;;;;f.............;;;;
;;;p..~~~~...~~~~..f;;;
;;f.~~~~~~~~~~~~~~~..;;
;;.~~~~~~~~~~~~~~~~~.;;
;.~~~~~v~~~~~~~~~~~~~.;
;.~~~~~~~~~~~~v~~~~~~.;
;.~~~~~~~~...~~~~~~~~~w
;w~~~~~~~.....~~~~~~~~.
;.~~~~~~.......~~~~~~~.
;.~~~~~~.......~~~~~~~;
;.~~~~~~.......~~~~~~.;
;,..~~v~~.....~~~~~v~.;
,,,.~~~~~~~~~~~~~~~~.,;
,,,,...~~~~~~~~....,,,;
,,,,,,...........,,,,,,
`,
  { ';': ['tree', 'tree', 'peach', 'fir', 'bush'], ',': ['bush', 'azalea', ''] },
)
const SCALE = 0.64
const scene = { width: width - 2 * RIM, height: height - TITLE - RIM }

const stone = '#d9d2c0'
/** Stones are a little higher than their squares, directly below whatever stands there. */
const LIFT = 7
/** A stone in the water; both ends of the path are of gold. */
const step = (spot: Spot, i: number) => {
  const isEnd = i === 0 || i === boardSquares.length - 1
  const [rx, ry, base] = isEnd ? [43, 23, '#e9c678'] : [38, 20, stone]
  return move(
    spot.x,
    height - spot.y - LIFT,
    oval(0, 12, rx + 9, ry + 6, 'none', rim('#ffffff', 2, 0.55)) +
      wash(
        `M${-rx} 0v9a${rx} ${ry} 0 0 0 ${2 * rx} 0v-9z`,
        down(darker(base, 0.18), darker(base, 0.42)),
        rim(darker(base, 0.62), 1.8),
      ) +
      oval(0, 0, rx, ry, around(lighter(base, 0.6), lighter(base, 0.35), base), rim(darker(base, 0.62), 1.8)) +
      oval(0, 0, rx - 6, ry - 4, 'none', rim(isEnd ? goldDeep : '#a59b82', 1.4, 0.8)),
  )
}
/** Planks from stone to stone. */
const planks = () => {
  const way = `M${boardSquares.map(({ x, y }) => `${x} ${height - y}`).join('L')}`
  return (
    brush(way, '#3f5a60', 24, 0.25) +
    brush(way, '#5a3d2c', 17) +
    brush(way, '#c79a6c', 13) +
    brush(way, '#e0b98a', 4, 0.6)
  )
}
/** The table on which the die rolls. */
const table = (x: number, y: number) =>
  move(
    x,
    height - y,
    oval(6, 26, 138, 66, '#2c343048') +
      wash('M-126 0v20a126 58 0 0 0 252 0V0z', down('#a9603f', '#6d3626'), rim(lacquerDeep, 2)) +
      oval(0, 0, 126, 58, lacquer, rim(lacquerDeep, 2)) +
      oval(0, 0, 119, 53, 'none', rim(gold, 2.4)) +
      oval(0, 0, 108, 47, around('#4f8f78', '#3f7a68', '#2f5f52'), rim(goldDeep, 2)) +
      `<g transform="scale(1 .45)">${times(8, (i) => turned(i * 45, brush('M-12-88H12M-9-80H9', goldLight, 2.4, 0.45)))}</g>`,
  )

/** All of it lies below the title of its window. */
function board() {
  const water = painting(lake, 0, 0, scene.width / SCALE, scene.height / SCALE)
  const fromFar = boardSquares.map((spot, i) => ({ spot, i })).sort((a, b) => b.spot.y - a.spot.y)
  return picture(
    scene.width,
    scene.height,
    place(water, 0, 0, SCALE) +
      move(-RIM, -TITLE, table(480, 232) + planks() + each(fromFar, ({ spot, i }) => step(spot, i))) +
      sceneFrame(scene.width, scene.height),
  )
}

/** Stands at the end of the path, with its foot at the lower edge. */
const endFlag = () =>
  picture(
    58,
    100,
    oval(44, 95, 13, 4.5, '#1d141150') +
      rod('M44 94V6', color.wood, 4) +
      dot(44, 6, 5, goldLight, rim(lacquerDeep, 1.8)) +
      shape('M42 12Q30 5 20 12T3 13L9 30 3 48Q12 53 21 48T42 48z', down('#e0604a', vermilion, '#96281f'), vermilion) +
      lettering(26, 30, '终', 27, goldLight, '#5a1812'),
  )
/** Evening over the lake, for players who reach the end. */
function arrival(wide: number, high: number) {
  const branch = move(wide + 16, 4, bough('arrival', '#f6c9c4', '#d9656a'), 0.56)
  return picture(
    wide,
    high,
    view('arrival', 'dusk', wide, high, wide / 2, high * 0.44, 76).body +
      branch +
      move(wide, 0, branch, -1, 1) +
      sceneFrame(wide, high),
  )
}

/** Pictures of the board game, without ".png". */
export const secretRealm: Drawn[] = [
  ['actChuanShuoMiJingBg', board],
  ['actChuanShuoMiJingTips', () => banner(280, 46, '抵达终点')],
  ['act_MiJingCompleteBg', () => arrival(480, 188)],
  ['miJingFlag', endFlag],
  ...numbered('miJingNum#', [1, 2, 3, 4, 5, 6], (face) => round(110, move(0, 2, die(face, 38), 0.7))),
]
