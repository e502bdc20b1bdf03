import { creatures } from '../creatures/creatures'
import { color } from '../palette'
import { across, around, brush, dot, move, oval, type Picture, place, rect, rim, times, turned } from '../picture'
import type { Drawn } from './drawn'
import { drawnGoods } from './goods/drawnGoods'
import { picture, sceneFrame, shine, windowBoard } from './parts'
import { slab, view } from './stages'

const { lacquer, lacquerDeep, vermilion } = color

/** One of the four words that are collected, as it lies in the bag. */
const word = (i: number, size: number) => move(0, 0, drawnGoods[143401 + i]?.() ?? '', size)

/** The words over the hills; the rest is dark, for what the page says. */
function words(width: number, height: number): Picture {
  const tile = (i: number) => {
    const side = i % 2 ? 1 : -1
    return move(64 + i * 82, height / 2 + side * 8, turned(side * 4, word(i, 1.15)))
  }
  return picture(
    width,
    height,
    move(0, -90, view('collected words', 'dusk', width, height * 2.4, 184, 170, 84).body) +
      rect(300, 0, 70, height, 0, across('#1d141100', '#1d1411c0')) +
      rect(370, 0, width - 370, height, 0, '#1d1411c0') +
      times(4, tile) +
      sceneFrame(width, height),
  )
}

/** A beast that guards a word. */
function guard(width: number, height: number): Picture {
  const middle = width / 2
  const foot = height * 0.82
  const size = 2.3
  const wolf = creatures.wolf?.('front', 'stand', 0) ?? picture(0, 0, '')
  return picture(
    width,
    height,
    view('wolf hill', 'dawn', width, height, middle, height * 0.34, 104).body +
      move(middle, height * 0.34, shine(110) + word(1, 1.5)) +
      move(middle, foot, slab(210)) +
      move(middle - (wolf.width / 2) * size, foot - (wolf.height / 2) * size, wolf.body, size) +
      sceneFrame(width, height),
  )
}

const lantern = (x: number, length: number) =>
  brush(`M${x} 0V${length}`, lacquer, 2) +
  move(
    x,
    length + 22,
    dot(0, 0, 60, around('#ffd98a90', '#ffc06a30', '#ffc06a00')) +
      oval(0, 0, 20, 23, around('#fff0b8', '#f0803a', '#c63a2c'), rim(lacquerDeep, 1.6)) +
      brush('M0 25v18', vermilion, 3),
  )
/** The board of the lottery, with a stone under the great prize. */
function prize(width: number, height: number): Picture {
  const sceneWidth = 331
  const sceneHeight = 398
  const middle = sceneWidth / 2
  const scene = picture(
    sceneWidth,
    sceneHeight,
    view('great prize', 'night', sceneWidth, sceneHeight, middle, 176, 104).body +
      lantern(44, 52) +
      lantern(sceneWidth - 44, 52) +
      move(middle, 264, slab(168)) +
      move(middle, 190, shine(122)) +
      sceneFrame(sceneWidth, sceneHeight),
  )
  const { body } = windowBoard(width, height, 50, false)
  return picture(width, height, body + place(scene, 40, height - 40 - sceneHeight))
}

/** The word collection and the lottery of a new server, without ".png". */
export const lotteryPictures: Drawn[] = [
  ['openActivity/openCollectWordBg1', () => words(984, 124)],
  ['openActivity/openCollectWordBg2', () => guard(289, 404)],
  ['cloudBuy/cloudBuyPanelBg', () => prize(1012, 500)],
]
