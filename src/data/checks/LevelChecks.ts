import { app, gameData } from '../../core/app'
import { BAGTYPE } from '../bag/BagType'
import { ALERTTYPE } from '../types/AlertType'
import { COMMONSTATICTYPE } from '../types/CommonStaticType'
import { LEVELTYPE } from '../types/LevelType'
import { Novelty } from '../welfare/Novelty'

/** The kind of activities that are announced in their own window. */
const ALERTED_ACTIVITIES = 101
/** The level at which the pill is offered. It is the last one that the pill can raise. */
const PILL_LEVEL = 59
/** The levels at which the player learns a skill. */
const SKILL_LEVELS = [3, 12, 27, 55]
/** The number of the first skill in notices. */
const FIRST_SKILL = 1001
const pillText =
  '\u3000您已经到达59级，是否使用背包中的[0x00ff00]60级经验丹[-]？\n\u3000\u3000[0xff0000]（50-59级使用60级经验丹可立即提升1级）[-]'

/** Announces, offers and activates what the own role's level unlocks. */
export class LevelChecks {
  /** The role that was asked about the level pill. */
  private askedRoleId: number | undefined

  onLevelUp() {
    this.announceNewSkill()
    this.checkUpgSysActive()
    this.checkActivityAlert()
    this.checkIsHadRecharge()
  }

  private announceNewSkill() {
    const { eventTypes, selfPlayerInfo, templates } = gameData
    const { skillTemplateList } = templates
    const place = SKILL_LEVELS.indexOf(selfPlayerInfo.level)
    const id = skillTemplateList.getSkillListByCareer(selfPlayerInfo.career)[place]
    if (id === undefined) return
    const skill = [skillTemplateList.getSkillIconPath(id), skillTemplateList.getSkillName(id)] as const
    app.eventBus.announce(eventTypes.welfare_popupNotice, [Novelty.skill, FIRST_SKILL + place, ...skill])
  }

  /** Activates the upgrade systems whose level is reached. */
  checkUpgSysActive() {
    const { upgSysTotalInfo, furnaceInfo } = gameData
    const closed = upgSysTotalInfo.infoList.filter(
      (info) => !info.isActive && info.getActiveLevel() <= gameData.selfPlayerInfo.level,
    )
    for (const { type } of closed) app.upgSysInfoMessageSender.sendUpgSysJihuo(type)
    if (gameData.selfPlayerInfo.level >= LEVELTYPE.longwenActiveLevel && !furnaceInfo.isLongWenActive) {
      app.upgSysInfoMessageSender.sendUpgSysJihuo(COMMONSTATICTYPE.style_longwen)
    }
  }

  private checkActivityAlert() {
    if (gameData.selfPlayerInfo.level !== LEVELTYPE.activityAlertRechargeLevel) return
    const [activity] = gameData.openActivityInfo.getCurrentActivities(ALERTED_ACTIVITIES)
    if (!activity || gameData.openActivityInfo.getActivityRecord(activity.id)) return
    app.eventBus.announce(gameData.eventTypes.show_activityAlertPanel, 1)
  }
  /** Shows a recharge offer at two levels to players who have never paid. */
  private checkIsHadRecharge() {
    const { eventTypes, selfPlayerInfo } = gameData
    const { level, moneyInfo } = selfPlayerInfo
    if (moneyInfo.totalRecharge) return
    const { activityAlertRechargeLevel, activityRechargeLevel } = LEVELTYPE
    if (level === activityAlertRechargeLevel) app.eventBus.announce(eventTypes.show_LuckyRecharge_View)
    if (level !== activityRechargeLevel) return
    gameData.roleOrders.byItself(() => app.eventBus.announce(eventTypes.show_LuckyRechargePanel))
  }

  /** Offers the level pill once. Call this repeatedly, because it does nothing while the player has a window open. */
  checkLevelUpGoods() {
    const { bagInfo, copyInfo, selfPlayerInfo, templates } = gameData
    const { levelUpGoodsId } = templates.itemTemplateList
    if (selfPlayerInfo.level !== PILL_LEVEL || copyInfo.copyId > 0 || app.layerManager.isPlayerBusy) return
    if (this.askedRoleId === selfPlayerInfo.roleId || !bagInfo.getItemCountByTempId(levelUpGoodsId)) return
    this.askedRoleId = selfPlayerInfo.roleId
    const usePill = () => {
      const pill = bagInfo.getBagItemByTempId(levelUpGoodsId)
      if (pill) app.selfDataMessageSender.useItem(pill.id, BAGTYPE.main, 1)
    }
    gameData.getAlert().show(ALERTTYPE.question, pillText, { okHandler: usePill })
  }
}
