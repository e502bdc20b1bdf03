import type { BossTemplateInfo } from '../tables/BossTemplateInfo'

declare module '../types/EventType' {
  interface EventData {
    worldBoss_statusUpdate: undefined
    worldBoss_selected: undefined
    worldBoss_tire_value: undefined
    worldBoss_dropRecord: undefined
    worldBoss_attentState: undefined
    worldBoss_owner: undefined
    bossXWJD_angerValue: undefined
    showBossRemindPanel: BossTemplateInfo
    /** Seconds until the player has to leave. */
    showBossExpellPanel: number
  }
}
