import { color } from '../../palette'
import { brush, dot, move, turned, wash } from '../../picture'
import { type Drawn, drawn, numbered } from '../drawn'
import { drawnGoods } from '../goods/drawnGoods'
import { tongue } from '../goods/emblems'
import {
  bronze,
  crease,
  cutGem,
  type Draw,
  gleam,
  gold,
  iron,
  part,
  type Stuff,
  shaded,
  silk,
  silver,
  spark,
  wood,
} from '../goods/kit'
import { round } from '../parts'
import { banner, demon, sword } from './fighting'
import { fellow } from './living'
import { letter, openLetter } from './papers'
import { portal } from './places'
import { chest, honour } from './riches'
import { crown, star } from './things'

const { vermilion, indigo, plum } = color
const green = '#5fa348'
const gray = '#a39b90'

/** A thing without a ground. */
const bare = (size: number, draw: Draw) => round(size, move(0, 0, draw(), size / 74))
const good = (number: number): Draw => drawnGoods[number] ?? (() => '')

const padlock = (of: Stuff, isOpen = false) => {
  const shackle = isOpen ? 'M-13-2V-16Q-13-29 0-29T13-19' : 'M-13 2V-12Q-13-26 0-26T13-12V2'
  return (
    brush(shackle, '#2b3338', 12) +
    brush(shackle, '#cfd8da', 6.4) +
    part('M-26-3H26V25Q26 31 20 31H-20Q-26 31-26 25z', of, 3) +
    shaded('M25-2V25Q25 30 20 30H-19Q16 24 16-2z', of, 0.28) +
    dot(0, 10, 5.4, '#4a2a1c') +
    brush('M0 11V20', '#4a2a1c', 5) +
    gleam('M-19 4V16', 3.4)
  )
}
const closed = () => padlock(gold)

/** The tent of an army. */
const tent = (paint: string) => () =>
  brush('M0-24V-34', '#4a2a1c', 4) +
  part('M0-35L15-30L0-25z', silk(paint), 1.9) +
  part('M0-25Q12-5 33 24L27 30H-27L-33 24Q-12-5 0-25z', silk(paint)) +
  shaded('M1-22Q12-4 31 24L27 29H12Q10 0 1-22z', silk(paint), 0.28) +
  part('M0-4L13 30H-13z', { base: '#4a2a1c', fill: '#5a342a' }) +
  crease('M0-24V-5M-8-9L-22 29M8-9L22 29', silk(paint), 1.8) +
  gleam('M-9-5L-20 13', 2.4, 0.7)

/** A person who is unknown or absent. */
export const nobody = () =>
  wash(
    'M-21 36Q-21 12 0 12T21 36zM-15-2a15 15 0 1 1 30 0a15 15 0 1 1-30 0zM-6-22a6 6 0 1 1 12 0a6 6 0 1 1-12 0z',
    `${gray}90`,
  )

/** Signs beside numbers and names, in lists and on maps; without ".png". */
export const smallSigns: Drawn[] = [
  ...drawn(bare, {
    'iconNew/mailIcon_1': [44, letter],
    'iconNew/mailIcon_2': [44, openLetter],
    'iconNew/roleIcon0': [34, nobody],
    'iconNew/roleIcon1': [34, () => move(0, 4, fellow(0, 0, vermilion), 1.4)],
    'iconNew/stoneType_1': [40, () => cutGem('#d9483b', 8, 29)],
    'iconNew/stoneType_2': [40, () => cutGem('#4f9f6a', 8, 29)],
    'iconNew/ui_club_cang': [30, () => chest(wood, iron)],
    'iconNew/ui_icon_sweep': [32, good(142312)],
    'iconNew/ui_flagIcon1': [44, () => banner(indigo)],
    'iconNew/ui_flagIcon2': [44, () => banner(vermilion)],
    'iconNew/ui_flagIcon3': [44, () => banner(gray)],
    ui_ourCampIcon: [56, tent(green)],
    ui_enemyCampIcon: [56, tent(vermilion)],
    'iconNew/ui_jinghua': [32, good(120005)],
    'iconNew/yi_mojing': [32, good(120006)],
    'iconNew/ui_xunBaoLing': [32, good(142304)],
    'iconNew/ui_xunBaoJiFen': [32, star],
    'iconNew/ui_longWenShi': [32, good(120105)],
    'iconNew/ui_longWenXunBaoLing': [32, good(142300)],
    'iconNew/ui_longWenSuiPian': [32, good(120006)],
    'iconNew/ui_lockBigIcon': [56, closed],
    'iconNew/ui_lockIcon': [32, closed],
    'iconNew/ui_lockIcon1': [44, closed],
    'iconNew/ui_smallLockIcon': [22, closed],
    'iconNew/ui_smallUnLockIcon': [22, () => padlock(silk(gray), true)],
    'daily/lock': [56, closed],
    'iconNew/ui_mapBossIcon': [40, () => demon()],
    'iconNew/ui_smallMonsterIcon': [28, () => demon(bronze)],
    'iconNew/ui_moneyIcon3': [34, honour],
    'iconNew/ui_clubMerit': [34, good(141200)],
    'iconNew/ui_swordIcon3': [32, () => turned(45, move(0, 4, sword()))],
    'iconNew/ui_transferDoor': [34, portal],
    'sceneIconNew/ui_monsterFire': [26, () => tongue(0, 9, 2.2)],
    'boss/headOwner': [40, crown],
    diamondImg: [150, () => cutGem('#3f86d5', 12, 31) + spark(-10, -12, 9)],
  }),
  ...numbered(
    'iconNew/ui_boxIcon#',
    [
      [wood, iron],
      [silk(green), bronze],
      [silk(indigo), silver],
      [silk(plum), gold],
      [silk(vermilion), gold],
    ] as const,
    ([of, metal]) => bare(72, () => chest(of, metal)),
  ),
]
