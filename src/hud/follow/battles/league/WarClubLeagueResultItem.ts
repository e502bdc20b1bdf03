import { CAREERSEXTYPE } from '../../../../data/types/CareerSexType'
import type { WarRankInfo } from '../../../../data/war/WarRankInfo'
import { NxNode } from '../../../../ui/display/NxNode'
import type { warClubLeagueResultItem } from './WarClubLeagueResultItem.layout'

/** The result of a fighter: his kills and his deaths. */
export class WarClubLeagueResultItem extends NxNode<typeof warClubLeagueResultItem> {
  constructor({ career, careerLevel, lv, name, killNum, killedNum }: WarRankInfo) {
    super('warClubLeagueResultItem.ExportJson')
    this.getChildByName('head').loadOutPic(CAREERSEXTYPE.getHeadSquarePath(career, careerLevel))
    this.getChildByName('txtlv').setString(lv)
    this.getChildByName('txtPName').setString(name)
    this.getChildByName('txtKill').setString(killNum)
    this.getChildByName('txtKilled').setString(killedNum)
  }
}
