import { type Creature, person } from '../creatures/living'
import { mounts } from '../creatures/mounts'
import type { Look } from '../figures/figure'
import { roof } from '../lands/buildings'
import { written } from '../lettering'
import { color, mix } from '../palette'
import {
  around,
  brush,
  dot,
  down,
  move,
  type Picture,
  rect,
  rim,
  type Spot,
  shining,
  soft,
  times,
  torn,
  twice,
  wash,
} from '../picture'
import { bank, boat, bough, chain, clouds, crag, grove, type Mood, moods, pavilion, pine, stillWater } from './scenery'

const wanderer: Look = {
  robe: '#e9eef0',
  trim: '#4a6d92',
  sash: '#c63a2c',
  head: 'tail',
  cloak: '#c63a2c',
  back: '#5a3a30',
}
const stands = (look: Look, x: number, y: number, scale: number, mirrored: boolean, ...picture: Parameters<Creature>) =>
  move(x, y, move(-144, -192, person(look)(...picture).body), mirrored ? -scale : scale, scale)
const spots = (...list: [number, number][]) => list.map(([x, y]) => ({ x, y }))

/** Sky, sun or moon, and mountains in the mist down to `ground`. */
export function backdrop(
  seed: string,
  mood: Mood,
  width: number,
  height: number,
  ground: number,
  sun: Spot,
  size = 54,
): string {
  const { sky, sun: light, rock, mist } = moods[mood]
  const layer = (base: number, high: number, count: number, fade: number) =>
    chain(seed + fade, width, base, high, Math.max(2, Math.round((count * width) / 1280)), mix(rock, mist, fade), mist)
  const haze = (base: number, high: number) =>
    rect(0, base - 1, width, 2 * high, 0, mist) + clouds(seed + high, width, base - high * 0.5, high * 0.4, mist)
  return (
    rect(0, 0, width, height, 0, down(...sky)) +
    `<g ${shining}>${dot(sun.x, sun.y, Math.min(size * 5, 430), around(`${light}a8`, `${light}40`, `${light}00`))}</g>` +
    dot(sun.x, sun.y, size, around(light, light, mix(light, mist, 0.35))) +
    layer(ground - 20, ground * 0.62, 7, 0.66) +
    haze(ground - 20, ground * 0.62) +
    layer(ground, ground * 0.46, 6, 0.36) +
    haze(ground, ground * 0.46)
  )
}
const screen = (...layers: string[]): Picture => ({ width: 1280, height: 720, body: layers.join('') })

/** The tall picture behind the login window: the client pans from its sky down to the river. */
export const loginScene = (): Picture => ({
  ...screen(
    rect(0, 0, 1280, 740, 0, down('#4f7389', '#7f9fae')),
    move(0, 720, backdrop('login', 'dawn', 1280, 720, 502, { x: 640, y: 185 }, 118)),
    wash('M968 150a46 46 0 1 0 34 76a52 52 0 0 1-34-76z', '#fdf3d8c0'),
    bank('upper', 1280, 570, 170, '#fbe9cc', '#c3cbc2') +
      bank('lower', 1280, 690, 130, '#fdeed2', '#dccfb4') +
      clouds('high', 1280, 660, 160, '#f8e6c8'),
    stillWater(1220, 1280, 230, 'dawn', 640) +
      clouds('low', 1280, 1200, 30, moods.dawn.mist) +
      move(900, 1246, boat('#6b4f3c', false), 0.42),
    move(330, 950, mounts.crane('front', 0.2), 0.42) +
      move(420, 916, mounts.crane('front', 0.9), 0.34) +
      move(260, 904, mounts.crane('front', 0.5), 0.28),
    move(302, 1190, pine('#4f7260'), 0.76) +
      crag('left', spots([-90, 1134], [60, 1126], [170, 1136], [256, 1146], [300, 1172]), 1, 1450, '#4d6463'),
    move(142, 1144, pavilion('#5f7880', '#a4543f'), 1.15),
    crag('right', spots([1010, 1262], [1060, 1236], [1150, 1222], [1240, 1214], [1380, 1196]), -1, 1450, '#43595b'),
    stands(wanderer, 1112, 1230, 1.5, true, 'back', 'stand', 1) + move(1300, 752, bough('plum'), 1.15),
  ),
  height: 1440,
})

const verse = (x: number, y: number, words: string, paint: string) => wash(written(x, y, words, 38, true), paint)
/** Tips and a bar cover the ground in front. The second has room for the logo on the left, the third on the right. */
const loading = [
  () =>
    backdrop('wood', 'day', 1280, 720, 560, { x: 700, y: 190 }, 60) +
    grove('far', 1280, 560, 26, 0.15) +
    rect(0, 380, 1280, 200, 0, down('#eaeeda00', '#eaeedad0')) +
    grove('mid', 1280, 600, 16, 0.5) +
    wash('M-20 504q320-40 660-14t660 4v246H-20z', down('#a9b97c', '#6c8a5a')) +
    wash('M632 486Q640 540 560 590T420 740h480Q860 600 770 560T676 486z', '#e2cfa2') +
    stands(wanderer, 660, 536, 1.3, false, 'back', 'walk', 1) +
    move(-30, 0, grove('near', 330, 720, 5, 1)) +
    move(1000, 0, grove('near2', 310, 720, 5, 1)) +
    verse(930, 190, '竹杖芒鞋', '#2f4a3c') +
    verse(880, 226, '轻胜马', '#2f4a3c'),
  () =>
    backdrop('river', 'night', 1280, 720, 470, { x: 860, y: 150 }, 70) +
    stillWater(468, 1280, 260, 'night', 860) +
    clouds('low', 1280, 440, 40, moods.night.mist) +
    move(560, 540, boat('#3c2f2b', true)) +
    move(250, 500, boat('#33302f', true), 0.5) +
    move(1020, 540, pine('#2f5049'), 0.6) +
    crag('bank', spots([980, 560], [1030, 520], [1120, 500], [1230, 492], [1390, 486]), -1, 730, '#24383f') +
    move(1150, 500, pavilion('#3e5566', '#8a4436'), 1.2) +
    dot(1150, 440, 190, around('#ffcf8060', '#ffcf8020', '#ffcf8000')) +
    verse(420, 250, '月涌大江流', '#e9efe2'),
  () =>
    backdrop('pass', 'snow', 1280, 720, 520, { x: 380, y: 170 }, 56) +
    move(130, 570, pine('#5f7f80', true), 0.95) +
    move(1160, 560, pine('#6a898b', true), 0.7) +
    wash('M-20 504q260-60 540-12t480 8 300-36v276H-20z', down('#ffffff', '#c5d3dc')) +
    brush('M40 590q260-50 580 0m80-20q260-30 540 20', '#a9bccb', 3, 0.6) +
    stands({ ...wanderer, head: 'hat', mount: mounts.horse }, 560, 538, 1.5, false, 'front', 'rideWalk', 1) +
    verse(860, 240, '风雪夜归人', '#3d5260') +
    times(150, (i) => dot((i * 397) % 1280, (i * 211 + i * i) % 720, 1.2 + (i % 5) * 0.7, '#ffffffd0')),
]
export const loadingScene = (index: number) =>
  screen(loading[index]?.() ?? '', rect(0, 560, 1280, 160, 0, down('#1d141100', '#1d1411b0')))

/** A ridge with curled ends, to stand on. */
export const standing = (tiles: string) => move(640, 806, roof(0, 520, 62, tiles), 3.1)
export const roleScene = (create: boolean) =>
  create
    ? screen(
        backdrop('roof', 'night', 1280, 720, 600, { x: 640, y: 270 }, 190),
        bank('sea', 1280, 660, 120, '#86a3ab', '#4a6d7c'),
        standing('#44606d'),
        move(1300, 40, bough('roof', '#e9d3da', '#c4788c')),
      )
    : screen(
        backdrop('terrace', 'dusk', 1280, 720, 560, { x: 640, y: 250 }, 110),
        bank('sea', 1280, 660, 150, '#f6cfa4', '#c99a92'),
        move(640, 735, twice(move(-570, 0, pine('#5d5a63'), 1.35))),
        standing('#8a5a52'),
      )

export function logo(): Picture {
  const name = written(-78, -8, '江', 232) + written(86, 14, '湖', 212)
  const stamp = rect(-17, -36, 34, 72, 5, color.vermilion) + wash(written(0, 0, '快意', 30, true), '#fff4e0')
  const light = wash(name, '#fff6de', `${rim('#fff6de', 26)} stroke-linejoin="round" ${soft(9)}`)
  return {
    width: 520,
    height: 260,
    body: move(260, 130, `${light}<g ${torn(5)}>${wash(name, '#2b1d1a')}</g>${move(214, 52, stamp)}`),
  }
}
