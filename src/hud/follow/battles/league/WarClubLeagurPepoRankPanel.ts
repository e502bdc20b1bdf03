import { app, gameData } from '../../../../core/app'
import { CAREERSEXTYPE } from '../../../../data/types/CareerSexType'
import type { LeagueFighterRow } from '../../../../net/war/warMessages'
import { RankTablePanel } from '../../../../ui/lists/RankTablePanel'

/** Today's best fighters of the guild league. */
export class WarClubLeagurPepoRankPanel extends RankTablePanel<LeagueFighterRow> {
  constructor() {
    super('个人排行', [
      { caption: '职业', x: 530, text: ({ career, careerLevel }) => CAREERSEXTYPE.getCareerName(career, careerLevel) },
      { caption: '积分', x: 710, text: ({ score }) => score },
    ])
    const { common_war_club_league_pepo_rank } = gameData.eventTypes
    this.listen(gameData.warInfo.warClubLeagueInfo, common_war_club_league_pepo_rank, ({ data: [rows, own] }) => {
      this.showRanking(rows, own)
    })
    app.warMessageSender.sendAskWarLeaguePepoRank()
  }
}
