import type { RecoverOffer, RecoverRequest } from '../../ui/dialogs/CountElectPanel'
import type { OfflineReport } from './DailyActivityInfo'

declare module '../types/EventType' {
  interface EventData {
    daily_activityDoCountsUpdate: undefined
    daily_activityRewardStateUpdate: undefined
    daily_sixSlotUpdate: undefined
    daily_offlineTimeUpdate: undefined
    award_showOfflineAward: OfflineReport
    welfare_resRecoverUpdate: undefined
    common_showElectCountPanel: readonly [offer: RecoverOffer, onChosen: (requests: RecoverRequest[]) => void]
  }
}
