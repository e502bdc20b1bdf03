import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import type { FashionTemplateInfo } from '../../data/tables/FashionTemplateInfo'
import type { LimitShopItemTemplateInfo } from '../../data/tables/LimitShopItemTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { FIGURETYPE, PANEL_FIGURE } from '../../data/types/FigureType'
import { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import { glowAround } from '../../ui/effects/glowAround'
import { newPanelFigure } from '../../ui/effects/panelFigure'
import { StepEffectView } from '../../ui/effects/StepEffectView'
import { legibleColor } from '../../ui/text/legibleColor'
import { askToPay } from './askToPay'
import type { xuanZhuangShopItem } from './XuanZhuangShopPanel.layout'

/** y at which footprints move. */
const TRAIL_Y = 290
const { style_Dog, style_Footprint, style_Horse, style_Partner } = COMMONSTATICTYPE
/** These figures have their origin at the feet. The other looks have it at the wearer's head. */
const companions: readonly number[] = [style_Horse, style_Partner, style_Dog]
const HEAD_HEIGHT = 297

/** A look for sale. Each player can buy a limited number. */
export class XuanZhuangShopItem extends NxNode<typeof xuanZhuangShopItem> {
  constructor(private readonly offer: LimitShopItemTemplateInfo) {
    super('xuanZhuangShopItem.ExportJson')
    const { goodsTemplate } = offer
    const name = this.getChildByName('nameLabel')
    name.setString(goodsTemplate?.name ?? '')
    name.setColor(legibleColor(COLORTYPE.getColorByQuality(goodsTemplate?.quality), COLORTYPE.white))
    this.getChildByName('countLabel').setString(`x${offer.bundleCount}`)
    this.getChildByName('priceLabel').setString(offer.price)
    const look = gameData.templates.fashionTemplateList.getFashionInfo(goodsTemplate?.effectParams[1] ?? 0)
    if (look) this.showLook(look)
    onPress(this.getChildByName('buyBtn'), () => this.askToBuy())
    this.follow()
    this.listen(gameData.vipInfo, gameData.eventTypes.stat_shopLimitListUpdate, this.follow)
  }

  // Remaining number

  private get record() {
    return gameData.vipInfo.getBuyCount(this.offer.id)
  }
  /** Listens for changes of the count. It may only exist after the first purchase. */
  private follow() {
    const { record } = this
    this.unlisten(record)
    if (record) this.listen(record, gameData.eventTypes.stat_buyCountUpdate, this.updateView)
    this.updateView()
  }
  private get left() {
    return this.offer.buyLimit - (this.record?.buyCount ?? 0)
  }
  private updateView() {
    const isSoldOut = this.left <= 0
    this.getChildByName('limitLabel').setString(this.left)
    for (const name of ['buyBtn', 'priceLabel', 'priceIcon'] as const) this.getChildByName(name).setVisible(!isSoldOut)
    this.getChildByName('sellOutFlag').setVisible(isSoldOut)
  }

  // The look

  private showLook(look: FashionTemplateInfo) {
    const { templateId, type, maxStar, stars } = look
    this.getChildByName('typeFlag').setFrame(`flagNew/fashionFlag${type}.png`)
    if (stars[1]) this.getChildByName('combatLabel').setString(`战力 +${stars[1].fightValue}`)
    const owned = gameData.fashionInfo.getFashionItem(type, templateId)
    this.getChildByName('maxLevelFlag').setVisible(!!owned && owned.star >= maxStar)
    this.showFigure(look)
  }
  private showFigure({ type, figureId }: FashionTemplateInfo) {
    if (!FIGURETYPE.getFigureTemplate(figureId + PANEL_FIGURE)) return
    const place = this.getChildByName('figurePos')
    if (!companions.includes(type)) place.setPositionY(place.y + HEAD_HEIGHT)
    if (type !== style_Footprint) newPanelFigure(figureId, place)
    else this.addChild(new StepEffectView(figureId + PANEL_FIGURE)).setPosition(0, TRAIL_Y)
    const container = this.getChildByName('buyBtn')
    const position = { x: container.width / 2, y: container.height / 2 }
    glowAround(FIGURETYPE.BUTTON_GLOW_EFFECT, container, { container, position })
  }

  // Buying

  private askToBuy() {
    const { bundleCount, goodsTemplate, id, price } = this.offer
    if (this.left <= 0) return say('亲，今日购买次数已满')
    const name = goodsTemplate?.name ?? ''
    askToPay({
      price,
      question: `是否花费[0xFFFF00]${price}钻石[-]购买${bundleCount}个[0xFF0000]${name}[-]？`,
      isOffered: () => !this.released && this.left > 0,
      buy: () => app.statMessageSender.sendShopBuy(id, 1),
    })
  }
}
