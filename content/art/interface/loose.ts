import { lettering } from '../lettering'
import { color, darker, lighter, mix } from '../palette'
import {
  across,
  around,
  brush,
  cos,
  dot,
  down,
  each,
  lit,
  move,
  oval,
  type Picture,
  place,
  rect,
  rim,
  rimmed,
  rod,
  shape,
  sin,
  times,
  turned,
  twice,
  wash,
} from '../picture'
import { type Drawn, numbered } from './drawn'
import { good } from './goods/drawnGoods'
import { crease, type Draw, gold as gilt, part, sized } from './goods/kit'
import { purse } from './goods/money'
import { careerHead, fullLength } from './heads'
import { board, button, digit, disc, frames, knob, label, picture, qualityGround, round, windowBoard } from './parts'
import { demon } from './signs/fighting'
import { packet, plainPacket } from './signs/packets'
import { openChest, pile, recharge, treasure } from './signs/riches'
import { nobody } from './signs/small'
import { hourglass } from './signs/things'

const { gold, goldDeep, goldLight, jade, vermilion, indigo, wood, bone, cream, lacquerDeep } = color

const glow = (size: number, base: string) =>
  round(size, dot(0, 0, size / 2, around(`${base}c0`, `${base}50`, `${base}00`)))
/** Rays that turn behind a prize. */
const rays = (size: number) =>
  round(
    size,
    dot(0, 0, size / 2, around('#fff3c0d0', '#ffd45240', '#ffd45200')) +
      times(12, (i) =>
        turned(i * 30, wash(`M0 0-${size * 0.05}-${size * 0.47}H${size * 0.05}z`, down('#ffe79a00', '#ffe79aa0'))),
      ),
  )
/** A window with what it offers on its paper. */
const offer = (treasure: Draw): Picture => {
  const sheet = windowBoard(520, 400, 46)
  const shine = dot(0, 0, 130, around('#fff3c0', '#ffe79a80', '#ffe79a00'))
  return { ...sheet, body: sheet.body + move(260, 170, shine) + move(260, 173, sized(treasure, 150)) }
}
const pedestal = (width: number, base: string) =>
  picture(
    width,
    Math.round(width * 0.42),
    move(
      width / 2,
      width * 0.16,
      wash(
        `M${-width * 0.47} 0V${width * 0.08}A${width * 0.47} ${width * 0.16} 0 0 0 ${width * 0.47} ${width * 0.08}V0z`,
        lit(darker(base, 0.3), 0, 0.3),
        rim(lacquerDeep, 2),
      ) +
        oval(0, 0, width * 0.47, width * 0.15, around(lighter(base, 0.5), base), rim(lacquerDeep, 2)) +
        oval(0, 0, width * 0.38, width * 0.11, 'none', rim(goldLight, 1.6)),
    ),
  )
/** Seen from above, thick enough to carry something. */
const coin = (base: string) =>
  picture(
    76,
    76,
    dot(38, 40, 34.5, lit(darker(base, 0.3), 0, 0.3), rim(lacquerDeep, 2)) +
      dot(38, 36, 34.5, around(lighter(base, 0.5), base), rim(lacquerDeep, 2)) +
      dot(38, 36, 29, 'none', rim(goldLight, 1.4)),
  )
/** The pedestal on the town's square. The statue of a king stands on it. */
const plinth = () => {
  const stone = '#dcd4c2'
  const drum = (y: number, height: number, radius: number) =>
    shape(
      `M${-radius} ${y}v${height}a${radius} ${radius * 0.3} 0 0 0 ${radius * 2} 0v${-height}z`,
      across(lighter(stone, 0.25), stone, darker(stone, 0.25)),
      stone,
    ) + oval(0, y, radius, radius * 0.3, around(lighter(stone, 0.5), stone), rimmed(stone))
  return picture(
    116,
    132,
    move(
      58,
      0,
      drum(92, 9, 47) +
        drum(30, 64, 39) +
        brush('M-30 54v34M30 54v34M-18 60v33M18 60v33', darker(stone, 0.3), 2, 0.6) +
        drum(16, 12, 45) +
        oval(0, 16, 35, 10, 'none', rim(gold, 2)),
    ),
  )
}
const hero = (career: number) => fullLength((['spear', 'cannon', 'bow'] as const)[career - 1] ?? 'spear', career === 3)
const bust = (career: number) =>
  picture(320, 300, `<svg width="320" height="300" viewBox="-12 -14 434 407">${hero(career).body}</svg>`)

/** Somebody stands at its bow, 150 pixels to the right of its middle. */
const ferry = () =>
  picture(
    400,
    240,
    oval(206, 164, 186, 24, '#1d4a5238') +
      shape('M12 92q96 34 188 34t188-38q-16 66-84 82H104Q34 160 12 92z', lit('#8b5f42', 0.2, 0.4)) +
      wash('M34 106q74 26 166 26t164-28q-50 42-164 42T34 106z', '#5a3d2c') +
      shape('M270 131q58-4 100-27-22 32-64 40-20 3-44 1z', '#c99a68') +
      brush('M296 129l-3 15M320 123l-4 17M344 115l-6 15', '#8b5a3c', 2) +
      rod('M48 116V22', '#8b5a3c', 4) +
      oval(48, 34, 10, 13, vermilion, rim(lacquerDeep, 2)) +
      shape('M98 130q0-94 88-98t88 98q-88 16-176 0z', across('#c9b07a', '#8f7748')) +
      brush('M138 134q-2-72 24-99M234 134q4-72-22-99M186 137V32', '#6b5638', 2.5) +
      brush('M4 160q40 18 110 16m130 4q80 0 148-28', '#ffffff', 3, 0.7),
  )

/** The colors of the ranks, from the first on. */
const ranks = ['#b5763f', '#9fb0ba', '#e0a52c', '#5f9b86', '#8a5ab0', vermilion]
/** A portrait with the ring and the word of a career level. */
const master = (level: number, career: number) => {
  const tone = ranks[level - 1] ?? gold
  return round(
    110,
    place(careerHead(career, undefined, 110), -55, -55) +
      dot(0, 0, 50.5, 'none', rim(tone, 5)) +
      dot(0, 41, 13, lit(tone, 0.1, 0.3), rim(lacquerDeep, 2)) +
      lettering(0, 41, '一二三四五六'[level - 1] ?? '', 19, cream),
  )
}

/** Ingots by rows, from the top. */
const heap =
  (...rows: number[]): Draw =>
  () => {
    const size = 68 / (46 * Math.max(...rows) + 22)
    return each(rows, (count, row) =>
      times(count, (i) =>
        move((i - (count - 1) / 2) * 46 * size, (row - (rows.length - 1) / 2) * 32 * size, purse.ingot(), size),
      ),
    )
  }
/** Pictures of recharge offers, from the smallest sum on. */
const hoards: Draw[] = [heap(1), heap(2), heap(1, 2), heap(2, 3), heap(1, 2, 3), treasure, openChest, pile]

/** Leaves of gold around what is won. */
const laurels = (reach: number) =>
  twice(
    each([16, 38, 60, 82, 104, 126, 148], (angle, i) => {
      const leaf = (turn: number) => turned(turn, part('M0 3Q-11-8 0-27Q11-8 0 3z', gilt) + crease('M0-2V-17', gilt))
      return move(
        reach * sin(angle),
        reach * cos(angle),
        leaf(90 - angle - 38) + leaf(90 - angle + 44),
        1.05 - i * 0.04,
      )
    }),
  )

/** Large pictures of single windows, without ".png". */
export const loose: Drawn[] = [
  ...numbered('rank_itemBg#', ['#f2c45a', '#c3ccd2', '#d39a6a'], (base) =>
    picture(
      819,
      70,
      frames(
        819,
        70,
        [1, 5, across(base, mix(base, '#f8ecd0', 0.7), '#f8ecd0'), rim(darker(base, 0.35), 1.5)],
        [3.5, 3, 'none', rim('#fff7e2', 1, 0.8)],
      ),
    ),
  ),
  [
    'bagSide',
    () =>
      picture(
        46,
        603,
        rect(8, 18, 30, 567, 6, across('#3b241c', '#8a5a40', '#3b241c'), rim(lacquerDeep, 2)) +
          [1, 578]
            .map((y) => rect(2, y, 42, 24, 6, across(goldDeep, goldLight, goldDeep), rim(lacquerDeep, 2)))
            .join(''),
      ),
  ],
  // A horn at the left end of a plate for one line. The rest is empty, so that it hides little of what is below.
  ['ui_hornBg', () => picture(674, 127, move(64, 35, board(530, 58, 'row').body) + move(99, 64, good(141100, 0.75)))],
  ['littleBoat', ferry],
  ['cityKing_bg', plinth],
  ['dianJinImgBg', () => offer(recharge)],
  ['dianJinImgBg2', () => offer(pile)],
  ...numbered('daily/rewardbg#', [wood, jade, indigo, gold], coin),
  ['hongbao', () => packet(72, 92)],
  ...numbered('hongbao#', ['帮派', '全服', '', '江湖'], (words) => packet(72, 92, words)),
  ['club/ui_hbBg', () => plainPacket(178, 216, 0.72)],
  ['club/ui_hbBigImg', () => plainPacket(420, 540, 0.66)],
  ['club/clubV6HbBg', () => plainPacket(420, 540, 0.66)],
  ['club/ui_hongbaoBg', () => plainPacket(440, 600, 0.51)],
  ['club/clubHongbaoImg1', () => knob(100)],
  ['club/clubHongbaoImg3', () => round(146, disc(146, around('#ffe9a8', '#f2c04c', '#b8741e')))],
  ['club/ui_brightImg', () => rays(240)],
  ...[vermilion, indigo, jade].flatMap((camp, i) =>
    numbered(`sand${i + 1}#`, [0, 1, 2, 3], (level) => round(64, sized(hourglass(camp, level), 60)), 0),
  ),
  ...numbered('CopyCountDown#', [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10], (left) => label(`${left}`, 130), 0),
  [
    'sceneRoleBg1',
    () => picture(260, 130, move(130, 65, dot(0, 0, 128, around('#ffe79a40', '#ffd4521c', '#ffd45200')), 1, 0.5)),
  ],
  ['ui_readingBar_lightPoint', () => glow(44, '#fff3c0')],
  ['guide/guideFigureBg', () => glow(420, goldLight)],
  ['guide/guideFunBg', () => rays(420)],
  ['loginView/ui_headSelectBg', () => glow(170, '#ffd452')],
  [
    'ui_readingBar',
    () =>
      picture(1003, 13, rect(0, 0, 1003, 13, 6.5, down('#ffe39a', '#e0932c')) + rect(6, 2, 991, 3, 1.5, '#ffffff70')),
  ],
  ['ui_readingBarBg', () => picture(1019, 25, rect(1, 1, 1017, 23, 11.5, '#1d1411c0', rim(gold, 1.5)))],
  [
    'ui_expBarCell',
    () =>
      picture(
        1200,
        8,
        times(9, (i) => rect(119 + i * 120, 0, 2, 8, 0, '#1d1411c0')),
      ),
  ],
  ['ui_transferStageLogo', () => label('转职', 80)],
  ['warClubLeagueMatchBack1', () => label('对决', 130)],
  ['warSportsCarrerImg0', () => round(170, disc(170, around('#fffaf0', '#dfc28c')) + sized(nobody, 110))],
  ...numbered('warSportsCarrerImg#', [1, 2, 3], (career) => careerHead(career, undefined, 170)),
  ['weaponXilian0', () => pedestal(170, bone)],
  ['weaponXilian1', () => pedestal(170, goldLight)],
  ['boss/bossAngerFigure', () => round(64, sized(demon, 60))],
  ...numbered('club/clubWinNum#', [...'0123456789'], (sign) => digit(sign, 20, '#fff6c8', '#eaa93c', '#6a3514'), 0),
  ['club/clubActivityImg1', () => label('帮派争霸赛', 36)],
  ...numbered('club/clubActivityImg#', ['', ''], () => button(156, 54, 'paper'), 2),
  ['club/clubActivityImg4', () => label('武林盟主', 44, true)],
  ['club/clubActivityImg6', () => label('连胜', 26)],
  [
    'copyLongWen/copyLongWenLine0',
    () => picture(600, 8, rect(0, 3, 600, 2, 0, across('#cfa25200', gold, '#cfa25200'))),
  ],
  ['daily/timebg', () => picture(116, 34, rect(0, 0, 116, 34, 6, '#dcbc7e58'))],
  ['juexue/ui_juexueLine', () => picture(420, 6, rect(0, 2, 420, 2, 0, across('#cfa25200', gold, '#cfa25200')))],
  ...numbered('manArena/manArena#', [...'初达高大宗'], (word, i) => {
    const base = ranks[i] ?? gold
    return round(
      190,
      disc(190, around(lighter(base, 0.6), base, darker(base, 0.25))) +
        laurels(68) +
        lettering(0, -2, word, 68, cream, lacquerDeep),
    )
  }),
  ...numbered('mianHeadView/halfCareer#', [1, 2, 3], bust),
  ...numbered('loginView/ui_createRoleFigure#', [1, 2, 3], hero),
  ['mianHeadView/halfCareer0', () => picture(260, 300, move(130, 142, nobody(), 4))],
  ['mianHeadView/headSquare00', () => round(88, disc(88, bone) + sized(nobody, 66))],
  ...[1, 2, 3, 4, 5, 6].flatMap((level) =>
    [1, 2, 3].map((career): Drawn => [`transferHead/transferHead${level}${career}`, () => master(level, career)]),
  ),
  ...numbered('pay/ui_payItemIcon#', [...hoards, () => good(300207)], (draw) => round(130, sized(draw, 118))),
  ...numbered('welfare/qualityBg#', [2, 3, 4, 5, 6, 7], (quality) => qualityGround(quality, 78), 2),
  ['effect/effect_10', () => rays(120)],
  [
    'iconNew/banIcon',
    () => round(24, dot(0, 0, 9.5, '#fff4e0c0', rim(vermilion, 3.5)) + brush('M-6-6 6 6', vermilion, 3.5)),
  ],
]
