import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import type { ItemTemplateInfo } from '../../data/tables/ItemTemplateInfo'
import type { ShopItemTemplateInfo } from '../../data/tables/ShopItemTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { LEVELTYPE } from '../../data/types/LevelType'
import { MONEYTYPE } from '../../data/types/MoneyType'
import { TIPBTNTYPE } from '../../data/types/TipBtnType'
import { NumberBoardPanel } from '../dialogs/NumberBoardPanel'
import {
  askToRecharge,
  canPay,
  isBarred,
  lacksVipLevel,
  limitText,
  type PurchaseLimit,
  payingType,
  sayMissing,
} from '../dialogs/purchase'
import { TypedNumber } from '../dialogs/TypedNumber'
import { onPress } from '../display/onPress'
import { roomBeside, scrollIfTall } from '../scroll/scrollIfTall'
import { legibleColor } from '../text/legibleColor'
import { ActionColumn, COLUMN_WIDTH } from './ActionColumn'
import { BaseTip } from './BaseTip'
import type { shopTip } from './ShopTip.layout'

export interface ShopTipData extends PurchaseLimit {
  shopTempInfo: ShopItemTemplateInfo
  itemTemp: ItemTemplateInfo
  price: number
  /** One of `MONEYTYPE`. */
  payType: number
  initCount: number
  /** The highest count. */
  canBuyCount: number
  /** Number of pieces in one unit. */
  groupCount: number
  /** How many more can be bought. `undefined` = no limit. */
  limitLeftCount?: number
  /** Whether a count can be chosen. */
  isBatchBuy: boolean
}

const WIDTH = 355
const HEAD_HEIGHT = 164
const ROW_HEIGHT = 50
/** Wide enough for the decorated corners. */
const MARGIN = 28
const COLUMN_GAP = 5

/** An offer of the shop, with a choice of the count. */
export class ShopTip extends BaseTip<typeof shopTip> {
  private readonly number: TypedNumber
  private readonly grid = this.getChildByName('cellBg').addChild(app.uiFactory.newItemGrid())

  constructor(private readonly offer: ShopTipData) {
    super('shopTip.ExportJson')
    const maximum = isBarred(offer) ? 0 : offer.canBuyCount
    const counts = { value: offer.initCount, minimum: Math.min(1, maximum), maximum }
    this.number = new TypedNumber({ ...counts, deletesAll: true, onChange: () => this.showCount() })
    this.showItem()
    this.arrange()
    if (offer.limitLeftCount === undefined || offer.limitLeftCount > 0) this.addColumn()
    this.removeBgClick(this.getChildByName('bg'))
    onPress(this.getChildByName('reduceBtn'), () => this.number.step(-1))
    onPress(this.getChildByName('addBtn'), () => this.number.step(1))
    onPress(this.getChildByName('numBg'), () => this.openKeys())
    this.listen(app.eventBus, gameData.eventTypes.tipsClickGouMainBtn, this.buy)
    const { eventTypes, selfPlayerInfo } = gameData
    this.listen(selfPlayerInfo.moneyInfo, eventTypes.playerInfo_moneyUpdate, this.showCount)
    // Close the tip when its limit changes: at a new VIP level, or when an earlier purchase is confirmed.
    this.listen(selfPlayerInfo, eventTypes.playerInfo_vipLevelUpdate, () => app.tipManager.hide())
    this.listen(gameData.vipInfo, eventTypes.stat_shopBuy_update, ({ data: templateId }) => {
      if (templateId === offer.shopTempInfo.templateId) app.tipManager.hide()
    })
    this.showCount()
  }

  private showItem() {
    const { itemTemp, groupCount } = this.offer
    this.grid.setTipEnabled(false)
    this.grid.setTemplateInfo(itemTemp)
    this.grid.setCount(groupCount)
    const name = this.getChildByName('nameLabel')
    name.setString(itemTemp.name)
    name.setColor(legibleColor(COLORTYPE.getColorByQuality(itemTemp.quality), COLORTYPE.brown))
    const level = this.getChildByName('levelLabel')
    level.setString(LEVELTYPE.getLevel(itemTemp.useLevel))
    if (itemTemp.useLevel > gameData.selfPlayerInfo.level) level.setColor(legibleColor(COLORTYPE.red, COLORTYPE.brown))
  }

  /** Stacks the rows from the bottom up. */
  private arrange() {
    const limit = limitText(this.offer)
    this.getChildByName('limitLabel').setString(limit)
    let y = MARGIN
    const rows = [
      ['createNumLayer', this.offer.isBatchBuy],
      ['priceLayer', true],
      ['limitLabel', limit !== ''],
    ] as const
    for (const [name, isShown] of rows) {
      const row = this.getChildByName(name)
      row.setVisible(isShown)
      if (!isShown) continue
      row.setPositionY(y + ROW_HEIGHT / 2)
      y += ROW_HEIGHT
    }
    const line = this.newLine()
    line.setPosition((WIDTH - line.width) / 2, y + 6)
    const text = this.newRichLabel(310, this.offer.itemTemp.getItemDescription() || '缺描述')
    text.setTextColor(COLORTYPE.system)
    text.setNodeContentSize()
    const view = this.addChild(scrollIfTall(text, roomBeside(y + 28 + HEAD_HEIGHT)))
    view.setPosition(24, y + 20)
    y += view.height + 28 + HEAD_HEIGHT
    this.getChildByName('headLayer').setPositionY(y)
    this.getChildByName('bg').setContentSize(WIDTH, y)
    this.setContentSize(WIDTH, y)
  }

  private addColumn() {
    const buy = () => {
      // Only one purchase is sent at a time. Closing the tip would look like a success.
      if (gameData.vipInfo.buyRequest.isPending) return
      app.eventBus.announce(gameData.eventTypes.tipsClickGouMainBtn)
      app.tipManager.hide()
    }
    const text = TIPBTNTYPE.nameLst[TIPBTNTYPE.GOU_MAI] ?? ''
    const column = this.addChild(new ActionColumn([{ text, run: buy, isPaid: true }]))
    if (lacksVipLevel(this.offer)) column.setGray()
    column.setPosition(WIDTH + COLUMN_GAP + COLUMN_WIDTH / 2, column.totalHeight / 2)
    this.setContentSize(WIDTH + COLUMN_GAP + COLUMN_WIDTH, this.height)
  }

  // Count

  private openKeys() {
    this.number.startOver()
    // The price is above the count and changes with it.
    this.keep(new NumberBoardPanel({ onKey: (key) => this.number.type(key) })).openAt(this.getChildByName('priceBg'))
  }
  private showCount() {
    const { price, payType } = this.offer
    const { value } = this.number
    this.getChildByName('numLabel').setString(value)
    const label = this.getChildByName('priceLabel')
    const total = price * Math.max(value, 1)
    label.setString(Math.ceil(total))
    const icon = app.resourcePaths.getMoneyIconPath(payingType(payType, total))
    if (icon) this.getChildByName('moneyIcon').setFrame(icon)
    label.setColor(legibleColor(canPay(payType, total) ? COLORTYPE.yellow : COLORTYPE.red, COLORTYPE.white))
  }

  private buy() {
    const { shopTempInfo, payType, maxCount, price } = this.offer
    if (lacksVipLevel(this.offer)) return say('VIP等级不足')
    if (maxCount === 0) return say('该道具已售罄')
    const count = this.number.value
    if (!count) return say('请输入数量')
    if (!canPay(payType, price * count)) return payType === MONEYTYPE.yb ? askToRecharge() : sayMissing(payType)
    if (!gameData.bagInfo.hasBagSpace(1)) return say('背包空间不足')
    app.statMessageSender.sendShopBuy(shopTempInfo.id, count)
  }
}
