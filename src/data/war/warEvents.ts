import type { LeagueFighterRow, LeagueFinalAnswer, LeagueResultAnswer } from '../../net/war/warMessages'
import type { WarComplateInfo } from './WarComplateInfo'
import type { WarRankInfo } from './WarRankInfo'

/** T with some fields replaced by those of C. */
type With<T, C> = Omit<T, keyof C> & C

declare module '../types/EventType' {
  interface EventData {
    warCompelteInfo: WarComplateInfo

    // Sports

    warSportsPanelRankInfo: undefined
    warSportsPanelAwardRankInfo: undefined
    warSportsKillFollowInfo: undefined
    warSportsScoreFollowInfo: undefined
    warSportsFightOtherFollowInfo: undefined
    warSportsPlayerBloorFollowInfo: undefined

    // Sword pavilion

    war_jiange_award_update: undefined
    war_jiange_self_update: undefined
    war_jiange_shengjian_update: undefined
    war_jiange_layer_bazhu: undefined
    war_jiange_bazhu_update: undefined
    war_jiange_rank_update: undefined
    war_douFa_enter_exp: undefined
    /** The layer. */
    war_jiange_rank_panel_show: number

    // Two against two

    war_2v2_team_info: undefined
    war_2v2_invite_info: undefined
    war_2v2_follow_info: undefined
    war_2v2_ower: undefined
    /** 0 = the partner has no battles left today. */
    common_2v2_match_return: number
    common_2v2_reward: undefined
    common_2v2_in_copy_mate_info: undefined
    common_2v2_invite_panel: undefined
    common_2v2_agree_panel: undefined

    // Guild league

    war_club_league_time: undefined
    war_club_league_info: undefined
    /** 0 = guilds of the own server, otherwise those of all servers. */
    war_club_league_rank: number
    war_club_league_battle_info: undefined
    common_war_club_league_match: readonly [round: number, own: readonly WarRankInfo[], others: readonly WarRankInfo[]]
    war_club_league_one_result: With<
      LeagueResultAnswer,
      { own: readonly WarRankInfo[]; others: readonly WarRankInfo[] }
    >
    war_club_league_final: With<LeagueFinalAnswer, { clubs: readonly WarRankInfo[]; ownClub: WarRankInfo }>
    common_war_club_league_pepo_rank: readonly [rows: readonly LeagueFighterRow[], own: LeagueFighterRow]
    /** Seconds until the next round. */
    common_war_club_league_detail: number
  }
}
