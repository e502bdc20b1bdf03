import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { TIMINGACTIVITYTPYE } from '../types/TimingActivityType'

export const ActivityState = { coming: 0, open: 1, ended: 2 } as const

interface ListedActivity {
  type: number
  listFlag: boolean
  /** In seconds, by the server's clock. */
  endTime: number
}
interface TimedActivity {
  type: number
  /** One of `ActivityState`. */
  state: number
  // Seconds since the server's midnight
  startTime: number
  endTime: number
}

/** The scheduled activities that are coming or open. */
export class ActivityIconInfo extends EventDispatcher {
  // By type
  readonly activityIcons = new Map<number, ListedActivity>()
  readonly timedIcons = new Map<number, TimedActivity>()
  /** Types whose invitation the player has answered. Each type invites only once until the client restarts. */
  private readonly hasClickDic = new Set<number>()

  initActivityIcons(icons: readonly ListedActivity[]) {
    for (const icon of icons) this.activityIcons.set(icon.type, icon)
    this.announce(gameData.eventTypes.mainmenu_activityIconsInit)
  }
  /** Ignores activities for which the player's level is too low. */
  updateActivityIcon(icon: TimedActivity) {
    const daily = gameData.templates.dailyTemplateList.getInfo(icon.type)
    if (!daily || gameData.selfPlayerInfo.level < daily.level) return
    this.timedIcons.set(icon.type, icon)
    this.announce(gameData.eventTypes.mainmenu_activityIconUpdate, icon.type)
  }
  removeActivityIcon(type: number) {
    this.timedIcons.delete(type)
    this.announce(gameData.eventTypes.mainmenu_activityIconRemove, type)
  }

  isOpen(type: number) {
    return this.timedIcons.get(type)?.state === ActivityState.open
  }
  /** Whether the player should be invited. */
  isShowActivity(type: number) {
    return TIMINGACTIVITYTPYE.LIST.includes(type) && this.isOpen(type) && !this.hasClickDic.has(type)
  }
  setHasClick(type: number) {
    this.hasClickDic.add(type)
  }
  /** Call this if the player has joined, but was thrown out by a lost connection. */
  inviteAgain(type: number) {
    this.hasClickDic.delete(type)
  }

  resetData() {
    this.activityIcons.clear()
    this.timedIcons.clear()
  }
}
