import { achievementRequests, handleAchievementAnswers } from '../achievement/achievementSender'
import { activityRequests, handleActivityAnswers } from '../activity/activitySender'
import { bagRequests, handleBagAnswers } from '../bag/bagSender'
import { friendRequests, handleFriendAnswers } from '../friend/friendSender'
import { handleJuexueAnswers, juexueRequests } from '../juexue/juexueSender'
import { handleMailAnswers, mailRequests } from '../mail/mailSender'
import { handleSettingAnswers, settingRequests } from '../settings/settingSender'
import { handleTaskAnswers, taskRequests } from '../task/taskSender'
import { handleTitleAnswers, titleRequests } from '../title/titleSender'
import { handleHuntAnswers, huntRequests } from '../vip/huntSender'
import { withRequests } from '../withRequests'
import { handleGrowthAnswers } from './growthSender'
import { handlePlayerAnswers, playerRequests } from './playerSender'

/** Messages about everything that is the own player's. Each area has a file with its requests and answers. */
export class SelfDataMessageSender extends withRequests({
  ...bagRequests,
  ...titleRequests,
  ...playerRequests,
  ...taskRequests,
  ...juexueRequests,
  ...friendRequests,
  ...mailRequests,
  ...settingRequests,
  ...activityRequests,
  ...achievementRequests,
  ...huntRequests,
}) {
  /** Until the first list of tasks after a login, or of another day, has come. */
  isFirstTaskList = true

  add() {
    handleBagAnswers()
    handleTitleAnswers()
    handlePlayerAnswers()
    handleGrowthAnswers()
    handleTaskAnswers()
    handleJuexueAnswers()
    handleFriendAnswers()
    handleMailAnswers()
    handleSettingAnswers()
    handleActivityAnswers()
    handleAchievementAnswers()
    handleHuntAnswers()
  }

  resetData() {
    this.isFirstTaskList = true
  }
}
