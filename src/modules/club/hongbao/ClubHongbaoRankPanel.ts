import { app, gameData } from '../../../core/app'
import type { EventOf } from '../../../core/GameEvent'
import type { ClubHongbaoDetailInfo } from '../../../data/club/ClubHongbaoDetailInfo'
import { HongbaoStatus } from '../../../data/club/ClubHongbaoItemInfo'
import { VIP_HONGBAO } from '../../../data/club/hongbaoKinds'
import { CAREERSEXTYPE } from '../../../data/types/CareerSexType'
import { blockTaps } from '../../../ui/display/onPress'
import { RowList } from '../../../ui/lists/RowList'
import { ClubPanel } from '../ClubPanel'
import { ClubHongbaoRankItem } from './ClubHongbaoRankItem'
import type { clubHongbaoRankPanel } from './ClubHongbaoRankPanel.layout'
import { showCurrency } from './showCurrency'

/** Lists the shares of a red packet. The largest one is marked after the last share is taken. */
export class ClubHongbaoRankPanel extends ClubPanel<typeof clubHongbaoRankPanel> {
  constructor(private readonly id: number) {
    super('clubHongbaoRankPanel.ExportJson')
    blockTaps(this.getChildByName('bgImg'))
    this.listen(gameData.clubInfo, gameData.eventTypes.clubHongbaoUpdateDetail, this.onDetail)
    app.clubMessageSender.sendHongbaoDetail(id)
  }
  override onMaskTouched() {
    this.dispose()
  }

  private onDetail({ data: detail }: EventOf<'clubHongbaoUpdateDetail'>) {
    const { id, roleId, type, totalMoney, takers } = detail
    // Ignore the answer for another packet that was opened before.
    if (id !== this.id) return
    showCurrency(type, this.getChildByName('moneyIcon'))
    const packet = gameData.clubInfo.clubHongBaoList
      .flat()
      .find((packet) => packet.id === id && packet.roleId === roleId)
    if (!packet) return
    const { name, career, careerLv, grabNum, totalNum, status } = packet
    this.getChildByName('headIcon').loadOutPic(CAREERSEXTYPE.getHeadSquarePath(career, careerLv))
    this.getChildByName('nameLabel').setString(`${name}的红包`)
    const money = type === VIP_HONGBAO ? '元宝' : '绑定元宝'
    this.getChildByName('detailLabel').setString(`已领取${grabNum}/${totalNum}个红包，共${totalMoney}${money}`)
    this.showOwnShare(status, detail)

    const most = Math.max(...takers.map((taker) => taker.money))
    const winner = grabNum >= totalNum ? takers.find((taker) => taker.money === most) : undefined
    const newRow = (taker: (typeof takers)[number]) => new ClubHongbaoRankItem(type, taker, taker === winner)
    new RowList(this.getChildByName('scrollView__1'), newRow).show(takers)
  }

  private showOwnShare(status: number, { selfMoney, takers }: ClubHongbaoDetailInfo) {
    if (status !== HongbaoStatus.taken && status !== HongbaoStatus.empty) return
    const ownName = gameData.selfPlayerInfo.roleName
    const hasShare = status === HongbaoStatus.taken || takers.some(({ nickName }) => nickName === ownName)
    this.getChildByName('numLabel').setString(selfMoney)
    this.getChildByName('numLabel').setVisible(hasShare)
    this.getChildByName('moneyIcon').setVisible(hasShare)
    this.getChildByName('tipLabel').setVisible(!hasShare)
  }
}
