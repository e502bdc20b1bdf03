import { FunPreOpenTemplateInfo } from '../../src/data/tables/FunPreOpenTemplateInfo'
import { HungupTemplateInfo } from '../../src/data/tables/HungupTemplateInfo'
import { LevelItemsTemplateInfo } from '../../src/data/tables/LevelItemsTemplateInfo'
import { LevelPropertyTemplateInfo } from '../../src/data/tables/LevelPropertyTemplateInfo'
import { OpenLevelTemplateList } from '../../src/data/tables/OpenLevelTemplateList'
import { OpenLvTemplateInfo } from '../../src/data/tables/OpenLvTemplateInfo'
import { PlayerLevelTemplateInfo } from '../../src/data/tables/PlayerLevelTemplateInfo'
import { TriggersTemplateInfo } from '../../src/data/tables/TriggersTemplateInfo'
import { ICONTYPE } from '../../src/data/types/IconType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { TASKTYPE } from '../../src/data/types/TaskType'
import { attack, life } from './properties'
import { grown, rows, upTo } from './rows'
import { openTab, showFunction } from './triggers'

export const topLevel = 500
const experienceOf = (level: number) => Math.round(100 * level ** 1.7)
const totals = [0, 0]
for (const level of upTo(topLevel - 1)) totals.push((totals[level] ?? 0) + experienceOf(level))
/** All experience at which a level begins. */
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

/** The client's own levels are meant for weeks of play; here everything opens within the first evening. */
const QUICKER = 5
const NEVER = 999
export const openLevels = rows(
  OpenLvTemplateInfo,
  [...new OpenLevelTemplateList().records.values()].map(({ id, openLv, other }) => ({
    id,
    openLv: openLv === NEVER ? NEVER : Math.ceil(openLv / QUICKER),
    other,
  })),
)
/** The level that opens a window or one of its tabs. */
export const opensAt = (tab: number) => openLevels.find(({ id }) => id === tab)?.openLv ?? 1

// What comes next, and what it brings

const previews: [level: number, icon: number, text: string][] = [
  [5, ICONTYPE.horse, '坐骑：从此赶路不靠腿。'],
  [8, ICONTYPE.welfare, '福利：掌柜天天派红包。'],
  [11, ICONTYPE.shenBing, '神兵：炉火一开，寒光自来。'],
  [15, ICONTYPE.copy, '副本：万象塔中，步步惊心。'],
  [18, ICONTYPE.cloak, '披风：风往哪吹，哪边就帅。'],
  [22, ICONTYPE.war, '战场：台上见真章。'],
  [25, ICONTYPE.sheath, '剑匣：藏得住剑，藏不住锋。'],
  [30, ICONTYPE.treasureHunt, '寻宝：手气好的，今晚别睡。'],
]
const FIRST_TRIGGER = 500
export const functionPreviews = rows(
  FunPreOpenTemplateInfo,
  previews.map(([endLevel, iconId, iconDesp], i) => ({
    id: i + 1,
    startLevel: previews[i - 1]?.[0] ?? 1,
    endLevel,
    iconId,
    openTriggerId: FIRST_TRIGGER + i,
    iconDesp,
  })),
)
export const OPEN_BAG = 600
export const triggerRows = rows(TriggersTemplateInfo, [
  ...previews.map(([, icon, text], i) => ({ id: FIRST_TRIGGER + i, triggers: [showFunction(icon, text)] })),
  { id: OPEN_BAG, triggers: [openTab(PANELTABTYPE.bag)] },
])

// Tables that the client only stores

export const hangUps = rows(
  HungupTemplateInfo,
  upTo(10).map((step) => ({ level: step * 50, value: experienceOf(step * 50) })),
)
export const levelGoods = rows(
  LevelItemsTemplateInfo,
  upTo(5).map((step) => ({ level: step * 10, awards: [[100_003, step * 10_000]] })),
)
export const levelProperties = rows(
  LevelPropertyTemplateInfo,
  upTo(5).map((step) => ({ level: step * 10, value: step, properties: grown({ [life]: 100, [attack]: 10 }, step) })),
)
