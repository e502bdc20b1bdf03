import { lettering } from '../lettering'
import { color } from '../palette'
import { around, dot, down, each, move, oval, type Picture, rim, wash } from '../picture'
import type { Drawn } from './drawn'
import { sized } from './goods/kit'
import { frames, picture, sceneFrame, shine, windowBoard } from './parts'
import { openChest, pile } from './signs/riches'
import { slab, stand, view } from './stages'

const { gold, goldDeep, goldLight, lacquer, vermilion } = color

/** Ingots by the chest, under what they promise. */
function bargain(width: number, height: number): Picture {
  const left = 196
  return picture(
    width,
    height,
    view('bargain', 'dusk', width, height, 532, 220, 170).body +
      move(532, height - 172, slab(260)) +
      each(['百倍', '返利'], (words, i) => lettering(left, 130 + 100 * i, words, 96, goldLight, '#5a2418')) +
      move(
        left,
        400,
        oval(0, 74, 150, 20, '#1d141160') +
          shine(150) +
          move(0, -10, sized(openChest, 168)) +
          move(-112, 44, sized(pile, 84)) +
          move(112, 44, sized(pile, 84)),
      ) +
      sceneFrame(width, height),
  )
}

/** A ring of prizes lies on it. */
const fairground = (width: number, height: number) =>
  picture(
    width,
    height,
    view('fairground', 'night', width, height, width / 2, 210, 160).body + sceneFrame(width, height),
  )

/** A wheel for ten prizes, and room for what it promises. */
function wheel(width: number, height: number): Picture {
  const [x, y] = [290, height - 284]
  return picture(
    width,
    height,
    view('wheel', 'dusk', width, height, x, 200, 150).body +
      move(
        x,
        y,
        dot(0, 0, 256, lacquer, rim(gold, 3)) +
          dot(0, 0, 244, around('#fffaf0', '#f5e5c3', '#dfc28c'), rim(goldDeep, 2)) +
          dot(0, 0, 120, around('#fff3c0', '#f2bd3a', '#c98a2c'), rim(lacquer, 3)),
      ) +
      sceneFrame(width, height),
  )
}

/** It rotates around a point far below it, so that it moves along the edge of the hub. */
const pointer = () =>
  picture(
    60,
    189,
    wash(
      'M30 2 50 38Q30 28 10 38z',
      down('#f08a68', vermilion, '#8a2a1c'),
      `stroke-linejoin="round" ${rim(lacquer, 3)}`,
    ) + wash('M30 9 40 30Q30 25 30 25z', '#ffffff50'),
  )

/** A week's way over the hills. */
const way = (width: number, height: number) =>
  picture(width, height, view('week', 'dawn', width, height, width / 2, 150, 110).body + sceneFrame(width, height))

/** A place that shows a look, with a sheet for its price. */
function showroom(width: number, height: number): Picture {
  const sheet = 176
  return picture(
    width,
    height,
    stand('showroom', 'dusk', width, height - sheet + 50, width / 2, height - sheet - 26).body +
      move(
        0,
        height - sheet,
        frames(width, sheet, [1, 3, '#fdf6e6', rim(goldDeep, 1.6)], [4, 2, 'none', rim(gold, 1, 0.7)]),
      ) +
      sceneFrame(width, height),
  )
}

/** Scenes for temporary offers, without ".png". */
export const offerScenes: Drawn[] = [
  ['hundredTimesReturnBg', () => bargain(984, 560)],
  ['xydbBg', () => fairground(968, 560)],
  ['arrowsImg', pointer],
  ['happyGoldBg', () => wheel(984, 580)],
  ['actSevenInvestMentBg', () => way(984, 580)],
  ['xuanZhuangShopBg', () => windowBoard(960, 664, 46)],
  ['xuanZhuangShopItemBg', () => showroom(278, 524)],
]
