import { SECONDS } from '../../src/core/utils/times'
import { FOUNDING_COST, NOTICE_COST } from '../../src/data/club/clubCosts'
import { LEVEL_LIMIT } from '../../src/data/friend/friendRules'
import { CostTemplateInfo } from '../../src/data/tables/CostTemplateInfo'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { MISSED_DAY } from '../../src/data/welfare/signRules'
import { levelGifts } from './drops'
import { item } from './goods'
import { opensAt } from './levels'
import { beauties } from './people'
import { rows, upTo } from './rows'
import { lastCareerTasks } from './tasks'

/** The last number is the second one in a text of numbers, of which the client reads nothing else. */
type Cost = [id: number, value: number, value2?: number, last?: number]
/** Rows with consecutive ids. */
const run = (first: number, values: readonly (readonly [value: number, value2?: number, last?: number])[]) =>
  values.map(([value, ...more], i): Cost => [first + i, value, ...more])
const tabs = PANELTABTYPE
const alone = (values: readonly number[]) => values.map((value) => [value] as const)

/** Prices, limits and levels for the windows, which know them by these ids. */
const costs: Cost[] = [
  // Stages of the dragon-pattern dungeon that unlock pattern holes
  ...run(1, alone([1, 2, 4, 8, 12, 16, 20, 26, 32])),
  // The value of a guild's red packets. Packets that players pay for (18) have their own
  ...run(
    10,
    upTo(8).map((kind) => [0, kind * 88]),
  ),
  [19, 0, 880],
  [20, 0, 968],
  ...run(
    138,
    upTo(10).map((kind) => [0, kind * 100]),
  ),
  [181, 0, 1888],
  // Guild levels that unlock guild skills
  ...run(21, alone([10, 10, 15, 15, 20, 25, 30])),
  [214, 35],

  // Levels that unlock weapon, partner, mount, cloak and sheath, and the founding of a guild
  [28, opensAt(tabs.shenBingCuiLian)],
  [29, opensAt(tabs.partner_develop)],
  [32, opensAt(tabs.horse_advanced)],
  [37, opensAt(tabs.cloak_develop)],
  [57, opensAt(tabs.swordScabbard_devolop)],
  [159, opensAt(tabs.clubInfo)],
  // Price of an inspiration, in copper and in ingots
  ...run(30, alone([10_000, 10])),

  // The arena: promotion and challenges
  ...run(44, [
    [10, 20],
    [8, 16],
    [6, 12],
    [4, 8],
  ]),
  [347, 2, 6],
  ...run(48, alone([10, 20, 2])),

  // Career level that unlocks re-rolls
  [55, 0],
  // Tickets for the bosses of the void realm
  ...run(
    58,
    upTo(5).map((challenge) => [challenge, item('首领门票')]),
  ),
  // The item that protects a partner's skill while it learns another one, and how many a skill of level 1, 2 … needs
  ...run(77, alone([item('锁灵石'), 1, 2, 3, 4, 5])),
  ...run(
    134,
    lastCareerTasks.map((task, i) => [i + 1, 0, task]),
  ),
  [LEVEL_LIMIT, opensAt(tabs.friend)],
  [NOTICE_COST, 3, 10],
  // Level that unlocks pets
  [163, 12],
  // Cards: days, item and kind
  ...run(166, [
    [90, item('至尊贵宾卡'), 3],
    [30, item('白金贵宾卡'), 2],
    [7, item('黄金贵宾卡'), 1],
  ]),
  [FOUNDING_COST, 100, 100_000],
  // Gifts for reaching a level: drop bag, number of gifts, and level
  ...run(
    182,
    levelGifts.map((gift, i) => [gift, i < 9 ? -1 : 100, (i + 1) * 10]),
  ),
  [MISSED_DAY, 20],

  // Treasure hunts for equipment and dragon patterns: price in tokens, price before the discount, and seconds between
  // free hunts
  ...run(219, [[1, 1], [10, 10], [45, 50], [1, 1], [8, 10], [SECONDS.day]]),
  // Escorts: figure and tokens, then copper and the rate of experience
  ...run(
    337,
    beauties.map(({ windowFigureId }, i) => [windowFigureId, i]),
  ),
  ...run(
    341,
    upTo(4).map((grade) => [grade * 20_000, grade * 10_000]),
  ),
  // Chat: levels needed to speak and to reach everybody, and the seconds between two messages
  ...run(350, [[5], [5, 5], [5], [5, 5], [10], [10, 10], [1], [1, 2], [1], [1, 2]]),
]

export const costRows = rows(
  CostTemplateInfo,
  costs.map(([id, value, value2 = 0, last = 0]) => ({ id, costValues: [0, last], value, value2 })),
)
