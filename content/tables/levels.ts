import { HungupTemplateInfo } from '../../src/data/tables/HungupTemplateInfo'
import { LevelItemsTemplateInfo } from '../../src/data/tables/LevelItemsTemplateInfo'
import { LevelPropertyTemplateInfo } from '../../src/data/tables/LevelPropertyTemplateInfo'
import { OpenLevelTemplateList } from '../../src/data/tables/OpenLevelTemplateList'
import { OpenLvTemplateInfo } from '../../src/data/tables/OpenLvTemplateInfo'
import { PlayerLevelTemplateInfo } from '../../src/data/tables/PlayerLevelTemplateInfo'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { TASKTYPE } from '../../src/data/types/TaskType'
import { copper } from './currencies'
import { attack, life } from './properties'
import { grown, rows, upTo } from './rows'

export const topLevel = 500
const experienceOf = (level: number) => Math.round(100 * level ** 1.7)
const totals = [0, 0]
for (const level of upTo(topLevel - 1)) totals.push((totals[level] ?? 0) + experienceOf(level))
/** Returns the total experience at which a level begins. */
export const totalExperience = (level: number) => totals[level] ?? 0

export const playerLevels = rows(
  PlayerLevelTemplateInfo,
  upTo(topLevel).map((level) => {
    const exp = experienceOf(level)
    return {
      level,
      exp,
      totalExp: totalExperience(level),
      prayExp: exp,
      prayCoin: 1000 + level * 200,
      juebanProp1: [0, level * 10],
      juebanProp2: [0, level * 5],
      clubAnswerAward: [Math.round(exp / 10), 20],
      taskExps: [TASKTYPE.DAILYTASK, TASKTYPE.CLUBTASK, TASKTYPE.XUANSHANGTASK, TASKTYPE.HUSONGTASK].map((type) => [
        type,
        Math.round(exp / 4),
      ]),
      expRate: exp,
    }
  }),
)

/**
 * The client's own levels are made for weeks of play. The practice world divides them, so that everything opens on the
 * first evening.
 */
const LEVEL_DIVISOR = 5
const NEVER = 999
const { partner_skill, friend, horseModule, horse_advanced, horse_huaxing } = PANELTABTYPE
/** The level at which the player first rides in the story. */
const FIRST_RIDE = 7
/**
 * Tabs with a level of their own. Friends are open from the start, because others may send a friend request at any
 * time.
 */
const opened: Record<number, number> = {
  [partner_skill]: 75,
  [friend]: 1,
  [horseModule]: FIRST_RIDE,
  [horse_advanced]: FIRST_RIDE,
  [horse_huaxing]: FIRST_RIDE,
}
/** Tabs that their windows hide below the client's own levels. */
const { composeSuit, composeEquipGroup, composeChangQiang, composeGongShou, composeZhongPao, composeShiPin } =
  PANELTABTYPE
const { openLeiChong, openYBInvest, openMonthInvest, lwxbPanelTab, jpxbPanelTab, socrePanelTab } = PANELTABTYPE
const late: readonly number[] = [
  composeSuit,
  composeEquipGroup,
  composeChangQiang,
  composeGongShou,
  composeZhongPao,
  composeShiPin,
  openLeiChong,
  openYBInvest,
  openMonthInvest,
  lwxbPanelTab,
  jpxbPanelTab,
  socrePanelTab,
]
export const openLevels = rows(
  OpenLvTemplateInfo,
  [...new OpenLevelTemplateList().records.values()].map(({ id, openLv, other }) => ({
    id,
    openLv: opened[id] ?? (openLv === NEVER || late.includes(id) ? openLv : Math.ceil(openLv / LEVEL_DIVISOR)),
    other,
  })),
)
/** Returns the level that opens a window or one of its tabs. */
export const opensAt = (tab: number) => openLevels.find(({ id }) => id === tab)?.openLv ?? 1

// Tables that the client loads but does not use

export const hangUps = rows(
  HungupTemplateInfo,
  upTo(10).map((step) => ({ level: step * 50, value: experienceOf(step * 50) })),
)
export const levelGoods = rows(
  LevelItemsTemplateInfo,
  upTo(5).map((step) => ({ level: step * 10, awards: [[copper, step * 10_000]] })),
)
export const levelProperties = rows(
  LevelPropertyTemplateInfo,
  upTo(5).map((step) => ({ level: step * 10, value: step, properties: grown({ [life]: 100, [attack]: 10 }, step) })),
)
