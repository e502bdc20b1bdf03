import { gameData } from '../../../../core/app'
import type { WarRankInfo } from '../../../../data/war/WarRankInfo'
import { NxNode } from '../../../../ui/display/NxNode'
import type { warClubLeagueRankItem } from './WarClubLeagueRankItem.layout'

/** The first three have a medal. */
const MEDALS = 3

/** A guild in the ranking of the league; the own one stands out. */
export class WarClubLeagueRankItem extends NxNode<typeof warClubLeagueRankItem> {
  constructor({ index, clubID, name, score }: WarRankInfo) {
    super('warClubLeagueRankItem.ExportJson')
    if (index <= MEDALS) this.getChildByName('iconRank').loadOutPic(`rank_itemIcon${index}.png`)
    else this.getChildByName('txtRank').setString(index)
    this.getChildByName('txtName').setString(name)
    this.getChildByName('txtScore').setString(score)
    this.getChildByName('selectImg').setVisible(clubID === gameData.selfPlayerInfo.clubId)
  }
}
