import type { ClubHongbaoDetailInfo } from '../../../data/club/ClubHongbaoDetailInfo'
import { CAREERSEXTYPE } from '../../../data/types/CareerSexType'
import { NxNode } from '../../../ui/display/NxNode'
import type { clubHongbaoRankItem } from './ClubHongbaoRankPanel.layout'
import { showCurrency } from './showCurrency'

/** A player's share of a red packet. */
export class ClubHongbaoRankItem extends NxNode<typeof clubHongbaoRankItem> {
  constructor(type: number, taker: ClubHongbaoDetailInfo['takers'][number], isWinner: boolean) {
    super('clubHongbaoRankItem.ExportJson')
    const { nickName, career, careerLv, money } = taker
    showCurrency(type, this.getChildByName('moneyIcon'))
    this.getChildByName('headIcon').loadOutPic(CAREERSEXTYPE.getHeadSquarePath(career, careerLv))
    this.getChildByName('nameLabel').setString(nickName)
    this.getChildByName('numLabel').setString(money)
    this.getChildByName('winnerIcon').setVisible(isWinner)
  }
}
