import type { CopyMissionTemplateInfo } from '../tables/CopyMissionTemplateInfo'
import type { CopyChapterInfo } from './CopyChapterInfo'
import type { CopyNewExitRewardInfo } from './CopyNewExitRewardInfo'
import type { CopyNewSweepInfo } from './CopyNewSweepInfo'

declare module '../types/EventType' {
  interface EventData {
    copy_monsterRemainUpdate: undefined
    copy_waveUpdate: undefined
    copy_remainTimeUpdate: undefined
    copy_score_update: undefined
    copy_finished: undefined
    copy_dataUpdate: undefined
    /** Id of the dungeon that the player has left. */
    copy_exit: number

    // Kinds of dungeons

    copy_exp_guwu_num: undefined
    copy_exp_total_num: undefined
    copy_bapt_seq: undefined
    copy_bapt_drop: undefined
    copy_bapt_monster: undefined
    copy_horse_info: undefined

    // Popups

    copy_showCompletePanel: CopyNewExitRewardInfo
    /** Id of the dungeon. */
    copy_showFailedPanel: number
    showCopySweepSuccessPanel: CopyNewSweepInfo
    common_copy_exp_guwu: undefined
    common_copy_exp_drug: undefined
    common_copy_exp_drug_hide: undefined
    /** The mission that the player has selected in the dragon-pattern dungeon. */
    copyLongWenSelect: { readonly bigInfo: CopyChapterInfo; readonly smallInfo: CopyMissionTemplateInfo } | undefined
    show_miJingPanel: undefined
    show_miJingExchangePanel: undefined
    /** Id of the dungeon. */
    show_matchingPanel: number
    hide_matchingPanel: undefined
  }
}
