import type { AchievementItemInfo } from './AchievementItemInfo'

declare module '../types/EventType' {
  interface EventData {
    playerInfo_achievementInfoUpdate: undefined
    /** An achievement that was reached just now. */
    chengjiuSuccessPanel: AchievementItemInfo
  }
}
