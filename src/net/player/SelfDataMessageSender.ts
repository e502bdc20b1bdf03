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

/** Messages about the player's own data. The requests and answers of each area are in a file of their own. */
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
  /** True until the first task list after a login or of a new day has arrived. */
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
