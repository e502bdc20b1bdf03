import { gameData } from '../../../../core/app'
import type { WarRankInfo } from '../../../../data/war/WarRankInfo'
import { NxNode } from '../../../../ui/display/NxNode'
import { showPlace } from '../../../../ui/text/showPlace'
import type { warClubLeagueRankItem } from './WarClubLeagueRankItem.layout'

/** A guild in the ranking of the league. The own guild is highlighted. */
export class WarClubLeagueRankItem extends NxNode<typeof warClubLeagueRankItem> {
  constructor({ index, clubID, name, score }: WarRankInfo) {
    super('warClubLeagueRankItem.ExportJson')
    showPlace(index, this.getChildByName('iconRank'), this.getChildByName('txtRank'))
    this.getChildByName('txtName').setString(name)
    this.getChildByName('txtScore').setString(score)
    this.getChildByName('selectImg').setVisible(clubID === gameData.selfPlayerInfo.clubId)
  }
}
