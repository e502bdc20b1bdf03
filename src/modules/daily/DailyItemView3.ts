import { app, gameData } from '../../core/app'
import { getIntWithUnit, getWholeValue } from '../../core/utils/numberTexts'
import type { ResCoverItemInfo } from '../../data/daily/ResCoverItemInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../../ui/display/NxNode'
import { inList, onPress } from '../../ui/display/onPress'
import type { dailyTabItemView2 } from './DailyItemView.layout'

const NAME_PLACE = { x: 10, y: 86, width: 453, fontSize: 20 }
const CELL_SCALE = 0.66
const places = [1, 2, 3, 4] as const

/** A missed activity and its rewards, which the player can recover for one kind of money. */
export class DailyItemView3 extends NxNode<typeof dailyTabItemView2> {
  constructor(
    private readonly offer: ResCoverItemInfo,
    private readonly moneyType: number,
  ) {
    super('dailyTabItemView2.ExportJson')
    const { extra } = this
    const price = offer.getPriceByType(moneyType)
    const { x, y, width, fontSize } = NAME_PLACE
    const further = extra?.count ? `，额外次数+${COLORTYPE.greenText(extra.count)}` : ''
    const times = `${offer.template?.name ?? ''}(可找回${COLORTYPE.greenText(offer.count)}次${further})`
    this.addChild(app.uiFactory.newRichLabel(width, times, COLORTYPE.brown, fontSize, false)).setPosition(x, y)
    if (price !== undefined) this.getChildByName('price').setString(getWholeValue(price))
    this.getChildByName('moneybg').setFrame(app.resourcePaths.getMoneyIconPath(moneyType) ?? '')
    this.showItems()
    const isDone = offer.count + (extra?.count ?? 0) === 0
    this.getChildByName('iscomplete').setVisible(isDone)
    for (const name of ['price', 'moneybg'] as const) this.getChildByName(name).setVisible(!isDone)
    const button = this.getChildByName('btn_go')
    button.setCaption('找回')
    button.setVisible(!isDone)
    onPress(button, () => this.ask(), inList)
  }

  /** With bound ingots, two of the offers can be recovered more often, at a different price. */
  private get extra() {
    const { copyExpBriskId, copyExpItemInfo, fightBriskId, fightItemInfo, resBackGoldType } = gameData.dailyActivityInfo
    if (this.moneyType !== resBackGoldType) return undefined
    return { [copyExpBriskId]: copyExpItemInfo, [fightBriskId]: fightItemInfo }[this.offer.id]
  }

  private showItems() {
    const items = this.offer.getItemListByType(this.moneyType)
    for (const [i, place] of places.entries()) {
      const item = items[i]
      if (!item) return
      const grid = this.getChildByName(`cellLayer${place}`).addChild(app.uiFactory.newItemGrid({ swallow: false }))
      grid.setAnchorPoint(0.5, 0.5)
      grid.setScale(CELL_SCALE)
      grid.setInfo(item)
      grid.setCountLabelColor(COLORTYPE.white)
      grid.setCountLabelStr(getIntWithUnit(item.count), { fontSize: 20 })
    }
  }

  private ask() {
    const { offer, moneyType, extra } = this
    const choice = {
      id: offer.id,
      name: offer.template?.name ?? '',
      moneyType,
      price: offer.getPriceByType(moneyType) ?? 0,
      count: offer.count,
      extraPrice: extra?.getPriceByType(moneyType) ?? 0,
      extraCount: extra?.count ?? 0,
    }
    const recover = app.commonMessageSender.sendResRecover
    app.eventBus.announce(gameData.eventTypes.common_showElectCountPanel, [choice, recover])
  }
}
