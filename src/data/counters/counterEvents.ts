export {}

declare module '../types/EventType' {
  interface EventData {
    stat_copyStatsUpdate: undefined
    /** The dungeon. */
    stat_copyEnterCountUpdate: number
    /** The dungeon. */
    stat_copyMaxStageUpdate: number
    /** The dungeon. */
    copy_countsUpdate: number

    stat_buyCountUpdate: undefined
    /** Offers were counted for the first time. */
    stat_shopLimitListUpdate: undefined
    /** The item template that was bought. */
    stat_shopBuy_update: number

    stat_timedRewardUpdate: undefined
    award_showOnlineAward: undefined
    activity_xydbScoreUpdate: undefined
    /** The cell on which the wheel stops. */
    activity_xydbDrawReturn: number
    activity_showXydbPanel: undefined
  }
}
