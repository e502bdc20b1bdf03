import { bagRequests, handleBagAnswers } from '../bag/bagSender'
import { handleJuexueAnswers, juexueRequests } from '../juexue/juexueSender'
import { handleGrowthAnswers } from '../player/growthSender'
import { handlePlayerAnswers, playerRequests } from '../player/playerSender'
import { handleTaskAnswers, taskRequests } from '../task/taskSender'
import { handleTitleAnswers, titleRequests } from '../title/titleSender'
import { withRequests } from '../withRequests'
import { handleSelfAnswers, selfRequests } from './selfSender'

/** Speaks with the server about everything that is the own player's. Each area keeps its requests and answers in a file of its own. */
export class SelfDataMessageSender extends withRequests({
  ...bagRequests,
  ...selfRequests,
  ...titleRequests,
  ...playerRequests,
  ...taskRequests,
  ...juexueRequests,
}) {
  /** Until the first list of tasks after a login has come. */
  isFirstTaskList = true

  add() {
    handleBagAnswers()
    handleSelfAnswers()
    handleTitleAnswers()
    handlePlayerAnswers()
    handleGrowthAnswers()
    handleTaskAnswers()
    handleJuexueAnswers()
  }

  resetData() {
    this.isFirstTaskList = true
  }
}
