import { lettering, writtenWidth } from '../lettering'
import { color, darker, hash, lighter, mix, qualityColors } from '../palette'
import {
  across,
  around,
  brush,
  dot,
  down,
  each,
  lit,
  move,
  oval,
  type Picture,
  rect,
  rim,
  turned,
  wash,
} from '../picture'
import { moods } from './scenery'
import { backdrop } from './title'

const { gold, goldDeep, goldLight, vermilion, lacquer, lacquerLight, lacquerDeep, cream } = color

/** A picture; with `x` and `y` it can be stretched behind that many pixels from its top left. */
export const picture = (width: number, height: number, body: string, x = 0, y = 0): Picture =>
  x ? { width, height, body, insets: { x, y, width: 1, height: 1 } } : { width, height, body }
/** A picture that stretches at its middle. */
export const stretched = (width: number, height: number, body: string) =>
  picture(width, height, body, width >> 1, height >> 1)
/** A square picture with its origin in the middle. */
export const round = (size: number, body: string) => picture(size, size, move(size / 2, size / 2, body))

/** Draws rectangles one inside the other. */
export const frames = (
  width: number,
  height: number,
  ...list: [inset: number, radius: number, ground: string, line?: string][]
) =>
  each(list, ([inset, radius, ground, line]) =>
    rect(inset, inset, width - 2 * inset, height - 2 * inset, radius, ground, line),
  )
/** The frame of all scenes. Its corners are square, so that no scene shows outside of it. */
export const sceneFrame = (width: number, height: number) =>
  frames(width, height, [1, 0, 'none', rim(lacquer, 2)], [3, 2, 'none', rim(gold, 1.4)])
/** Draws something at the upper left corner, and mirrored at the other three. */
export const corners = (width: number, height: number, drawing: string) =>
  drawing + move(width, 0, drawing, -1, 1) + move(0, height, drawing, 1, -1) + move(width, height, drawing, -1)

/** The light behind something precious. */
export const shine = (size: number) => dot(0, 0, size, around('#fff3c0d0', '#ffd98a60', '#ffd98a00'))

/** Two fading lines that hold a title between them. */
export const titleLines = (x: number, y: number, gap: number, reach: number) =>
  each([-1, 1], (side) =>
    move(
      x + side * gap,
      y,
      rect(6, -0.75, reach, 1.5, 0, across('#8f6530c0', '#8f653000')) + wash('M0-5 5 0 0 5-5 0z', goldDeep),
      side,
      1,
    ),
  )

/** Parchment in lacquer and gold, with a title band and hills in thin ink. */
export function windowBoard(width: number, height: number, title = 50, hilly = true): Picture {
  const hills = !hilly
    ? ''
    : wash(
        'M0 300q70-40 110-150 30-30 70 60 60 20 110 90zm240 0q50-20 90-90 40-20 60 40 60 10 90 50zm360 0q90-60 140-210 40-40 90 90 70 30 180 120z',
        down('#7d8f7a38', '#7d8f7a08'),
      )
  const sheet: Parameters<typeof frames>[2][] = [
    [1, 9, down(lacquerLight, lacquer)],
    [4.5, 6, 'none', rim(gold, 1.4)],
    [7, 4, down(cream, color.parchment, '#ecd9b4')],
  ]
  const band =
    rect(8, 8, width - 16, title - 8, 3, down('#ecd6a6', '#dfc38a')) + rect(8, title, width - 16, 1.5, 0, goldDeep)
  const gilt = corners(width, height, brush('M34.5 4.5h-30v30M26 13H13v13h8.5v-6', gold, 2.6))
  return stretched(
    width,
    height,
    frames(width, height, ...sheet) +
      move(8, height * 0.7 - 8, hills, (width - 16) / 1010, height / 1000) +
      band +
      gilt,
  )
}

/** A window board for any size. The part below the title band stretches. */
export function popup(): Picture {
  const { body } = windowBoard(121, 141, 50, false)
  return picture(121, 141, body, 60, 96)
}

const boards = {
  paper: [down('#fdf6e6', '#f6e9cd'), '#b99766', '#ffffff'],
  row: [down('#f8ecd0', '#ead4a9'), '#b48f5c', '#fff7e2'],
  chosen: [down('#ffefbf', '#f2cd7c'), goldDeep, '#fffbe9'],
  lacquer: [down('#4a2f28f4', '#2c1b18f4'), lacquerDeep, gold],
  mist: ['#1d14118c', 'none', 'none'],
  glow: ['#f6dfa424', gold, '#fff1b8'],
} as const
/** The background of a part of a window. It stretches at (x, y). */
export function board(width: number, height: number, style: keyof typeof boards, x = width >> 1, y = height >> 1) {
  const [ground, outer, inner] = boards[style]
  return picture(
    width,
    height,
    frames(width, height, [0.75, 5, ground, rim(outer, 1.5)], [2.5, 3.5, 'none', rim(inner, 1, 0.8)]),
    x,
    y,
  )
}

const tones = {
  gold: ['#ffe08c', '#e09c38', '#7d4718'],
  paper: ['#fcf1d8', '#e5cda0', '#9c7a4e'],
  gray: ['#d9d3c8', '#b5ada0', '#847c70'],
  red: ['#e8705a', '#b8392c', '#6a1d16'],
} as const
/** A button of the interface, with words in brush letters if it has any. */
export function button(width: number, height: number, tone: keyof typeof tones, words = ''): Picture {
  const [light, deep, edge] = tones[tone]
  const plaque = (inset: number, top = inset) => {
    const across = width - 2 * inset - 16
    const along = height - 2 * inset - 17
    return `M${inset + 8} ${top}h${across}a8 8 0 0 0 8 8v${along}a8 8 0 0 0-8 8h${-across}a8 8 0 0 0-8-8v${-along}a8 8 0 0 0 8-8z`
  }
  const ground =
    wash(plaque(1.5, 2.5), '#3b241c59') +
    wash(plaque(1.5), down(light, deep), rim(edge, 2)) +
    wash(plaque(4.5), 'none', rim('#fff9e8', 1.2, 0.8))
  return stretched(
    width,
    height,
    ground + lettering(width / 2, height / 2, words, height / 2, tone === 'red' ? cream : '#5a2018'),
  )
}
/** A tab that stands on the line below it. The chosen one opens into its page. */
export function tab(width: number, height: number, chosen: boolean): Picture {
  const arch = (inset: number, top: number) =>
    `M${inset} ${height}V${top + 9}a9 9 0 0 1 9-9H${width - inset - 9}a9 9 0 0 1 9 9V${height}`
  const [ground, edge, line] = chosen
    ? [down('#f9dc95', '#fdefc8', '#f9f0db'), goldDeep, '#ffffff']
    : [down('#7b5645', '#573a30'), lacquer, gold]
  return stretched(
    width,
    height,
    wash(arch(1.5, 2), ground, rim(edge, 2)) + wash(arch(4.5, 5), 'none', rim(line, 1, 0.5)),
  )
}
/** The round ground of icons and buttons. */
export const disc = (size: number, ground: string) =>
  dot(0, 0, size / 2 - 1, lacquer) + dot(0, 0, size / 2 - 3.5, ground, rim(gold, 2))
export const knob = (size: number) => round(size, disc(size, around('#fdf0cf', '#e7c88a', '#b98a48')))
export const cross = 'M-7-7 7 7M7-7-7 7'

/** The fill of a progress bar. */
export const bar = (width: number, height: number, base: string) =>
  stretched(
    width,
    height,
    rect(0, 0, width, height, height / 2, lit(base, 0.45, 0.25)) +
      rect(height / 2, height * 0.16, width - height, height / 5, height / 10, '#ffffff66'),
  )

/** The ground of an item's cell. */
export const cell = (width = 86, height = 86) =>
  frames(width, height, [1, 7, down('#cdb185', '#dcc59c'), rim('#7f5d3c', 2)], [4, 4, 'none', rim('#efdfba', 1.4)]) +
  corners(width, height, brush('M4 15V4H15', '#8f6a3f', 2.4))
/** Parchment that takes on the quality's color towards its edge. */
export function qualityGround(quality: number, height: number): Picture {
  const base = mix(qualityColors[quality] ?? gold, '#b99b6c', 0.2)
  return picture(
    78,
    height,
    frames(78, height, [
      1.5,
      3,
      around('#fbf0d8', mix(base, '#f3e2bd', 0.75), mix(base, '#e2cb9d', 0.5)),
      rim(base, 3),
    ]),
  )
}

/** Digits and signs as strokes in a box of 10 by 16. */
const signs: Record<string, string> = {
  0: 'M5 1a4 7 0 1 0 .1 0z',
  1: 'M2.5 4L5.6 1V15',
  2: 'M1.4 4.6A3.7 3.6 0 1 1 8 7l-6.7 8H9',
  3: 'M1.6 2.8a3.6 3.3 0 1 1 2.6 4.7A4 3.8 0 1 1 1 13',
  4: 'M6.8 15V1L1 10.8H9.4',
  5: 'M8.4 1h-6l-.6 6.2a4 4.2 0 1 1-.8 6.2',
  6: 'M8 1.6C4-.5 1 3 1 10a4 4.6 0 1 0 8 0a4 4.6 0 1 0-8 0',
  7: 'M1 1H9Q5 7 4.2 15',
  8: 'M5 7.4a3.4 3.2 0 1 1 .1 0a4 3.8 0 1 1-.1 0z',
  9: 'M2 14.4C6 16.5 9 13 9 6a4 4.6 0 1 0-8 0a4 4.6 0 1 0 8 0',
  '+': 'M5 4v8M1 8H9',
  '-': 'M1.5 7.9 8.5 8.1',
  '.': 'm4.5 14.5.5.5',
  ':': 'm4.8 5 .2.2m-.2 6.3.2.2',
  x: 'm2 5 6 7m0-7-6 7',
  '%': 'm8.5 1.5-7 13m.5-12 1 1m4.5 9 1 1',
  '(': 'M7 1Q2 8 7 15',
  ')': 'M3 1Q8 8 3 15',
}
export function digit(sign: string, height: number, light: string, deep: string, edge: string, slant = 0): Picture {
  const scale = (height - 6) / 16.6
  const width = Math.ceil((10.8 + slant / 8) * scale + 6)
  const strokes = brush(signs[sign] ?? '', edge, 2.6 + 5 / scale) + brush(signs[sign] ?? '', down(light, deep), 2.6)
  const slanted = `<g transform="translate(${slant / 7}) skewX(${-slant})">${strokes}</g>`
  return picture(width, height, move(width / 2 - 5 * scale, height / 2 - 8 * scale, slanted, scale))
}
/** Floating numbers: harm, healing, plain, critical, inner force, experience, count. */
const floating: [number, string, string, string][] = [
  [36, '#ffe1d2', '#e0432f', '#571410'],
  [36, '#f1ffd9', '#5fb83f', '#1d4a16'],
  [30, '#ffffff', '#d9d2c5', '#4a3a32'],
  [44, '#fff3a8', '#f08a24', '#64210b'],
  [32, '#e2f4ff', '#4c93cc', '#173a5c'],
  [28, '#fbffd8', '#a9c94e', '#3b4d12'],
  [24, '#ffffff', '#f1dcb4', '#46291f'],
]
export const float = (style: number, sign: string) => digit(sign, ...(floating[style] as (typeof floating)[0]), 8)

export const pick = <T>(list: readonly T[], key: string): T => list[hash(key) % list.length] as T

export function seal(words: string, base: string = vermilion): Picture {
  const width = words.length * 26 + 26
  return picture(
    width,
    50,
    move(
      width / 2,
      25,
      turned(
        -5,
        rect(6 - width / 2, -17, width - 12, 34, 6, '#fff4e0d8', rim(base, 3)) + lettering(0, 0, words, 27, base),
      ),
    ),
  )
}
export function banner(width: number, height: number, words = ''): Picture {
  const line = (y: number) => rect(0, y, width, 2, 0, across('#cfa25200', '#f6dfa4', '#cfa25200'))
  const ribbon = rect(0, 4, width, height - 8, 0, across('#4a2f2800', '#4a2f28e8', '#4a2f28e8', '#4a2f2800'))
  return stretched(
    width,
    height,
    ribbon + line(3) + line(height - 5) + lettering(width / 2, height / 2, words, height * 0.56, goldLight),
  )
}
/** Golden words without a ground, along or down. */
export function label(words: string, size = 27, upright = false): Picture {
  const long = Math.ceil(writtenWidth(words, size)) + 10
  const wide = Math.ceil(size * 1.2) + 6
  const [width, height] = upright ? [wide, long] : [long, wide]
  return picture(
    width,
    height,
    lettering(width / 2, height / 2, words, size, down('#fffaf0', goldLight, '#eab866'), '#3a1c14', upright),
  )
}
/** Words that stand among small digits. */
export function digits(words: string): Picture {
  const width = Math.ceil(writtenWidth(words, 21)) + 6
  return picture(width, 26, lettering(width / 2, 13, words, 21, down('#ffffff', '#f1dcb4'), '#46291f'))
}
/** A small flag with words; its size follows them. */
export function tag(words: string, base: string, height = 28, least = 0): Picture {
  const width = Math.max(least, Math.ceil(writtenWidth(words, height * 0.72)) + height * 0.55)
  return stretched(
    Math.round(width),
    height,
    rect(1, 1, Math.round(width) - 2, height - 2, 6, lit(base, 0.15, 0.25), rim(lacquerDeep, 1.6)) +
      rect(3, 3, Math.round(width) - 6, height - 6, 4, 'none', rim('#fff6e0', 1, 0.5)) +
      lettering(Math.round(width) / 2, height / 2, words, height * 0.72, cream, darker(base, 0.7)),
  )
}
/** A plate with pointed ends for what somebody has earned. */
export function plaque(words: string, base: string): Picture {
  const width = Math.ceil(writtenWidth(words, 21)) + 34
  const plate = (inset: number) =>
    `M${inset} 16 ${inset + 11} ${inset}H${width - inset - 11}L${width - inset} 16 ${width - inset - 11} ${32 - inset}H${inset + 11}z`
  return picture(
    width,
    32,
    wash(plate(1.5), lit(base, 0.2, 0.35), `stroke-linejoin="round" ${rim(lacquerDeep, 2)}`) +
      wash(plate(4.5), 'none', rim(goldLight, 1.2)) +
      lettering(width / 2, 16, words, 21, cream, darker(base, 0.75)),
  )
}
export const pearl = (size: number, base: string) =>
  round(
    size,
    disc(size, around(lighter(base, 0.5), base, darker(base, 0.45))) +
      oval(-size * 0.12, -size * 0.2, size * 0.18, size * 0.1, '#ffffff70'),
  )
/** A star, or with an empty color a dark place for one. */
export function star(size: number, base: string): Picture {
  const spot = (i: number) =>
    `${Math.sin((i * Math.PI) / 5) * (i % 2 ? 8.6 : 17)} ${-Math.cos((i * Math.PI) / 5) * (i % 2 ? 8.6 : 17)}`
  const path = `M${Array.from({ length: 10 }, (_, i) => spot(i)).join('L')}z`
  const paint = base ? lit(base, 0.5, 0.1) : '#1d141170'
  return round(
    size,
    move(
      0,
      size / 40,
      wash(path, paint, `stroke-linejoin="round" ${rim(base ? darker(base, 0.65) : '#d9c49a', 2.6)}`) +
        (base ? wash('M0-11 3-4-7 2-9-3z', '#ffffff70') : ''),
      size / 40,
    ),
  )
}

/** A landscape in a gold frame, with a meadow on which a figure can stand. */
export function stage(name: string, width: number, height: number): Picture {
  const mood = pick(['dawn', 'day', 'dusk', 'night', 'snow'] as const, name)
  const ground = height * 0.8
  const view =
    backdrop(name, mood, width, height, ground, { x: width * 0.6, y: height * 0.26 }, height / 11) +
    wash(`M0 ${ground}Q${width / 3} ${ground - 30} ${width} ${ground + 10}V${height}H0z`, lit(moods[mood].rock, 0.4, 0))
  return picture(
    width,
    height,
    view + frames(width, height, [2, 0, 'none', rim(lacquer, 4)], [5, 4, 'none', rim(gold, 2)]),
  )
}
