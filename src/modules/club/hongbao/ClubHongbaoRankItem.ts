import type { ClubHongbaoDetailInfo } from '../../../data/club/ClubHongbaoDetailInfo'
import { VIP_HONGBAO } from '../../../data/club/hongbaoKinds'
import { CAREERSEXTYPE } from '../../../data/types/CareerSexType'
import { NxNode } from '../../../ui/display/NxNode'
import type { clubHongbaoRankItem } from './ClubHongbaoRankPanel.layout'

/** Somebody's share of a red packet. */
export class ClubHongbaoRankItem extends NxNode<typeof clubHongbaoRankItem> {
  constructor(type: number, taker: ClubHongbaoDetailInfo['takers'][number], isWinner: boolean) {
    super('clubHongbaoRankItem.ExportJson')
    const { nickName, career, careerLv, money } = taker
    if (type === VIP_HONGBAO) this.getChildByName('moneyIcon').setFrame('iconNew/ui_moneyIcon0.png')
    this.getChildByName('headIcon').loadOutPic(CAREERSEXTYPE.getHeadSquarePath(career, careerLv))
    this.getChildByName('nameLabel').setString(nickName)
    this.getChildByName('numLabel').setString(money)
    this.getChildByName('winnerIcon').setVisible(isWinner)
  }
}
