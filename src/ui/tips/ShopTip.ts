import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import type { ItemTemplateInfo } from '../../data/tables/ItemTemplateInfo'
import type { ShopItemTemplateInfo } from '../../data/tables/ShopItemTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { MONEYTYPE } from '../../data/types/MoneyType'
import { TIPBTNTYPE } from '../../data/types/TipBtnType'
import { DELETE_KEY } from '../dialogs/Keypad'
import { NumberBoardPanel } from '../dialogs/NumberBoardPanel'
import {
  askToRecharge,
  canPay,
  isBarred,
  lacksVipLevel,
  limitText,
  type PurchaseLimit,
  sayShortOf,
} from '../dialogs/purchase'
import { onPress } from '../display/onPress'
import { legibleColor } from '../text/legibleColor'
import { ActionColumn, COLUMN_WIDTH } from './ActionColumn'
import { BaseTip } from './BaseTip'
import type { shopTip } from './ShopTip.layout'

export interface ShopTipData extends PurchaseLimit {
  shopTempInfo: ShopItemTemplateInfo
  itemTemp: ItemTemplateInfo
  price: number
  /** A `MONEYTYPE`. */
  payType: number
  initCount: number
  /** The highest count. */
  canBuyCount: number
  /** Pieces in one purchase. */
  groupCount: number
  /** How many more can be bought; none for goods without a limit. */
  limitLeftCount?: number
  /** Whether a count can be chosen. */
  isBatchBuy: boolean
}

const WIDTH = 355
const HEAD_HEIGHT = 164
const ROW_HEIGHT = 50
/** The corners are adorned. */
const MARGIN = 28
const COLUMN_GAP = 5

/** An offer of the shop, and how many of it to buy. */
export class ShopTip extends BaseTip<typeof shopTip> {
  private count: number
  private readonly highest: number
  /** The next digit takes the place of the count. */
  private isFirstInput = true
  private readonly grid = this.getChildByName('cellBg').addChild(app.uiFactory.newItemGrid())

  constructor(private readonly offer: ShopTipData) {
    super('shopTip.ExportJson')
    this.count = offer.initCount
    this.highest = isBarred(offer) ? 0 : offer.canBuyCount
    this.showItem()
    this.arrange()
    if (offer.limitLeftCount === undefined || offer.limitLeftCount > 0) this.addColumn()
    this.removeBgClick(this.getChildByName('bg'))
    onPress(this.getChildByName('reduceBtn'), () => this.setCount(this.count - 1))
    onPress(this.getChildByName('addBtn'), () => this.setCount(this.count + 1))
    onPress(this.getChildByName('numBg'), () => this.openKeys())
    this.setCount(this.count)
  }

  private showItem() {
    const { itemTemp, groupCount, payType } = this.offer
    this.grid.setTipEnabled(false)
    this.grid.setTemplateInfo(itemTemp)
    this.grid.setCount(groupCount)
    const name = this.getChildByName('nameLabel')
    name.setString(itemTemp.name)
    name.setColor(legibleColor(COLORTYPE.getColorByQuality(itemTemp.quality), COLORTYPE.brown))
    const level = this.getChildByName('levelLabel')
    level.setString(itemTemp.useLevel)
    if (itemTemp.useLevel > gameData.selfPlayerInfo.level) level.setColor(legibleColor(COLORTYPE.red, COLORTYPE.brown))
    const icon = app.resourcePaths.getMoneyIconPath(payType)
    if (icon) this.getChildByName('moneyIcon').setFrame(icon)
  }

  /** From the lowest row up. */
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
    text.setPosition(24, y + 20)
    y += text.height + 28 + HEAD_HEIGHT
    this.getChildByName('headLayer').setPositionY(y)
    this.getChildByName('bg').setContentSize(WIDTH, y)
    this.setContentSize(WIDTH, y)
  }

  private addColumn() {
    const buy = () => {
      this.buy()
      app.tipManager.hide()
    }
    const column = this.addChild(new ActionColumn([{ text: TIPBTNTYPE.nameLst[TIPBTNTYPE.GOU_MAI] ?? '', run: buy }]))
    if (lacksVipLevel(this.offer)) column.setGray()
    column.setPosition(WIDTH + COLUMN_GAP + COLUMN_WIDTH / 2, column.totalHeight / 2)
    this.setContentSize(WIDTH + COLUMN_GAP + COLUMN_WIDTH, this.height)
  }

  // Count

  private openKeys() {
    this.keep(new NumberBoardPanel({ onKey: (key) => this.type(key) })).openAt(this.getChildByName('numBg'))
  }
  private type(key: number) {
    const isCleared = key === DELETE_KEY
    this.setCount(isCleared ? 1 : (this.isFirstInput ? 0 : this.count * 10) + key)
    this.isFirstInput = isCleared
  }
  private setCount(count: number) {
    const { price, payType } = this.offer
    this.count = Math.min(Math.max(count, 1), this.highest)
    this.getChildByName('numLabel').setString(this.count)
    const label = this.getChildByName('priceLabel')
    const total = price * Math.max(this.count, 1)
    label.setString(Math.ceil(total))
    label.setColor(legibleColor(canPay(payType, total) ? COLORTYPE.yellow : COLORTYPE.red, COLORTYPE.white))
  }

  private buy() {
    const { shopTempInfo, payType, maxCount, price } = this.offer
    if (lacksVipLevel(this.offer)) return say('VIP等级不足')
    if (maxCount === 0) return say('该道具已售罄')
    if (!this.count) return say('请输入数量')
    if (!canPay(payType, price * this.count)) return payType === MONEYTYPE.yb ? askToRecharge() : sayShortOf(payType)
    if (!gameData.bagInfo.hasBagSpace(1)) return say('背包空间不足')
    app.statMessageSender.sendShopBuy(shopTempInfo.id, this.count)
  }
}
