import { lettering } from '../lettering'
import { color, darker } from '../palette'
import { around, brush, dot, down, lit, move, rect, rim, turned, wash } from '../picture'
import { controls } from './controls'
import { type Drawn, drawn, numbered } from './drawn'
import { good } from './goods/drawnGoods'
import { purse } from './goods/money'
import { disc, picture, round, star } from './parts'
import { functionSigns } from './signs/functions'
import { smallSigns } from './signs/small'

const { gold, goldLight, vermilion, wood, cream } = color
const green = '#5fa348'
const gray = '#9d958a'
const ink = '#3a211a'

/** Points to the right; turned by quarters. */
const arrow = (size: number, quarters: number, base: string) =>
  round(
    size,
    turned(
      quarters * 90,
      move(0, 0, wash('M-9-15 13 0-9 15-3 0z', lit(base), `stroke-linejoin="round" ${rim(ink, 2.5)}`), size / 40),
    ),
  )
const sign = (size: number, path: string, base: string, width = 7) =>
  round(size, move(0, 0, brush(path, darker(base, 0.7), width + 5) + brush(path, base, width), size / 48))

/** Glyphs, arrows, coins and stars, without ".png". */
export const signs: Drawn[] = [
  ...functionSigns,
  ...smallSigns,
  [
    'btnNew/ui_chatFaceBtn',
    () => {
      const eyes = dot(-7, -5, 2.8, ink) + dot(7, -5, 2.8, ink)
      return round(54, disc(54, around('#fff3b0', '#ffd766', '#e5a02c')) + eyes + brush('M-11 5q11 12 22 0', ink, 3))
    },
  ],
  ['iconNew/ui_priceLine', () => picture(40, 6, rect(1, 1, 38, 4, 2, vermilion, rim(cream, 1)))],
  ...controls,
  ['iconNew/ui_iconImg1', () => round(46, brush('M0-13V13M-13 0H13', `${wood}80`, 9))],
  ...drawn(arrow, {
    'iconNew/ui_arrowIcon2': [52, 2, gold],
    'iconNew/ui_arrowIcon3': [52, 0, gold],
    'iconNew/ui_arrowIcon12': [52, 2, gray],
    'iconNew/ui_arrowIcon13': [52, 0, gray],
    'iconNew/ui_moveIcon1': [28, 2, vermilion],
    'iconNew/ui_moveIcon2': [28, 0, vermilion],
    'flagNew/ui_arrowIcon2': [26, 0, gold],
    'flagNew/ui_arrowIcon3': [26, 1, gold],
  }),
  [
    'guideRiderArrow',
    () => {
      // Dark, because names on the map would show between the characters.
      const strip = rect(6, 88, 228, 40, 20, `${ink}c0`)
      return picture(
        240,
        130,
        move(75, 0, arrow(90, 3, gold).body) + strip + lettering(120, 108, '向上滑动上马', 32, cream, ink),
      )
    },
  ],
  ...drawn(sign, {
    'iconNew/ui_addIcon': [36, 'M0-12V12M-12 0H12', gold],
    'iconNew/ui_equalsIcon': [36, 'M-12-6H12M-12 6H12', gold],
    'iconNew/ui_npcTaskIcon1': [54, 'M-7-9a7 7 0 1 1 9 7Q0 0 0 4m0 9v.5', '#c9c4ba', 6],
    'iconNew/ui_npcTaskIcon2': [54, 'M0-14V4m0 9v.5', '#ffd452'],
    'iconNew/ui_npcTaskIcon3': [54, 'M-7-9a7 7 0 1 1 9 7Q0 0 0 4m0 9v.5', '#ffd452', 6],
  }),
  ...drawn((size: number, draw: () => string) => round(size, move(0, 0, draw(), size / 72)), {
    'iconNew/ui_moneyIcon0': [36, purse.ingot],
    'iconNew/ui_moneyIcon1': [36, purse.boundIngot],
    'iconNew/ui_moneyIcon2': [36, purse.coin],
    'iconNew/ui_moneyIconSmall0': [26, purse.ingot],
    'iconNew/ui_xaiyi': [36, () => good(141201)],
    'iconNew/ui_icon_exp': [32, () => good(140100)],
  }),
  [
    'btnNew/ui_backBtn1',
    () => round(62, disc(62, around('#7a5042', '#4a2f28')) + brush('M13 0H-13M-3-11-14 0-3 11', goldLight, 6)),
  ],
  ['sceneIconNew/mainmenu_btnBg', () => round(72, disc(72, around('#fffaf0', '#f5e5c3', '#dfc28c')))],
  [
    'iconNew/ui_numTipIcon',
    () =>
      round(
        26,
        dot(0, 0, 12, '#fff3dc') + dot(0, 0, 10, down('#e8614b', vermilion)) + brush('M0-5V1M0 5v.3', cream, 3),
      ),
  ],
  ...drawn((base: string) => round(26, dot(0, 0, 11.5, ink) + dot(0, 0, 9, lit(base), rim('#fff6e0', 3.5))), {
    'iconNew/ui_playerGreen': [green],
    'iconNew/ui_playerRed': [vermilion],
  }),
  ...numbered(
    'iconNew/ui_startIcon#',
    ['', gold, '#4f8fd0', '#9a5cc4', '#f08a2c', '#e0483a', '#e86ac0'],
    (base) => star(38, base),
    0,
  ),
  ...numbered('iconNew/ui_starLevel#', ['', gold, '#e0483a'], (base) => star(26, base)),
  ...numbered(
    'iconNew/ui_copyStar#',
    [0, 1, 2, 3],
    (stars) => picture(96, 32, [0, 1, 2].map((i) => move(i * 32, 0, star(32, i < stars ? gold : '').body)).join('')),
    0,
  ),
  ['iconNew/ui_smallStar', () => star(19, gold)],
  // Places for the stars that a player wins. Each is higher and smaller than the last.
  [
    'jieSuan/blackstar',
    () =>
      picture(
        200,
        116,
        move(36, 45, star(68, '').body) + move(93, 23, star(58, '').body) + move(148, 9, star(48, '').body),
      ),
  ],
  ...numbered('iconNew/ui_chatVoiceIcon#', [1, 2, 3], (waves) =>
    picture(
      30,
      26,
      dot(6, 13, 3, wood) +
        brush(
          ['M11 7a8 8 0 0 1 0 12', 'M16 4a13 13 0 0 1 0 18', 'M21 1.5a17 17 0 0 1 0 23'].slice(0, waves).join(''),
          wood,
          3,
        ),
    ),
  ),
]
