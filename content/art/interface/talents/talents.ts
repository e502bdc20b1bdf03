import { color } from '../../palette'
import type { Drawn } from '../drawn'
import { core } from '../signs/things'
import { beastTalents } from './beasts'
import { lessonBooks } from './books'
import { artifactTalents, cloakTalents, sheathTalents, strokeTalents, sunTalents, weaponTalents } from './gear'
import { type Family, medal, type Talents } from './medal'
import { giantMoves, maidenMoves, sunMoves, templeMoves, turningMoves } from './moves'
import { banes, boons, lessons, petStates, veils } from './states'

const gold = '#e8bd5c'
const silver = '#d5e2ea'
const copper = '#d08a5a'
type Row = [sky: Family['sky'], ring: string, Talents]
export const sunFamily: Family = { sky: ['#fff3b0', '#f08a3a', '#8a1f18'], ring: gold }
const skills: Row[] = [
  [['#f6fbd0', '#9cc963', '#2f6238'], copper, beastTalents],
  [['#eaf6ff', '#6a96dc', '#1f2f78'], silver, weaponTalents],
  [['#f0fffa', '#6fc0b8', '#17525f'], silver, cloakTalents],
  [sunFamily.sky, sunFamily.ring, sunTalents],
  [['#f3e6ff', '#9a74cc', '#372260'], gold, sheathTalents],
  [['#f0f6dc', '#7fa08a', '#21423f'], gold, artifactTalents],
  [['#fbfaf4', '#b3b5aa', '#565a58'], copper, strokeTalents],
  [['#fff3cc', '#dca04a', '#6f3d18'], gold, templeMoves],
  [['#ffdcae', '#c0603f', '#4f1a1c'], gold, giantMoves],
  [['#fff2f7', '#de98ba', '#74345f'], silver, maidenMoves],
  [['#eef3f8', '#8296b4', '#2c3852'], silver, turningMoves],
  [['#ffe9a0', '#e8602c', '#6a1418'], copper, sunMoves],
]

const states: Row[] = [
  [['#fffbe0', '#f2c860', '#a8642a'], gold, boons],
  [['#f4ffe0', '#9ccf6a', '#3a7040'], gold, petStates],
  [['#e0f4ff', '#5f9fd8', '#1f3f7a'], gold, lessons],
  [['#c9a0d0', '#6a3a78', '#2a1236'], '#e8503c', banes],
  [['#b8c8e8', '#5a6a9a', '#1c2444'], silver, veils],
]

const inSheet = (sheet: string, size: number, rows: Row[]) =>
  rows.flatMap(([sky, ring, list]) =>
    Object.entries(list).map(([number, draw]): Drawn => [`${sheet}/${number}`, () => medal(size, { sky, ring }, draw)]),
  )
export const talents: Drawn[] = [
  ...inSheet('skillIcon', 78, skills),
  ...inSheet('buffIcon', 40, states),
  ...lessonBooks,
]
/** For numbers that have no drawing yet. */
export const nameless = (size: number) =>
  medal(size, { sky: ['#f2f4f2', '#9fb0b6', '#3f5560'], ring: silver }, core(color.indigo))
