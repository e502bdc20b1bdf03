import { app, gameData } from '../../core/app'
import { sayText } from '../../core/say'
import type { ShopItemTemplateInfo } from '../../data/tables/ShopItemTemplateInfo'
import { MODULETYPE } from '../../data/types/ModuleType'
import { MONEYTYPE } from '../../data/types/MoneyType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'

/** How many pieces the player's VIP level allows, and the next one. */
export interface PurchaseLimit {
  /** `undefined` = no limit. */
  maxCount?: number | undefined
  /** 0 if the player's level is high enough. */
  needVipLv?: number
  nextVipLv?: number
  vipAdtCount?: number
}

export const lacksVipLevel = ({ needVipLv = 0 }: PurchaseLimit) => gameData.selfPlayerInfo.vipLevel < needVipLv
/** Whether the player's VIP level is too low to buy any of these limited goods. */
export const isBarred = (offer: PurchaseLimit) => offer.maxCount !== undefined && lacksVipLevel(offer)

/** Returns "" for goods without a limit. */
export function limitText(offer: PurchaseLimit) {
  const { maxCount, nextVipLv = 0, vipAdtCount = 0 } = offer
  if (maxCount === undefined) return ''
  const more = nextVipLv > 0 ? `，升至V${nextVipLv}限购额+${vipAdtCount}` : ''
  return `当前限购${isBarred(offer) ? 0 : maxCount}${more}`
}

export const canPay = (payType: number, amount: number) =>
  gameData.selfPlayerInfo.moneyInfo.hasEnoughMoney(payType, amount)

/** The highest count of free goods at once. */
const MAX_GIFTS = 999

/**
 * Returns the highest count that is left and can be paid for. It is at least 1, so that players without money are told
 * what is missing.
 */
export function countToBuy({ price, payType, isBatchBuy }: ShopItemTemplateInfo, left?: number) {
  if (!isBatchBuy) return 1
  const balance = gameData.selfPlayerInfo.moneyInfo.getMoney(payType)
  const payable = price > 0 ? Math.floor(balance / price) : (left ?? MAX_GIFTS)
  return Math.max(1, Math.min(payable, left ?? payable))
}

/** Returns the balance that pays an amount. With `bybFirst`, bound ingots pay only if they cover the whole amount. */
export function payingType(payType: number, amount: number) {
  const { bindYb, bybFirst, yb } = MONEYTYPE
  if (payType !== bybFirst) return payType
  return !canPay(bindYb, amount) && canPay(yb, amount) ? yb : bindYb
}

/** Opens the window that sells ingots. */
export function openRecharge() {
  app.moduleManager.openModule(MODULETYPE.vip, [PANELTABTYPE.pay])
}

export function askToRecharge() {
  gameData.ask('您的元宝不足\n\n是否充值?', openRecharge, { parseMarkup: false })
}

/** Asks before a journey that costs ingots. Bound ingots are used first. */
export function askForFare(fare: number, go: () => void) {
  const pay = () => (canPay(MONEYTYPE.bybFirst, fare) ? go() : askToRecharge())
  gameData.ask(app.languagePack.getText('boss.text9', '', fare), pay)
}

/** Says that money is missing: 铜币不足 */
export function sayMissing(payType: number) {
  const name = gameData.selfPlayerInfo.moneyInfo.getMoneyName(payType)
  sayText('shopItemView.text1', name)
}
