import { app, gameData } from '../../../core/app'
import { OneRequest } from '../../../core/OneRequest'
import type { OpenActivityTemplateInfo } from '../../../data/tables/OpenActivityTemplateInfo'
import { openRecharge } from '../../../ui/dialogs/purchase'
import { NxNode } from '../../../ui/display/NxNode'
import { inList, onPress } from '../../../ui/display/onPress'
import { CellDropBagList } from '../../../ui/grids/CellDropBagList'
import type { leiChongItem } from './OpenLeiChongPanel.layout'

/** The reward for a total of recharges, and the progress. */
export class OpenLeiChongItem extends NxNode<typeof leiChongItem> {
  private readonly claim = new OneRequest()

  constructor(private readonly reward: OpenActivityTemplateInfo) {
    super('leiChongItem.ExportJson')
    const { eventTypes, selfPlayerInfo } = gameData
    const awards = new CellDropBagList(5, { space: 14, needBlank: false })
    this.getChildByName('awardPos')
      .addChild(awards)
      .setData(reward.awards[0]?.[0] ?? 0, selfPlayerInfo.career)
    onPress(this.getChildByName('useBtn'), () => this.onTouch(), inList)
    this.updateInfo()
    this.listen(selfPlayerInfo.moneyInfo, eventTypes.playerInfo_moneyUpdate, this.updateInfo)
  }

  private get need() {
    return this.reward.conditions[0]?.[0] ?? Number.POSITIVE_INFINITY
  }
  private get isReached() {
    return gameData.selfPlayerInfo.moneyInfo.totalRecharge >= this.need
  }

  private updateInfo() {
    const { openActivityInfo, selfPlayerInfo } = gameData
    const isClaimed = openActivityInfo.getSelfCountById(this.reward.id) > 0
    this.getChildByName('leiChongNum').setString(`${selfPlayerInfo.moneyInfo.totalRecharge}/${this.need}`)
    this.getChildByName('stateIcon').setVisible(isClaimed)
    this.getChildByName('useBtn').setVisible(!isClaimed)
    this.getChildByName('useBtn').setCaption(this.isReached ? '领取' : '充值')
    this.getChildByName('popBtn').setVisible(!isClaimed && this.isReached)
  }

  private onTouch() {
    if (!this.isReached) return openRecharge()
    this.claim.send(() => {
      app.selfDataMessageSender.sendGetLeiChongAward(this.reward.id)
      app.eventBus.announce(gameData.eventTypes.common_closePopups)
    })
  }
}
