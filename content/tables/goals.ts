import { ALL_STAR, ALL_STRENGTH, JOIN_CLUB } from '../../src/data/checks/TaskClientTester'
import type { TriggerInfo } from '../../src/data/triggers/TriggerInfo'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { TASKTYPE } from '../../src/data/types/TaskType'
import { type FindName, find } from './finds'
import { type MonsterName, monster } from './monsters'
import { enterCopy, openTab, walkToCollect, walkToMonster } from './triggers'

/**
 * The goal of a task. A target is a monster, a find, a dungeon or the category of worn equipment. With a third number,
 * the client counts by itself.
 */
export interface Goal {
  targets: number[][]
  /** Leads the player to the goal. */
  go?: TriggerInfo
  /** Happens once, before the rest. */
  opening?: TriggerInfo[]
  /** Leads to the person who ends the task. By default, the player walks there. */
  end?: TriggerInfo
  condition?: number
}
export const talk: Goal = { targets: [] }
export const slay = (name: MonsterName, count: number): Goal => ({
  targets: [[monster(name), count]],
  go: walkToMonster(monster(name)),
})
export const gather = (name: FindName, count: number): Goal => ({
  targets: [[find(name), count]],
  go: walkToCollect(find(name)),
})
export const wear = (category: number): Goal => ({ targets: [[category, 1]], go: openTab(PANELTABTYPE.bag) })
export const visit = (copy: number): Goal => ({ targets: [[copy, 1]], go: enterCopy(copy) })
const { CLIENT_CHECK } = TASKTYPE
const counted = (kind: number, count: number, tab: number): Goal => ({
  targets: [[0, count, kind]],
  go: openTab(tab),
  condition: CLIENT_CHECK,
})
export const joinGuild = counted(JOIN_CLUB, 1, PANELTABTYPE.clubListView)
export const strengthen = (levels: number) => counted(ALL_STRENGTH, levels, PANELTABTYPE.weaponStrength)
export const stars = (count: number) => counted(ALL_STAR, count, PANELTABTYPE.bag)
