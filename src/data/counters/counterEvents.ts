export {}

declare module '../types/EventType' {
  interface EventData {
    stat_copyStatsUpdate: undefined
    /** Id of the dungeon. */
    stat_copyEnterCountUpdate: number
    /** Id of the dungeon. */
    stat_copyMaxStageUpdate: number
    /** Id of the dungeon. */
    copy_countsUpdate: number

    stat_buyCountUpdate: undefined
    /** Offers were counted for the first time. */
    stat_shopLimitListUpdate: undefined
    /** Template id of the bought item. */
    stat_shopBuy_update: number

    stat_timedRewardUpdate: undefined
    award_showOnlineAward: undefined
    activity_xydbScoreUpdate: undefined
    /** The cell on which the wheel stops. */
    activity_xydbDrawReturn: number
    activity_showXydbPanel: undefined
  }
}
