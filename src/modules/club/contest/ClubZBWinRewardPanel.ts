import { app, gameData } from '../../../core/app'
import { MIN_WINS } from '../../../data/club/ClubActivityInfo'
import { RowList } from '../../../ui/lists/RowList'
import { BasePanel } from '../../../ui/panels/BasePanel'
import { ClubZBWinRewardItem } from './ClubZBWinRewardItem'
import type { clubWinRewardPanel } from './ClubZBWinRewardPanel.layout'

const MAX_WINS = 100
const allWins = Array.from({ length: MAX_WINS + 1 - MIN_WINS }, (_, i) => MIN_WINS + i)

/** The awards of the best guild for consecutive wins. */
export class ClubZBWinRewardPanel extends BasePanel<typeof clubWinRewardPanel> {
  constructor() {
    super('clubWinRewardPanel.ExportJson')
    const { clubActivityInfo, eventTypes } = gameData
    const list = new RowList(this.getChildByName('scrollView__1'), (wins: number) => new ClubZBWinRewardItem(wins))
    list.show(allWins)
    this.listen(clubActivityInfo, eventTypes.club_updateRewardInfo, this.updateView)
    this.updateView()
    app.clubActivityMessageSender.sendGetRewardInfo()
  }

  private updateView() {
    this.getChildByName('timesLabel').setString(gameData.clubActivityInfo.winTimes)
  }
}
