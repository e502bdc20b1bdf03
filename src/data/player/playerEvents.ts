export {}

declare module '../types/EventType' {
  interface EventData {
    // Any role

    playerInfo_levelUpdate: undefined
    playerInfo_vipLevelUpdate: undefined
    playerInfo_nameUpdate: undefined
    playerInfo_clubUpdate: undefined
    touxian_levelUpdate: undefined
    /** Id of the role. */
    playerInfo_careerInfoUpdate: number
    playerInfo_careerLevelChange: undefined
    closeTransferPanel: undefined
    playerInfo_styleUpdate: undefined
    playerInfo_styleDirUpdate: undefined
    playerInfo_stylePosUpdate: undefined

    // The own role

    playerInfo_selfInfoUpdate: undefined
    playerInfo_moneyUpdate: undefined
    /** The gain. */
    playerInfo_expUpdate: number
    /** The difference. `undefined` for the first value. */
    playerInfo_fightValueUpdate: number | undefined
    playerInfo_angerUpdate: undefined
    playerInfo_clubIdChange: undefined
    playerInfo_loginDaysUpdate: undefined
    playerInfo_killerNameUpdate: undefined
    playerInfo_afkcancelByHand: undefined
    updateSelfYueliNum: undefined
    welfare_selfCountsUpdate: undefined
    lcDayInfoUpdate: undefined
    worldLevel_Info_update: undefined
  }
}
