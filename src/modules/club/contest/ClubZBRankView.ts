import { gameData } from '../../../core/app'
import { NxNode } from '../../../ui/display/NxNode'
import type { clubZBRankView } from './ClubZBRankView.layout'

const places = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16] as const

/** The best guilds of the last contest. */
export class ClubZBRankView extends NxNode<typeof clubZBRankView> {
  constructor() {
    super('clubZBRankView.ExportJson')
    const { clubActivityInfo, eventTypes } = gameData
    this.listen(clubActivityInfo, eventTypes.club_updateTotalRankInfo, this.updateView)
    this.updateView()
  }

  private updateView() {
    const { totalRankList } = gameData.clubActivityInfo
    for (const place of places) {
      this.getChildByName(`rankClubName${place}`).setString(totalRankList[place - 1]?.clubName ?? '')
    }
  }
}
