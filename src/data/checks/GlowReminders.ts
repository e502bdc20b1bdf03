import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { PANELTABTYPE } from '../types/PanelTabType'
import { POPUPTYPE } from '../types/PopUpType'
import type { MainPopTester } from './MainPopTester'

/**
 * Extra rules for icons that glow until the first tap of the day: opening a tab ends one reminder too, and another one
 * returns in the afternoon.
 */
export class GlowReminders {
  constructor(private readonly hub: MainPopTester) {}

  addListeners() {
    app.eventBus.addEventListener(gameData.eventTypes.global_tabPanelShow, this.onTabPanelShow, this)
  }

  private onTabPanelShow({ data: [tabId] }: EventOf<'global_tabPanelShow'>) {
    const { alertRemindKeys } = app
    if (tabId === PANELTABTYPE.openYBInvest) alertRemindKeys.saveRemindTime(alertRemindKeys.YBINVEST1)
  }

  /** Reminds of the cloud purchase once more in the afternoon, when players can buy more shares. */
  checkCloudBuy() {
    const { alertRemindKeys } = app
    const { CLOUDBUY1, CLOUDBUY2 } = alertRemindKeys
    const isOpen = POPUPTYPE.isLevelOpen(POPUPTYPE.OPEN_CLOUDBUY_1)
    if (!isOpen || gameData.openActivityInfo.openCloudBuyInfo.isbeforeAfternoon14()) return
    if (!alertRemindKeys.isRemindDue(CLOUDBUY2)) return
    alertRemindKeys.saveRemindTime(CLOUDBUY2)
    alertRemindKeys.clearRemindTime(CLOUDBUY1)
    this.hub.setPopCount(POPUPTYPE.OPEN_CLOUDBUY_1, 1)
  }
}
