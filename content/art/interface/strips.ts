import { CAREERSEXTYPE } from '../../../src/data/types/CareerSexType'
import { lettering } from '../lettering'
import { color, darker, lighter } from '../palette'
import { across, around, brush, down, each, lit, move, place, rect, rim, torn, wash } from '../picture'
import { type Drawn, drawn, numbered } from './drawn'
import { bronze, sized } from './goods/kit'
import { careerHead } from './heads'
import { digit, disc, frames, picture } from './parts'
import { demon } from './signs/fighting'
import { guestJewel } from './signs/riches'

const { gold, goldDeep, goldLight, vermilion, lacquerLight, lacquerDeep, cream } = color
const night = '#1d1411'

/** Dark enough for small words on the brightest pavement. */
const veil = (width: number, height: number, strength: string, x = width >> 1, y = height >> 1) =>
  picture(
    width,
    height,
    rect(0, 0, width, height, 7, `${night}${strength}`) +
      rect(0.75, 0.75, width - 1.5, height - 1.5, 6.5, 'none', rim(goldLight, 1, 0.28)),
    x,
    y,
  )

/** A lacquered plank behind a head, between two golden lines; its right end is cut like a tile. */
const plank = (left: number, top: number, right: number, bottom: number, base: string) => {
  const end = `L${right} ${top + 12}V${bottom - 12}L${right - 12} ${bottom}`
  return (
    wash(`M${left} ${top}H${right - 12}${end}H${left}z`, across(`${base}f0`, `${night}e0`, `${night}c8`)) +
    brush(`M${left} ${top}H${right - 12}${end}H${left}`, gold, 1.6)
  )
}
const trough = (x: number, y: number, width: number, height: number) =>
  rect(x, y, width, height, 5, '#0d0807d0', rim(goldDeep, 1.2))

/** Straight ends, so that it may be stretched. */
const filling = (width: number, height: number, base: string) =>
  picture(
    width,
    height,
    rect(0, 0, width, height, 3, down(lighter(base, 0.35), base, darker(base, 0.35))) +
      rect(1, height * 0.14, width - 2, height * 0.22, 1.5, '#ffffff58'),
    15,
    height >> 1,
  )
const layers = ['#d0402f', '#e0862c', '#6fa83f', '#3f8fb8', '#9a5fb4']

/** A level beside a head; its number stands 4 off the middle, away from the head. */
const level = (base: string, side: number) =>
  picture(
    56,
    26,
    move(
      28,
      13,
      wash(
        'M-27 0-17-11.5H19Q26-11.5 26-4V4Q26 11.5 19 11.5H-17z',
        lit(base, 0.12, 0.35),
        `stroke-linejoin="round" ${rim(lacquerDeep, 2)}`,
      ) + brush('M-23 0-15.5-8.8H18.5Q23.3-8.8 23.3-4V4Q23.3 8.8 18.5 8.8H-15.5z', gold, 1.2),
      side,
      1,
    ),
  )

/** Hangs down at the left side of the own head. */
const pennant = (words: string) => {
  const height = words.length * 19 + 16
  return picture(
    26,
    height,
    wash(
      `M2 1.5H24V${height - 2}L13 ${height - 9} 2 ${height - 2}z`,
      down('#c8503f', '#8f2a20'),
      `stroke-linejoin="round" ${rim(lacquerDeep, 2)}`,
    ) +
      rect(4.5, 4, 17, 1.4, 0, goldLight) +
      lettering(13, height / 2 - 1, words, 18.5, cream, '#571410', true),
  )
}

/** Hills over a river, seen through smoked glass. */
const smallMap = () => {
  const hills =
    wash('M4 66 24 40 36 54 56 30 78 58 96 44 118 62 142 48V84H4z', '#5f9b8638') +
    wash('M4 74 30 58 52 72 84 60 108 74 142 62V84H4z', '#5f9b8650') +
    brush('M4 80Q40 70 70 79T142 76', '#9fc8d870', 2)
  return picture(
    146,
    87,
    frames(146, 87, [1, 8, down('#2c1b18f0', '#22302cf0'), rim(lacquerDeep, 2)]) +
      hills +
      frames(146, 87, [3, 6, 'none', rim(gold, 1.6)]) +
      rect(4, 4, 138, 23, 4, '#0d0807a0') +
      rect(12, 27, 122, 1, 0, across('#cfa25200', gold, '#cfa25200')),
  )
}

const vip = () =>
  picture(
    72,
    76,
    move(36, 33, disc(64, around('#ffe9b0', '#e2a63a', '#9c5a22'))) +
      move(36, 13, guestJewel(), 0.56) +
      rect(15, 25, 42, 25, 12, `${night}b8`, rim(goldLight, 1.2)) +
      lettering(36, 65, 'VIP', 21, '#fff6e0', '#3a211a'),
  )
/** A brush stroke; the count stands on its left half. */
const streak = () =>
  picture(
    186,
    108,
    `<g ${torn(9)}>${wash('M6 62Q30 26 90 30 150 26 168 40 160 74 110 80 50 86 6 62z', across('#8f2a2000', '#a5342a', '#7a1f18'))}</g>` +
      lettering(118, 54, '连斩', 44, down('#fffaf0', goldLight, '#eab866'), '#3a1210'),
  )
const skull = () =>
  picture(
    88,
    88,
    move(44, 44, disc(88, around('#d98a6a', '#8f2f24', '#3a120e'))) +
      move(
        44,
        45,
        sized(() => demon(bronze), 58),
      ),
  )
const arcs = [4, 8, 12]
  .map((reach) => `M${9 - reach * 0.75} ${13 - reach}Q9 ${11.5 - reach * 1.3} ${9 + reach * 0.75} ${13 - reach}`)
  .join('')
const states = () =>
  picture(
    84,
    28,
    rect(1, 1, 82, 26, 6, lit(lacquerLight, 0.15, 0.25), rim(lacquerDeep, 1.6)) +
      rect(52, 4, 28, 20, 4, '#0d0807a0') +
      lettering(27, 14, '状态', 20, cream, darker(lacquerLight, 0.7)),
  )

const colon = digit(':', 26, '#ffffff', '#f1dcb4', '#46291f')

/** Plates and bars over the map, without ".png". */
export const strips: Drawn[] = [
  ['sceneIconNew/ui_selfHeadBg', () => picture(304, 100, plank(43, 5, 302, 83, '#5a2a20') + trough(87, 57, 212, 18))],
  ['sceneIconNew/ui_playerHeadBg', () => picture(316, 92, plank(46, 12, 314, 72, '#2f4a5a') + trough(88, 46, 215, 20))],
  [
    'sceneIconNew/ui_hpBar',
    () =>
      picture(
        438,
        96,
        wash('M60 66H330L316 95H60z', across(`${night}d0`, `${night}b0`, `${night}60`)) +
          plank(53, 12, 437, 70, '#7a1f18') +
          trough(101, 43, 330, 22),
      ),
  ],
  ...drawn(filling, {
    'barNew/ui_playerHeadHp': [206, 14, '#d0402f'],
    'barNew/ui_playerHeadHp1': [206, 14, '#d0402f'],
  }),
  ...numbered('barNew/ui_sceneMonsterHpBar#', layers, (base) => filling(326, 18, base), 0),
  ...numbered('barNew/ui_sceneMonsterHpBar#_1', layers, (base) => filling(326, 18, lighter(base, 0.6)), 0),
  ...drawn(level, {
    'sceneIconNew/ui_selfLevelBg': [vermilion, 1],
    'sceneIconNew/ui_selfLevelBg2': [lacquerLight, 1],
    'sceneIconNew/ui_monsterLevelBg': ['#2c3a44', -1],
  }),
  ...[1, 2, 3].flatMap((career) =>
    [0, 1, 2, 3, 4, 5, 6].flatMap((stage): Drawn[] => [
      [
        `mianHeadView/headName${stage}${career}`,
        () => pennant(CAREERSEXTYPE.getCareerName(career, Math.min(5, stage))),
      ],
      [
        `mianHeadView/headViewImg${stage}${career}`,
        () => picture(96, 96, place(careerHead(career, undefined, 84), 12, 6)),
      ],
    ]),
  ),
  ['sceneIconNew/ui_chargeIcon', vip],
  ['sceneIconNew/ui_buffBtn', states],
  ['sceneIconNew/ui_smallMapIcon', smallMap],
  ['sceneIconNew/wifiIcon', () => picture(18, 14, brush(arcs, goldLight, 2) + rect(7.5, 11, 3, 3, 1.5, goldLight))],
  [
    'sceneIconNew/dataIcon',
    () =>
      picture(
        18,
        14,
        each([4, 7, 10, 13], (high, i) => rect(i * 4.5 + 0.5, 14 - high, 3, high, 1, goldLight)),
      ),
  ],
  ['flagNew/ui_zhanFlag', streak],
  ['monsterHeadView/BossHeadIcon', skull],
  ['sceneIconNew/batteryChargeIcon', () => picture(9, 15, wash('M6 0L0 8.5H4L2.5 15L9 6H5z', '#ffd452'))],
  ['number/iconTip_time', () => ({ ...colon, width: 10, body: move(-4.5, 0, colon.body) })],
  ['boardNew/ui_board203', () => veil(241, 41, 'c4', 120, 20)],
  ['boardNew/ui_board212', () => veil(41, 41, 'c4')],
  ['plate/float', () => veil(61, 101, 'cc', 30, 60)],
  ['boardNew/ui_alphaBoard1', () => picture(4, 10, rect(0, 0, 4, 10, 0, '#0d0807b0'))],
]
