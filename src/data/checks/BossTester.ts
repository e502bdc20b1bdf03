import { app, gameData } from '../../core/app'
import { MS } from '../../core/utils/times'
import { platform } from '../../platform/Platform'
import type { BossTemplateInfo } from '../tables/BossTemplateInfo'

/** Seconds between two reminders. */
const REMINDER_INTERVAL = 10
/** Seconds between two reminders of the same boss. */
const SAME_BOSS_INTERVAL = 300

/** Whether to remind now: about five minutes before a boss appears and just after it has appeared. */
const isTime = (countdown: number) => (countdown >= 290 && countdown <= 300) || (countdown > -10 && countdown <= 0)

const secondsPlayed = () => platform.clock.elapsed() / MS.second

/** Reminds the player of bosses that he follows. */
export class BossTester {
  /** When the player was last reminded of each boss. */
  private readonly remindDateDic = new Map<number, number>()
  private lastRemindDate = Number.NEGATIVE_INFINITY
  /** The boss whose reminder is on the screen. No other reminder appears meanwhile. */
  currRemindBoss: BossTemplateInfo | undefined

  isInRemindCommonCd() {
    return secondsPlayed() - this.lastRemindDate < REMINDER_INTERVAL
  }

  /** Returns the first followed boss whose reminder is due. */
  getWillRefreshBoss() {
    const { bossInfo, templates } = gameData
    for (const id of bossInfo.attentArr) {
      const boss = templates.bossTemplateList.getTemplate(id)
      if (boss && this.isDue(boss)) return boss
    }
    return undefined
  }
  private isDue(boss: BossTemplateInfo) {
    const { bossInfo, selfPlayerInfo, serverTime } = gameData
    if (boss.getMapOpenLvl() > selfPlayerInfo.level) return false
    if (!isTime(bossInfo.getBossRefreshDate(boss.bossID) - serverTime.getServerTimeSec())) return false
    if (bossInfo.isTiredOf(boss.bossID)) return false
    const last = this.remindDateDic.get(boss.bossID)
    return last === undefined || secondsPlayed() - last > SAME_BOSS_INTERVAL
  }

  remindBoss(boss: BossTemplateInfo | undefined) {
    if (!boss) return
    this.lastRemindDate = secondsPlayed()
    this.remindDateDic.set(boss.bossID, this.lastRemindDate)
    this.currRemindBoss = boss
    app.eventBus.announce(gameData.eventTypes.showBossRemindPanel, boss)
  }
}
