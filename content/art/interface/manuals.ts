import { jingmaiImgPoints, jingmaiPoints, MERIDIAN_HEIGHT, POINT_SIZE } from '../../../src/data/juexue/meridians'
import { spaced } from '../../../src/ui/text/spaced'
import { lettering, print, writtenWidth } from '../lettering'
import { color } from '../palette'
import { around, brush, d, dot, down, move, type Picture, rect, rim, type Spot, turned } from '../picture'
import { type Drawn, drawn, numbered } from './drawn'
import { pupil } from './martial/masters'
import { picture, round, tab } from './parts'
import { slab, stand, view } from './stages'

const { lacquer } = color

/** The title of a window. It looks like titles that are texts. */
export const windowTitle = (words: string, lift = 0): Picture => {
  const [width, height] = [24 * words.length + 16, 34 + 2 * lift]
  return picture(width, height, print(width / 2, 17, spaced(words), 24, '#64312c'))
}
/** A title over a scene or on a sheet. */
export const inkTitle = (words: string, size = 32): Picture => {
  const [width, height] = [Math.ceil(writtenWidth(words, size)) + 4, Math.round(size * 1.375)]
  return picture(width, height, lettering(width / 2, height / 2, words, size, lacquer))
}
/** A card on which a master sits, in the light. */
const seat = (width: number, height: number): Picture =>
  picture(
    width,
    height,
    rect(1.5, 1.5, width - 3, height - 3, 6, down('#fff8e64c', '#fff8e618'), rim('#8f6a3fc0', 1.5)) +
      dot(width / 2, 190, width / 2 - 4, around('#fff8dcc0', '#fff0c060', '#fff0c000')) +
      move(width / 2, 318, slab(236)),
  )

/** Hangs at the side of a window. */
const sideTab = (chosen: boolean): Picture => picture(70, 76, move(70, 0, turned(90, tab(76, 70, chosen).body)))
/** At the left of a page. */
const leftTab = (chosen: boolean): Picture => picture(96, 68, move(0, 68, turned(-90, tab(68, 96, chosen).body)))

// Meridians

/** The drawing leaves room for a title at the top. */
const [WIDTH, HEIGHT] = [372, 458]
const nightRest = (): Picture => {
  const top = HEIGHT - MERIDIAN_HEIGHT
  const scene = view('meridians', 'night', WIDTH, HEIGHT, WIDTH / 2, top + 170, 150).body
  return picture(WIDTH, HEIGHT, scene + move(WIDTH / 2, top + 342, pupil(), 1.14))
}
/** A line that runs through every spot. */
const through = (spots: readonly Spot[]) =>
  spots
    .map((spot, i) => {
      const from = spots[i - 1]
      if (!from) return d`M${spot}`
      const before = spots[i - 2] ?? from
      const after = spots[i + 1] ?? spot
      const leave = { x: from.x + (spot.x - before.x) / 6, y: from.y + (spot.y - before.y) / 6 }
      const arrive = { x: spot.x - (after.x - from.x) / 6, y: spot.y - (after.y - from.y) / 6 }
      return d`C${leave} ${arrive} ${spot}`
    })
    .join('')
function channel(points: (typeof jingmaiPoints)[number], i: number): Picture {
  const [left, top] = jingmaiImgPoints[i] ?? [0, 0]
  const spots = points.map(([x, y]) => ({ x: x - left + POINT_SIZE / 2, y: y - top + POINT_SIZE / 2 }))
  const path = through(spots)
  const size = (values: number[]) => Math.ceil(Math.max(...values) + Math.min(...values))
  return picture(
    size(spots.map(({ x }) => x)),
    size(spots.map(({ y }) => y)),
    brush(path, '#ffd98a', 12, 0.16) + brush(path, '#ffd98a', 6, 0.25) + brush(path, '#ffefc0', 2, 0.9),
  )
}
const acupoint = (glow: string, ground: string, edge: string) =>
  round(POINT_SIZE, dot(0, 0, 14, glow) + dot(0, 0, 7, ground, rim(edge, 2)))

/** Pictures for the window of the martial-art manuals, without ".png". */
export const manuals: Drawn[] = [
  ['juexue/juexueBg', () => view('manuals', 'dawn', 984, 603, 492, 230, 170)],
  ['juexue/ui_juexueTitle', () => windowTitle('绝学')],
  ['juexue/ui_juexue1', () => seat(247, 452)],
  ['juexue/ui_zhaoshiBg', () => stand('move', 'day', 175, 364, 87.5, 266)],
  ...drawn(sideTab, { 'btnNew/ui_btn10_1': [true], 'btnNew/ui_btn10_2': [false] }),
  ...drawn(leftTab, { 'btnNew/ui_btn11_1': [false], 'btnNew/ui_btn11_2': [true] }),
  ['ui_jingmaiBg', nightRest],
  ...numbered('juexue/ui_jingmaiImg#', jingmaiPoints, channel),
  ['boardNew/ui_point1', () => acupoint('#13202c00', '#4a5c68', '#b9c6cc')],
  ['boardNew/ui_point2', () => acupoint('#ffc64a66', '#fff3c0', '#f2a92e')],
]
