import { app, gameData } from '../../core/app'
import { sayText } from '../../core/say'
import type { ShopItemTemplateInfo } from '../../data/tables/ShopItemTemplateInfo'
import { MODULETYPE } from '../../data/types/ModuleType'
import { MONEYTYPE } from '../../data/types/MoneyType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'

/** What a VIP level allows, and the next one. */
export interface PurchaseLimit {
  /** None for goods without a limit. */
  maxCount?: number | undefined
  /** 0 when the player's level is enough. */
  needVipLv?: number
  nextVipLv?: number
  vipAdtCount?: number
}

export const lacksVipLevel = ({ needVipLv = 0 }: PurchaseLimit) => gameData.selfPlayerInfo.vipLevel < needVipLv
/** Goods with a limit cannot even be counted before the level is there. */
export const isBarred = (offer: PurchaseLimit) => offer.maxCount !== undefined && lacksVipLevel(offer)

/** Empty for goods without a limit. */
export function limitText(offer: PurchaseLimit) {
  const { maxCount, nextVipLv = 0, vipAdtCount = 0 } = offer
  if (maxCount === undefined) return ''
  const more = nextVipLv > 0 ? `，升至V${nextVipLv}限购额+${vipAdtCount}` : ''
  return `当前限购${isBarred(offer) ? 0 : maxCount}${more}`
}

export const canPay = (payType: number, amount: number) =>
  gameData.selfPlayerInfo.moneyInfo.hasEnoughMoney(payType, amount)

/** At once, of what costs nothing. */
const MOST_GIFTS = 999

/** The highest count to choose: what is left and can be paid, and at least one, so that who is short learns of it. */
export function countToBuy({ price, payType, isBatchBuy }: ShopItemTemplateInfo, left?: number) {
  if (!isBatchBuy) return 1
  const balance = gameData.selfPlayerInfo.moneyInfo.getMoney(payType)
  const payable = price > 0 ? Math.floor(balance / price) : (left ?? MOST_GIFTS)
  return Math.max(1, Math.min(payable, left ?? payable))
}

/** The balance that an amount is taken from: where bound ingots come first, they have to cover it alone. */
export function payingType(payType: number, amount: number) {
  const { bindYb, bybFirst, yb } = MONEYTYPE
  if (payType !== bybFirst) return payType
  return !canPay(bindYb, amount) && canPay(yb, amount) ? yb : bindYb
}

/** Where ingots are sold. */
export function openRecharge() {
  app.moduleManager.openModule(MODULETYPE.vip, [PANELTABTYPE.pay])
}

export function askToRecharge() {
  gameData.ask('您的元宝不足\n\n是否充值?', openRecharge, { parseMarkup: false })
}

/** Before a way that costs ingots, bound ones first. */
export function askForFare(fare: number, go: () => void) {
  const pay = () => (canPay(MONEYTYPE.bybFirst, fare) ? go() : askToRecharge())
  gameData.ask(app.languagePack.getText('boss.text9', '', fare), pay)
}

/** 铜币不足 */
export function sayShortOf(payType: number) {
  const name = gameData.selfPlayerInfo.moneyInfo.getMoneyName(payType)
  sayText('shopItemView.text1', name)
}
