import type { ClubHongbaoDetailInfo } from './ClubHongbaoDetailInfo'
import type { ClubHongbaoItemInfo } from './ClubHongbaoItemInfo'
import type { ClubMemberInfo } from './ClubMemberInfo'

declare module '../types/EventType' {
  interface EventData {
    club_listUpdate: undefined
    club_infoUpdate: undefined
    club_selfDataUpdate: undefined
    club_autoJoinUpdate: undefined
    club_statusUpdate: undefined
    club_gongfaInfo_update: undefined
    /** Nothing announces this yet. A new name is announced as `playerInfo_clubUpdate`. */
    club_nameModify: undefined
    club_kickOut: undefined

    // Members

    club_membersUpdate: undefined
    club_memberListSingleUpdate: ClubMemberInfo
    /** The member who has left. */
    club_memberListSingleRemove: ClubMemberInfo
    club_applyListUpdate: undefined
    club_appliedClubsUpdate: undefined
    club_inviteIfnoListUpdate: undefined

    // Red packets

    club_hongbaoInfoUpdate: undefined
    club_hongbaoItemUpdate: ClubHongbaoItemInfo
    club_hongSceneIconRedDot: undefined
    clubHongbaoGetReturn: readonly [id: number, type: number]
    clubHongbaoUpdateDetail: ClubHongbaoDetailInfo
    clubHongbaoRecordUpdate: undefined

    // Warehouse

    clubUpdateWareHouseInfo: undefined
    clubWareHouseHistoryUpdate: undefined
    clubDonateSucceesfully: undefined

    // Quiz

    updateClubQuestionInfo: undefined
    updateClubQuestionAdward: undefined
    enterClubQuestion: undefined

    // Contest

    club_warcraft_clubInfo: undefined
    club_warcraft_resultRankInfo: undefined
    /** −100 to 100. */
    club_warcraft_pointInfo: number
    club_warcraft_updatePointState: undefined
    club_warcraft_updateSelfScore: undefined
    club_warcraft_updateTimer: undefined
    club_updateWinDailyAward: EventData['club_warcraft_updateTimer']
    club_updateTotalRankInfo: undefined
    /** The guild's wins in a row. */
    club_updateRewardInfo: number
    showClubZBJZJGPanel: undefined
    hideClubZBJZJGPanel: undefined
  }
}
