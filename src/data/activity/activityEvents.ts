export {}

declare module '../types/EventType' {
  interface EventData {
    // Open-server activities

    openInfo_stateRefresh: undefined
    /** Id of the changed record. After all records of a message, it comes once more with `undefined`. */
    openInfo_recordsUpdate: number | undefined
    /** The type of the activity. */
    openInfo_rankUpdate: number
    openInfo_cloudBuy_Update: undefined
    openInfo_cloudBuyLog_Update: undefined
    /** Name of the buyer. */
    openInfo_cloudBuyParticipant: string
    openInfo_ybInvestInfoUpdate: undefined
    openInfo_monthInvestInfoUpdate: undefined
    /** The type of the target. */
    activity_progressUpdate: number
    activity_progressAllUpdate: undefined
    welfare_sevenDayLoginUpdate: undefined
    playerInfo_openActivityInfoUpdate: undefined
    playerInfo_openActivityTotalRankInfoUpdate: undefined

    // Timed activities

    mainmenu_activityIconsInit: undefined
    /** The type of the activity. */
    mainmenu_activityIconUpdate: number
    /** The type of the activity. */
    mainmenu_activityIconRemove: number

    // Quiz

    /** The new line. */
    answer_notice_update: string
    answer_info_update: undefined
    answer_maininfo_update: undefined
    answer_result_update: undefined
    answer_state_update: undefined
    showAnswerPanel: undefined

    // Escort

    husong_countsUpdate: undefined
    husong_result: readonly [isDouble: boolean, copper: number, exp: number]
    show_huSongPanel: undefined
    husong_hidePanel: undefined

    // Red packets over the map

    /** 0 = no packets left. */
    hongbao_rainNotice: number
    /** The answer to a claim. */
    hongbao_stateNotice: number

    // Popups

    /** The offer: 1 = lucky recharge, 2 = hundredfold return, 3 = seven-day investment. */
    show_activityAlertPanel: number
    show_welcomePanel: undefined
    show_LuckyRecharge_View: undefined
    show_LuckyRechargePanel: undefined
    show_hundredTimesReturnPanel: undefined
    show_sevenInvestMentPanel: undefined
    show_sevenDayLoginPanel: undefined
    show_xuanZhuangShopPanel: undefined
    show_happyGoldPanel: undefined
    show_cloudBuyPanel: undefined
    show_activityMRLCPanel: undefined
  }
}
