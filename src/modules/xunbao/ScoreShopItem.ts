import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import type { ItemTemplateInfo } from '../../data/tables/ItemTemplateInfo'
import type { ShopItemTemplateInfo } from '../../data/tables/ShopItemTemplateInfo'
import { NxNode } from '../../ui/display/NxNode'
import { inList, onPress } from '../../ui/display/onPress'
import type { socreShopItem } from './ScoreShopPanel.layout'

/** An offer for points. It names a drop bag, whose first entry is the item. */
export class ScoreShopItem extends NxNode<typeof socreShopItem> {
  constructor(private readonly offer: ShopItemTemplateInfo) {
    super('socreShopItem.ExportJson')
    const [first] = gameData.templates.dropBagTemplateList.getLst(offer.templateId) ?? []
    const goods = first?.toItemInfo()
    const grid = this.getChildByName('cell').addChild(app.uiFactory.newItemGrid({ swallow: false }))
    if (!goods?.template) return
    const { template } = goods
    grid.setInfo(goods)
    this.getChildByName('nameLabel').setString(template.name)
    this.getChildByName('descLabel').setString(template.getItemDescription())
    this.getChildByName('priceLabel').setString(offer.price)
    onPress(this.getChildByName('getBtn'), () => this.exchange(template), { ...inList, ignoresSecondTap: true })
  }

  private exchange({ name }: ItemTemplateInfo) {
    const { id, price } = this.offer
    const isEnough = () => gameData.vipInfo.qmxbScore >= price
    const okHandler = () => (isEnough() ? app.statMessageSender.sendShopBuy(id, 1) : say('积分不足'))
    if (!isEnough()) return okHandler()
    const question = `是否花费[0x0DA126]${price}[-]积分兑换[0x0DA126]${name}[-]?`
    gameData.ask(question, okHandler, { remindKey: app.alertRemindKeys.SCORE_SHOP })
  }
}
