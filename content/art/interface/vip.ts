import { lettering } from '../lettering'
import { color } from '../palette'
import { across, around, dot, down, each, move, oval, type Picture, place, rect, rim, soft, turned } from '../picture'
import { type Drawn, drawn } from './drawn'
import { good } from './goods/drawnGoods'
import { type Draw, sized } from './goods/kit'
import { board, picture, sceneFrame, shine } from './parts'
import type { Mood } from './scenery'
import { demon } from './signs/fighting'
import { cave, portal } from './signs/places'
import { guestJewel } from './signs/riches'
import { crown, furnace } from './signs/things'
import { view } from './stages'

const { gold, goldLight, lacquer, cream } = color
const ink = '#3a211a'

/** From the best down: words and colors. */
const cards: Record<'zz' | 'bj' | 'hj', [words: string, light: string, deep: string]> = {
  zz: ['至尊', '#b04a8c', '#5a2458'],
  bj: ['白金', '#c9d2d8', '#76848e'],
  hj: ['黄金', '#f2c45a', '#a86f24'],
}
const card = (words: string, light: string, deep: string) =>
  picture(
    104,
    70,
    rect(1.5, 1.5, 101, 67, 8, down(light, deep), rim(ink, 2.5)) +
      rect(5, 5, 94, 60, 5, 'none', rim('#ffffff', 1.2, 0.6)) +
      lettering(52, 35, words, 32, cream, ink),
  )

/** Dark glass, on which titles and numbers can be read. */
const band = (x: number, y: number, width: number, height: number) =>
  oval(x + width / 2, y + height / 2, width / 2, height / 2, around('#1d1411e0', '#1d1411b0', '#1d141100'))

/** The card before a wide land, and at its right room for the title. */
function banner(kind: keyof typeof cards, mood: Mood): Picture {
  const [width, height] = [690, 226]
  const { body } = card(...cards[kind])
  return picture(
    width,
    height,
    view(`vip ${kind}`, mood, width, height, 178, 104, 92).body +
      move(178, 112, shine(150) + turned(-7, move(-114.4, -77, body, 2.2))) +
      band(326, 48, 358, 130) +
      sceneFrame(width, height),
  )
}

/** A benefit of a VIP level, as a word and a picture. It has no plate, so that it does not look like a button. */
const gain = (words: string, sign: Draw) =>
  picture(
    271,
    88,
    move(50, 44, dot(0, 0, 43, around('#ffe08a', '#ffe9b0a0', '#ffe9b000')) + sized(sign, 72)) +
      lettering(166, 40, words, 30, '#64312c') +
      rect(102, 64, 150, 2, 0, across(gold, '#cfa25200')),
  )

/** An evening on which a crown shines, over the number of a level and its title. */
function throne(width: number, height: number): Picture {
  return picture(
    width,
    height,
    view('vip levels', 'night', width, height, width / 2, 112, 96).body +
      move(width / 2, 96, shine(130) + sized(crown, 122)) +
      // The number follows.
      lettering(136, 218, 'VIP', 46, down('#ffffff', '#ffd98a'), '#8a2a1c') +
      band(12, 254, width - 24, 116) +
      sceneFrame(width, height),
  )
}

const rights = [
  ['副本加次', cave],
  ['祈愿加次', () => good(143603)],
  ['首领之家', () => demon()],
] as const
/** The picture of the VIP trial, with room for a button at its foot. */
function trial(width: number, height: number): Picture {
  const right = ([words, sign]: (typeof rights)[number], i: number) =>
    move(
      width / 2 + 164 * (i - 1),
      222,
      dot(0, 0, 56, around('#fffaf0', '#f5e5c3', '#dfc28c'), rim(lacquer, 3)) +
        dot(0, 0, 52, 'none', rim(gold, 2)) +
        sized(sign, 78) +
        lettering(0, 80, words, 26, cream, ink),
    )
  return picture(
    width,
    height,
    view('vip trial', 'dusk', width, height, width / 2, 100, 120).body +
      move(width / 2, 48, sized(crown, 66)) +
      lettering(width / 2, 116, '贵宾特权', 58, down('#fffaf0', goldLight, '#eab866'), ink) +
      each(rights, right) +
      sceneFrame(width, height),
  )
}

/** A card to choose, with a shadow on the ground. */
const choice = (width: number, height: number) =>
  picture(
    width,
    height,
    oval(width / 2, height - 8, width / 2 - 8, 6, '#1d141148', soft(2)) + place(board(width, height - 10, 'row'), 0, 0),
  )

/** Pictures by file name, without ".png". */
export const vipPictures: Drawn[] = [
  ...Object.entries(cards).map(([kind, look]): Drawn => [`iconNew/ui_vipCard_${kind}`, () => card(...look)]),
  ['pay/ui_vip_banner_1', () => banner('zz', 'dusk')],
  ['pay/ui_vip_banner_2', () => banner('hj', 'dawn')],
  ['pay/ui_vip_banner_3', () => banner('bj', 'snow')],
  // Two for each card, from the best down. The levels of the cards bring these rights.
  ...drawn(gain, {
    'pay/ui_zhuanshubodong': ['贵宾宝石', guestJewel],
    'pay/ui_zhuanshuBoss': ['首领之家', () => demon()],
    'pay/ui_jiasushengji': ['副本加次', cave],
    'pay/ui_fanbeijiangli': ['祈愿加次', () => good(143603)],
    'pay/ui_mianfeichuansong': ['免费传送', portal],
    'pay/ui_jingyantisheng': ['熔炼加成', furnace],
  }),
  ['pay/ui_vip_btn', () => choice(260, 177)],
  ['pay/ui_vip_level_1', () => throne(324, 388)],
  ['pay/ui_vip_light', () => picture(412, 4, rect(0, 1, 412, 2, 0, across('#cfa25200', gold, '#cfa25200')))],
  ['pay/vipExperienceBg', () => trial(600, 420)],
]
