import { jingmaiImgPoints, jingmaiPoints, MERIDIAN_HEIGHT, POINT_SIZE } from '../../../src/data/juexue/meridians'
import { lettering, writtenWidth } from '../lettering'
import { colour, darker } from '../palette'
import {
  around,
  brush,
  d,
  dot,
  down,
  each,
  lit,
  move,
  oval,
  type Picture,
  rect,
  rim,
  rimmed,
  type Spot,
  turned,
  wash,
} from '../picture'
import { type Drawn, drawn, numbered } from './drawn'
import { picture, round, tab } from './parts'
import { slab, stand, view } from './stages'

const { lacquer } = colour

/** In the head of a window. */
export const inkTitle = (words: string): Picture => {
  const width = Math.ceil(writtenWidth(words, 32)) + 4
  return picture(width, 44, lettering(width / 2, 22, words, 32, lacquer))
}
/** Where a master sits, in the light. */
const seat = (width: number, height: number): Picture =>
  picture(
    width,
    height,
    dot(width / 2, 190, width / 2 - 4, around('#fff8dcc0', '#fff0c060', '#fff0c000')) + move(width / 2, 318, slab(236)),
  )

/** Hangs at the side of a window. The caption of one that waits is as dim as its ground. */
const sideTab = (chosen: boolean): Picture => {
  const { body } = tab(76, 70, chosen)
  const shade = chosen ? '' : rect(4, 5, 68, 65, 7, '#1d141160')
  return picture(70, 76, move(70, 0, turned(90, body + shade)))
}
/** At the left of a page. */
const leftTab = (chosen: boolean): Picture => picture(96, 68, move(0, 68, turned(-90, tab(68, 96, chosen).body)))

// Meridians

/** Over the drawing there is room for a title. */
const [WIDTH, HEIGHT] = [372, 458]
const robe =
  'M186 128C230 134 264 146 274 178C286 216 300 248 318 282C326 300 306 314 290 302C270 282 254 252 244 226L250 312H122L128 226C118 252 102 282 82 302C66 314 46 300 54 282C72 248 86 216 98 178C108 146 142 134 186 128z'
const knees =
  'M186 292C244 282 322 290 342 318C354 340 322 354 280 352C230 348 142 348 92 352C50 354 18 340 30 318C50 290 128 282 186 292z'
/** The outline of somebody who sits: hair, head, neck, a wide robe, and the knees. */
const sitter = (paint: string, more = '') =>
  dot(186, 32, 13, paint, more) +
  oval(186, 78, 35, 43, paint, more) +
  rect(168, 104, 36, 36, 6, paint, more) +
  wash(robe, paint, more) +
  wash(knees, paint, more)
/** Who studies a manual. Of one that is closed only the outline can be seen. */
export function master(base: string, isOpen: boolean): Picture {
  const hair = '#33211d'
  const seen =
    dot(186, 32, 13, hair, rimmed(hair, 3)) +
    rect(172, 104, 28, 36, 6, colour.skin, rimmed(colour.skin, 3)) +
    oval(186, 78, 35, 43, colour.skin, rimmed(colour.skin, 3)) +
    wash('M148 88C138 12 234 12 224 88C214 58 158 58 148 88z', hair) +
    rect(173, 40, 26, 7, 3, colour.gold) +
    brush('M163 88q7 6 14 0M195 88q7 6 14 0M180 106q6 3 12 0', hair, 3) +
    wash(robe, lit(base), rimmed(base, 4)) +
    wash('M160 130L186 196 212 130 200 127 186 164 172 127z', colour.cream, rimmed(colour.cream, 2.5)) +
    rect(125, 250, 122, 18, 3, darker(base, 0.4)) +
    wash(knees, lit(darker(base, 0.16)), rimmed(base, 4)) +
    brush('M96 322C150 306 222 306 276 322', darker(base, 0.5), 3) +
    each([72, 300], (x) => oval(x, 302, 19, 12, colour.skin, rimmed(colour.skin, 3)))
  const hidden = sitter('#b9c6cc', rim('#b9c6cc', 5)) + sitter(down('#7d8c96', '#55636d'))
  return picture(220, 220, move(-2, 4, isOpen ? seen : hidden, 0.6))
}
const nightRest = (): Picture => {
  const top = HEIGHT - MERIDIAN_HEIGHT
  const scene = view('meridians', 'night', WIDTH, HEIGHT, WIDTH / 2, top + 170, 150).body
  return picture(
    WIDTH,
    HEIGHT,
    scene + move(0, top, sitter('#e9cf8f', rim('#e9cf8f', 5)) + sitter(down('#2b4152', '#16242f'))),
  )
}
/** A line that runs through every spot. */
const through = (spots: readonly Spot[]) =>
  spots
    .map((spot, i) => {
      const from = spots[i - 1]
      if (!from) return d`M${spot}`
      const [before, after] = [spots[i - 2] ?? from, spots[i + 1] ?? spot]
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

/** What the window of the martial-art manuals shows, without ".png". */
export const manuals: Drawn[] = [
  ['juexue/juexueBg', () => view('manuals', 'dawn', 984, 603, 492, 230, 170)],
  ['juexue/ui_juexueTitle', () => inkTitle('绝学')],
  ['juexue/ui_juexue1', () => seat(247, 452)],
  ['juexue/ui_zhaoshiBg', () => stand('move', 'day', 175, 364, 87.5, 266)],
  ...drawn(sideTab, { 'btnNew/ui_btn10_1': [true], 'btnNew/ui_btn10_2': [false] }),
  ...drawn(leftTab, { 'btnNew/ui_btn11_1': [false], 'btnNew/ui_btn11_2': [true] }),
  ['ui_jingmaiBg', nightRest],
  ...numbered('juexue/ui_jingmaiImg#', jingmaiPoints, channel),
  ['boardNew/ui_point1', () => acupoint('#13202c00', '#4a5c68', '#b9c6cc')],
  ['boardNew/ui_point2', () => acupoint('#ffc64a66', '#fff3c0', '#f2a92e')],
]
