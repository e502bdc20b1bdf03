import { CAREERSEXTYPE } from '../../../../data/types/CareerSexType'
import type { WarRankInfo } from '../../../../data/war/WarRankInfo'
import { NxNode } from '../../../../ui/display/NxNode'
import type { warClubLeagueMatchItem } from './WarClubLeagueMatchItem.layout'

/** A fighter of the next round. */
export class WarClubLeagueMatchItem extends NxNode<typeof warClubLeagueMatchItem> {
  constructor({ career, careerLevel, lv, name }: WarRankInfo) {
    super('warClubLeagueMatchItem.ExportJson')
    this.getChildByName('head0').loadOutPic(CAREERSEXTYPE.getHeadSquarePath(career, careerLevel))
    this.getChildByName('txtlv').setString(lv)
    this.getChildByName('txtPName0').setString(name)
    this.getChildByName('txtPName0').fitWidth(this.width)
  }
}
