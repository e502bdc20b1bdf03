import { gameData } from '../../core/app'
import { COMMONSTATICTYPE } from './CommonStaticType'
import { TASKTYPE } from './TaskType'

/** The level in a row of the cost table; until the tables are read, the one that is built in. */
const levelOf = (costId: number, builtIn: number) => gameData.templates.costTemplateList.getValue(costId, builtIn)

/** From which level of the own role features open. */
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

  /** The level of the easiest escort. */
  get huSongLevel() {
    const levelOfTask = (id: number) => gameData.templates.taskTemplateList.getTask(id)?.minLevel
    return TASKTYPE.HUSONGTASKS.reduce(
      (lowest, id) => Math.min(lowest, levelOfTask(id) ?? lowest),
      Number.POSITIVE_INFINITY,
    )
  },

  /** From here on ingots hand in the tasks for gold. */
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

  // Offers on reaching exactly this level without any recharge
  activityAlertRechargeLevel: 24,
  activityRechargeLevel: 40,

  // Up to these levels the button of the main task glows, and has an arrow
  npcPanelGuideBtnLevel: 50,
  npcPanelGuideArrowLevel: 3,

  /** Higher levels are peak levels, which count from 1 again. */
  equipOnLevel: 370,
  teamMaxLevel: 700,

  /** 0 for what is open from the start. */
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
  /** On a plate that tells by its colour whether the level is a peak level: 370, 1. */
  getPlateNumber(level: number) {
    return this.isPeak(level) ? level - this.equipOnLevel : level
  },
  /** As players read it: 370, 巅峰1. */
  getLevel(level: number) {
    return this.isPeak(level) ? `巅峰${this.getPlateNumber(level)}` : level
  },
  getSelfLevel() {
    return this.getLevel(gameData.selfPlayerInfo.level)
  },
} as const
