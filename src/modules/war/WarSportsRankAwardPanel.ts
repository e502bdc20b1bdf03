import { app, gameData } from '../../core/app'
import { CAREERSEXTYPE } from '../../data/types/CareerSexType'
import { RankTablePanel } from '../../ui/lists/RankTablePanel'
import { AWARD_PLACE, type WarSportsRank, WarSportsRankAwardItem } from './WarSportsRankAwardItem'

/** The ranking of the sports battles, with the award for each rank. */
export class WarSportsRankAwardPanel extends RankTablePanel<WarSportsRank> {
  constructor() {
    super('排行奖励', [
      { caption: '职业', x: 470, text: ({ career, careerLevel }) => CAREERSEXTYPE.getCareerName(career, careerLevel) },
      { caption: '积分', x: 610, text: ({ score }) => score },
      { caption: '奖励', x: AWARD_PLACE, text: () => '' },
    ])
    this.listen(gameData.warInfo.warSportsInfo, gameData.eventTypes.warSportsPanelAwardRankInfo, this.updateView)
    app.warMessageSender.sendWarSportsAwardRankInfo()
  }
  protected override newRow(row: WarSportsRank, isOwn?: boolean) {
    return new WarSportsRankAwardItem(this.columns, row, isOwn)
  }

  private updateView() {
    const { rankAwardItemList, selfRank: rank, selfScore: score } = gameData.warInfo.warSportsInfo
    const { roleName: name, career, careerLevel, touXian } = gameData.selfPlayerInfo
    this.showRanking(rankAwardItemList, { rank, name, career, careerLevel, score, touXian })
  }
}
