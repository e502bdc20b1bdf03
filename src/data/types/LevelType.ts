import { gameData } from '../../core/app'
import { COMMONSTATICTYPE } from './CommonStaticType'
import { TASKTYPE } from './TaskType'

/** Returns the level from the cost table, or the built-in one until the table is loaded. */
const levelOf = (costId: number, builtIn: number) => gameData.templates.costTemplateList.getValue(costId, builtIn)

/** The levels of the own role that unlock features. */
export const LEVELTYPE = {
  openChongBangLevel: 1,
  /** The level that both players need to become friends. */
  friendLevel: 45,
  tabOpenLeiChongLevel: 70,
  tabOpenYBInvestLevel: 60,
  tabOpenMonthInvestLevel: 80,
  tabJpXunBaoLevel: 150,
  tabLwXunBaoLevel: 65,
  tabXunBaoScoreShopLevel: 100,
  tabWelfareQiYuanLevel: 65,
  tabCollectWordLevel: 50,
  longwenActiveLevel: 65,
  offlineNoticeLevel: 50,
  get createClubLevel() {
    return levelOf(159, 0)
  },

  /** The lowest level for escorts. */
  get huSongLevel() {
    const levelOfTask = (id: number) => gameData.templates.taskTemplateList.getTask(id)?.minLevel
    return TASKTYPE.HUSONGTASKS.reduce(
      (lowest, id) => Math.min(lowest, levelOfTask(id) ?? lowest),
      Number.POSITIVE_INFINITY,
    )
  },

  /** The level from which players can hand in gold tasks for ingots. */
  get dianJinLevel() {
    return gameData.templates.taskTemplateList.getTask(TASKTYPE.DIANJIN_TASK1)?.minLevel ?? 0
  },

  // Upgrade systems
  get weaponActiveLevel() {
    return levelOf(28, 10)
  },
  get horseActiveLevel() {
    return levelOf(32, 70)
  },
  get cloakActiveLevel() {
    return levelOf(37, 150)
  },
  get partnerActiveLevel() {
    return levelOf(29, 50)
  },
  get sheathActiveLevel() {
    return levelOf(57, 90)
  },
  dogActiveLevel: 60,

  // Offers for players without any recharge who reach exactly this level
  activityAlertRechargeLevel: 24,
  activityRechargeLevel: 40,

  /** The button of the main task glows up to this level. */
  npcPanelGuideBtnLevel: 50,
  /** The button of the main task has an arrow up to this level. */
  npcPanelGuideArrowLevel: 3,

  /** The last normal level. Higher ones are peak levels, which count from 1 again. */
  equipOnLevel: 370,
  teamMaxLevel: 700,

  /** Returns 0 for systems that are unlocked from the start. */
  getUpgSysActiveLevel(style: number) {
    switch (style) {
      case COMMONSTATICTYPE.style_ShenBing:
        return this.weaponActiveLevel
      case COMMONSTATICTYPE.style_Horse:
        return this.horseActiveLevel
      case COMMONSTATICTYPE.style_Cloak:
        return this.cloakActiveLevel
      case COMMONSTATICTYPE.style_Sword:
        return this.sheathActiveLevel
      case COMMONSTATICTYPE.style_Partner:
        return this.partnerActiveLevel
      case COMMONSTATICTYPE.style_Dog:
        return this.dogActiveLevel
      default:
        return 0
    }
  },

  isPeak(level: number) {
    return level > this.equipOnLevel
  },
  /** Returns the number for a plate whose color marks peak levels: 370, 1. */
  getPlateNumber(level: number) {
    return this.isPeak(level) ? level - this.equipOnLevel : level
  },
  /** Returns the level as players see it: 370, 巅峰1. */
  getLevel(level: number) {
    return this.isPeak(level) ? `巅峰${this.getPlateNumber(level)}` : level
  },
  getSelfLevel() {
    return this.getLevel(gameData.selfPlayerInfo.level)
  },
} as const
