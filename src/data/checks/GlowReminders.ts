import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { PANELTABTYPE } from '../types/PanelTabType'
import { POPUPTYPE } from '../types/PopUpType'
import type { MainPopTester } from './MainPopTester'

/** An icon that glows once a day stops at a tap. Two of these reminders also follow something else. */
export class GlowReminders {
  /** The server's day on which the cloud buy has come a second time. */
  private cloudBuyDay = 0

  constructor(private readonly hub: MainPopTester) {}

  addListeners() {
    app.eventBus.addEventListener(gameData.eventTypes.global_tabPanelShow, this.onTabPanelShow, this)
  }
  /** Another role is about to enter. */
  reset() {
    this.cloudBuyDay = 0
  }

  private onTabPanelShow({ data: [tabId] }: EventOf<'global_tabPanelShow'>) {
    const { alertRemindKeys } = app
    if (tabId === PANELTABTYPE.openYBInvest) alertRemindKeys.saveRemindTime(alertRemindKeys.YBINVEST1)
  }

  /** In the afternoon everybody may buy more shares. */
  checkCloudBuy() {
    const { openActivityInfo, serverTime } = gameData
    const day = serverTime.getOpenServerDay()
    const isOpen = POPUPTYPE.isLevelOpen(POPUPTYPE.OPEN_CLOUDBUY_1)
    if (day === this.cloudBuyDay || !isOpen || openActivityInfo.openCloudBuyInfo.isbeforeAfternoon14()) return
    this.cloudBuyDay = day
    app.alertRemindKeys.clearRemindTime(app.alertRemindKeys.CLOUDBUY1)
    this.hub.setPopCount(POPUPTYPE.OPEN_CLOUDBUY_1, 1)
  }
}
