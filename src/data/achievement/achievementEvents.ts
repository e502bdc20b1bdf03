import type { AchievementItemInfo } from './AchievementItemInfo'

declare module '../types/EventType' {
  interface EventData {
    playerInfo_achievementInfoUpdate: undefined
    /** Just reached. */
    chengjiuSuccessPanel: AchievementItemInfo
  }
}
