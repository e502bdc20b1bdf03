import { app, gameData } from '../../../core/app'
import { say } from '../../../core/say'
import type { ClubHongbaoItemInfo } from '../../../data/club/ClubHongbaoItemInfo'
import { MIN_SHARES } from '../../../data/club/hongbaoKinds'
import { onPress } from '../../../ui/display/onPress'
import { ClubPanel } from '../ClubPanel'
import type { clubSendHongbaoPanel } from './ClubSendHongbaoPanel.layout'
import { showCurrency } from './showCurrency'

/** Hands out a packet that the player has earned. The value is fixed; the player chooses the number of shares. */
export class ClubSendHongbaoPanel extends ClubPanel<typeof clubSendHongbaoPanel> {
  private readonly most = Math.max(MIN_SHARES, gameData.clubInfo.memberNum)
  private count = MIN_SHARES

  constructor({ id, type }: ClubHongbaoItemInfo) {
    super('clubSendHongbaoPanel.ExportJson')
    const money = gameData.templates.costTemplateList.getCostInfo(type)?.value2 ?? 0
    this.getChildByName('numLabel').setString(money)
    this.getChildByName('moneyLabel').setString(money)
    this.getChildByName('hbNumLabel').setString(this.count)
    showCurrency(type, this.getChildByName('moneyIcon'), this.getChildByName('smallMoneyIcon'))
    onPress(this.getChildByName('addBtn'), () => this.setCount(this.count + 1))
    onPress(this.getChildByName('minusBtn'), () => this.setCount(this.count - 1))
    onPress(this.getChildByName('sendBtn'), () => {
      app.clubMessageSender.sendIssueHongbao({ id, type, money, count: this.count })
      this.dispose()
    })
  }

  private setCount(count: number) {
    if (count < MIN_SHARES) return say(`最少发${MIN_SHARES}个红包`)
    if (count > this.most) return say(`最多只能发${this.most}个红包`)
    this.count = count
    this.getChildByName('hbNumLabel').setString(count)
  }
}
