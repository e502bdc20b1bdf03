import { lettering } from '../lettering'
import { color } from '../palette'
import { across, around, brush, dot, down, move, oval, type Picture, rect, rim, wash } from '../picture'
import { absences } from './absences'
import { backgrounds } from './backgrounds'
import { deedPictures } from './deeds'
import { dungeonCards } from './dungeonCards'
import { chatFace } from './faces'
import { goodPictures } from './goods/drawnGoods'
import { parcel, sized } from './goods/kit'
import { guildSkills } from './guildSkills'
import { careerHead } from './heads'
import { investmentPictures } from './investments'
import { labels } from './labels'
import { lairs } from './lairs'
import { loose } from './loose'
import { lotteryPictures } from './lottery'
import { manuals } from './manuals'
import { marks } from './marks'
import { offerScenes } from './offers'
import { pads } from './pads'
import {
  board,
  button,
  cell,
  cross,
  digit,
  disc,
  float,
  frames,
  knob,
  picture,
  qualityGround,
  round,
  stage,
  tab,
} from './parts'
import { pastimes } from './pastimes'
import { patternScenes } from './patterns'
import { plates } from './plates'
import { races } from './races'
import { resultPictures } from './results'
import { bank, bough } from './scenery'
import { secretRealm } from './secretRealm'
import { signs } from './signs'
import { stages } from './stages'
import { strips } from './strips'
import { nameless, talents } from './talents/talents'
import { backdrop, loadingScene, loginScene, logo, roleScene, standing } from './title'
import { vipPictures } from './vip'
import { welfareScenes } from './welfare'

const { gold, goldDeep, goldLight, vermilion, lacquer, lacquerDeep, cream } = color

/** The corner that the client keeps of stretched boards. */
const corner: Record<string, [Parameters<typeof board>[2], number, number]> = {
  black_circularBead: ['lacquer', 12, 9],
  board106: ['lacquer', 10, 15],
  board206: ['glow', 20, 15],
  board210: ['mist', 13, 28],
  board211: ['mist', 20, 20],
  board18: ['lacquer', 20, 20],
  board49: ['lacquer', 20, 20],
  board58: ['lacquer', 27, 27],
  board10: ['paper', 13, 13],
  board14: ['row', 10, 10],
  board42: ['row', 10, 10],
  board16: ['chosen', 10, 10],
}

const verses = [
  '一枪挑落千山雪',
  '单骑踏破万重关',
  '震地惊雷开铁壁',
  '冲天烈焰照长河',
  '弓开满月惊秋雁',
  '箭逐流星落晚霞',
]

/** Digits that are not the golden ones: height, colors. */
const numberStyles: Record<number, readonly [number, string, string, string]> = {
  2: [26, '#fff3a8', '#f08a24', '#64210b'],
  3: [48, '#fffbe0', '#f2bd3a', '#6a3514'],
  4: [48, '#ffe1a8', '#e0432f', '#571410'],
  6: [21, '#ffffff', '#f6e6c8', '#3a211a'],
  8: [44, '#ffffff', '#ffd98a', '#8a2a1c'],
  9: [26, '#ffe1d2', '#e0432f', '#571410'],
  10: [26, '#ffffff', '#d9d2c5', '#4a3a32'],
  11: [24, '#ffffff', '#ffe08a', '#6a3514'],
  12: [44, '#f1ffd9', '#7fc84a', '#1d4a16'],
}

type Recipe = [pattern: RegExp, draw: (group: string, name: string) => Picture]

/**
 * The first matching pattern draws the picture, from its first group and the whole name. Families end with a default,
 * so that every name has a picture.
 */
export const recipes: Recipe[] = [
  [/^(\d{4}_\d{4})\./, (frame) => chatFace(+frame.slice(0, 4), +frame.slice(5))],
  // An invisible icon for empty cells, which takes their taps.
  [/alphaBoard\./, () => picture(78, 78, '', 4, 4)],
  [
    /(black|white)Board/,
    (kind) => picture(16, 16, rect(0, 0, 16, 16, 0, kind === 'black' ? '#0d0807' : '#ffffff'), 4, 4),
  ],
  [/ui_board(101|102)\./, (kind) => board(239, 82, kind === '101' ? 'chosen' : 'row')],
  [/ui_board23\./, () => picture(201, 28, rect(0, 17, 201, 2, 0, goldDeep), 100, 2)],
  [/ui_board53\./, () => picture(300, 4, rect(0, 1, 300, 2, 0, across('#cfa25200', '#cfa252', '#cfa25200')))],
  [/loadingBg(\d)/, (index) => loadingScene(+index)],
  [/role(Create|Select)Bg/, (kind) => roleScene(kind === 'Create')],
  [/verticalScrollBg/, loginScene],
  [/ui_gameLogo/, logo],
  [/loginBg_scrollBg/, () => picture(1600, 720, backdrop('scroll', 'night', 1600, 720, 640, { x: 300, y: -900 }))],
  [/loginBg_\w*[cC]loud/, (_, name) => picture(1600, 320, bank(name, 1600, 300, 240, '#fbf3e0', '#c9d3d0'))],
  [
    /loginBgMoon/,
    () =>
      round(
        460,
        dot(0, 0, 228, around('#f4f3d8a0', '#f4f3d840', '#f4f3d800')) +
          dot(0, 0, 150, around('#fbfae6', '#f4f3d8', '#d9dfc0')),
      ),
  ],
  [/loginBgEave/, () => picture(1280, 476, move(0, -244, standing('#44606d')))],
  [/loginBgLeaf/, () => picture(430, 290, move(430, 20, bough('leaf', '#e9d3da', '#c4788c'), 0.75))],
  [
    /createRoleName(\d)/,
    (career) =>
      picture(
        72,
        230,
        lettering(36, 115, ['长枪手', '重炮手', '弓箭手'][+career - 1] ?? '', 66, cream, '#3a211a', true),
      ),
  ],
  // The client turns these upright, so that they appear like writing.
  [
    /createTips(\d_\d)/,
    (verse) =>
      picture(
        270,
        44,
        `<g transform="translate(0 44) rotate(-90)">${lettering(22, 135, verses[+verse.slice(0, 1) * 2 + +verse.slice(2) - 3] ?? '', 36, cream, '#3a211a', true)}</g>`,
      ),
  ],
  [
    /^boardNew\/(?:ui_)?(\w+)/,
    (kind) => {
      const [style, x, y] = corner[kind] ?? ['paper', 20, 20]
      return board(2 * x + 1, 2 * y + 1, style, x, y)
    },
  ],
  [
    /closeBtn/i,
    () => round(48, disc(48, around('#7a5042', '#4a2f28')) + brush(cross, lacquerDeep, 7) + brush(cross, goldLight, 4)),
  ],
  [
    /checkBox(\d)/,
    (state) =>
      picture(
        36,
        36,
        rect(3, 3, 30, 30, 5, down('#e9d6ae', '#fbf1db'), rim('#8a6a45', 2)) +
          (state === '2' ? brush('m9 18 7 7q4-11 15-19', vermilion, 5) : ''),
      ),
  ],
  [
    /(add|reduce)Btn/,
    (kind) =>
      round(
        44,
        disc(44, around('#fffaf0', '#f0dcb4', '#cfa769')) +
          brush(kind === 'add' ? 'M-8 0H8M0-8V8' : 'M-8 0H8', color.text, 4.5),
      ),
  ],
  // The tail of a popup, which shows what it belongs to.
  [
    /popupTail/,
    () => picture(36, 20, wash('M1 0H35L18 18z', lacquerDeep, rim(gold, 1.4)) + rect(0, 0, 36, 1.5, 0, lacquerDeep)),
  ],
  [/btn(?:13_2|9_[14]|3_1)\./, () => tab(104, 40, true)],
  [/btn(?:13_1|9_[23]|3_2)\./, () => tab(104, 40, false)],
  [/btn(?:2_[35]|1_5|5_1)\./, () => button(125, 51, 'gray')],
  [/btn2_2\./, () => button(125, 51, 'paper')],
  [
    /ui_cellImg(?:2|13)\./,
    () =>
      picture(
        86,
        86,
        frames(
          86,
          86,
          [4.5, 5, 'none', rim('#ffc62e', 7)],
          [1, 8, 'none', rim('#8a3f12', 2)],
          [7.5, 3, 'none', rim('#fffbe0', 2)],
        ),
      ),
  ],
  [/ui_quality(?:_long)?(\d)/, (quality, name) => qualityGround(+quality, name.includes('long') ? 86 : 78)],
  // Dragon patterns are taller than goods.
  [/ui_cellImg12/, () => picture(86, 94, cell(86, 94))],
  [/^cellNew|skillBg/, () => picture(86, 86, cell())],
  [/sceneShadow/, () => picture(140, 50, oval(70, 25, 70, 25, around('#1d1411c0', '#1d141190', '#1d141100')))],
  [/flagImg1\./, () => round(26, dot(0, 0, 12, '#fff3dc') + dot(0, 0, 10, down('#e8614b', vermilion)))],
  [
    /number\/number(\d+)_/,
    (style, name) =>
      digit(name.slice(-5, -4), ...(numberStyles[+style] ?? ([32, '#fff6c8', '#eaa93c', '#6a3514'] as const))),
  ],
  [
    /iconTip_(\d|time|dot|x)\./,
    (sign) => digit({ time: ':', dot: '.' }[sign] ?? sign, 26, '#ffffff', '#f1dcb4', '#46291f'),
  ],
  [
    /bloodNum(\d_\w+)/,
    (kind) =>
      float(
        +kind.slice(0, 1),
        { percent: '%', point: '.', parenthesis1: '(', parenthesis2: ')' }[kind.slice(2)] ?? kind.slice(2),
      ),
  ],
  [/bloodPlus(\d+)/, (kind) => float(Math.min(5, (+kind - 1) >> 1), +kind % 2 ? '+' : '-')],
  [/createRoleHead(\d)/, (career) => careerHead(+career, undefined, 110)],
  [/headSquare(\d)/, (career) => careerHead(+career)],
  [/^bar.*slider/i, () => knob(30)],
  [/(buff|skill)Icon\//i, (kind) => nameless(kind === 'buff' ? 40 : 78)],
  [
    /arrow(Down|Icon5)?|icon51/i,
    (fall) => {
      const arrow = wash('M13 2L24 15H17V28H9V15H2z', down('#f6efe0', fall ? vermilion : '#5fa348'), rim(lacquer, 2))
      return picture(26, 30, fall ? move(0, 30, arrow, 1, -1) : arrow)
    },
  ],
  [
    /(green|yellow|red|gray|orange)(?:Point|Icon)?\./i,
    (kind) =>
      round(
        20,
        dot(
          0,
          0,
          8,
          { green: '#6fae4a', yellow: gold, gray: '#a59d90', orange: '#e08a35' }[kind.toLowerCase()] ?? vermilion,
          rim('#fff6e0', 2.5),
        ),
      ),
  ],
  [/role_fasion/, (_, name) => stage(name, 430, 540)],
  [/btn/i, () => button(125, 51, 'gold')],
  // Everything that has no drawing yet
  [/./, (_, name) => round(name.startsWith('goods') ? 78 : 44, sized(parcel, name.startsWith('goods') ? 70 : 40))],
]

/** Pictures with a drawing of their own. All others belong to a family. */
const named = new Map([
  ...signs,
  ...labels,
  ...marks,
  ...pads,
  ...strips,
  ...plates,
  ...backgrounds,
  ...resultPictures,
  ...absences,
  ...stages,
  ...lairs,
  ...loose,
  ...dungeonCards,
  ...manuals,
  ...lotteryPictures,
  ...investmentPictures,
  ...offerScenes,
  ...races,
  ...pastimes,
  ...patternScenes,
  ...secretRealm,
  ...vipPictures,
  ...welfareScenes,
  ...goodPictures,
  ...deedPictures,
  ...guildSkills,
  ...talents,
])
const ownRecipe = (name: string) => named.get(name.replace(/\.\w+$/, ''))

/** Whether the picture or its family has a drawing. */
export const hasRecipe = (name: string) =>
  ownRecipe(name) !== undefined || recipes.slice(0, -1).some(([pattern]) => pattern.test(name))

export function draw(name: string): Picture {
  const own = ownRecipe(name)
  if (own) return own()
  for (const [pattern, recipe] of recipes) {
    const match = pattern.exec(name)
    if (match) return recipe(match[1] ?? '', name)
  }
  throw new Error('A picture needs a name')
}
