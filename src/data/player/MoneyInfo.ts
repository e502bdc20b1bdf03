import { app, gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { say, sayText } from '../../core/say'
import type { TextKey } from '../language/LanguagePack'
import { ITEMGETTYPE } from '../types/ItemGetType'
import { MONEYTYPE } from '../types/MoneyType'
import { POPUPTYPE } from '../types/PopUpType'

/** The own balances, as the server sends them. */
interface MoneyUpdate {
  yb: number
  bindYb: number
  tb: number
  totalRecharge: number
  rechargeValue2: number
  xyValue: number
  /** The total at the start of each of the last days. Day 1 is today. */
  rechargeByDay: readonly { day: number; total: number }[]
  valuesByKey: ReadonlyMap<number, number>
}

/** Balances by money type, with the language keys of their name and of the notice when there is too little. */
const kinds: Record<number, [balance: Balance, name: TextKey, lack: TextKey]> = {
  [MONEYTYPE.yb]: ['yb', 'money.name1', 'moneyInfo.tips1'],
  [MONEYTYPE.bindYb]: ['bindYb', 'money.nameby', 'moneyInfo.tips2'],
  [MONEYTYPE.tongBi]: ['tb', 'money.name3', 'moneyInfo.tips3'],
  [MONEYTYPE.clubYb]: ['clubContribution', 'money.name4', 'moneyInfo.tips4'],
  [MONEYTYPE.xyValue]: ['xyValue', 'money.name5', 'moneyInfo.tips5'],
  [MONEYTYPE.bybFirst]: ['bindYb', 'money.name2', 'moneyInfo.tips1'],
}
type Balance = 'yb' | 'bindYb' | 'tb' | 'clubContribution' | 'xyValue'

/** Gains of these currencies are shown as items. */
const gainItems = [
  ['yb', 'ingotItemId'],
  ['bindYb', 'boundIngotItemId'],
  ['tb', 'copperItemId'],
] as const

/** The own player's balances. `undefined` until the first update. */
export class MoneyInfo extends EventDispatcher {
  yb: number | undefined
  bindYb: number | undefined
  tb: number | undefined
  xyValue: number | undefined
  clubContribution: number | undefined
  totalRecharge = 0
  rechargeValue2 = 0
  /** Stored as sent by the server, but not used. */
  valuesByKey: ReadonlyMap<number, number> = new Map()
  /** The total before the latest update. −1 before the first one. */
  allOldChongZhi = -1
  isFirstCharge = false
  private rechargeByDay = new Map<number, number>()

  updateMoney({ rechargeByDay, ...balances }: MoneyUpdate) {
    const gains = gainItems.filter(([currency]) => balances[currency] > (this[currency] ?? Number.POSITIVE_INFINITY))
    this.allOldChongZhi = this.allOldChongZhi < 0 ? balances.totalRecharge : this.totalRecharge
    const { yb, bindYb, tb, totalRecharge, rechargeValue2, xyValue, valuesByKey } = balances
    Object.assign(this, { yb, bindYb, tb, totalRecharge, rechargeValue2, xyValue, valuesByKey })
    this.rechargeByDay = new Map(rechargeByDay.map(({ day, total }) => [day, total]))
    const { eventTypes } = gameData
    if (this.allOldChongZhi === 0 && this.totalRecharge > 0) {
      this.isFirstCharge = true
      app.eventBus.announce(eventTypes.show_LuckyRechargePanel)
      this.announce(eventTypes.pop_update, POPUPTYPE.PAY)
    }
    this.announce(eventTypes.playerInfo_moneyUpdate)
    const { itemTemplateList } = gameData.templates
    for (const [, item] of gains) {
      app.gainEffectQueue.addGainItem(itemTemplateList[item], ITEMGETTYPE.ItemCommonUpdate)
    }
  }

  setClubContribution(value: number) {
    const old = this.clubContribution
    if (value === old) return
    this.clubContribution = value
    if (old !== undefined && value > old) say(`获得${value - old}帮贡`)
    this.announce(gameData.eventTypes.playerInfo_moneyUpdate)
  }

  getMoney(type: number) {
    const balance = kinds[type]?.[0]
    return (balance && this[balance]) ?? 0
  }
  /** For `bybFirst`, one of the two balances has to cover the whole amount. */
  hasEnoughMoney(type: number, amount: number) {
    if (!kinds[type]) return false
    return this.getMoney(type) >= amount || (type === MONEYTYPE.bybFirst && this.getMoney(MONEYTYPE.yb) >= amount)
  }
  /** Like `hasEnoughMoney`, but shows a notice if the money is not enough. */
  checkMoney(type: number, amount: number) {
    const isEnough = this.hasEnoughMoney(type, amount)
    if (!isEnough) this.showMoneyLackTip(type)
    return isEnough
  }
  getMoneyName(type: number) {
    return kinds[type] ? app.languagePack.getText(kinds[type][1]) : ''
  }
  showMoneyLackTip(type: number) {
    if (kinds[type]) sayText(kinds[type][2])
  }

  getTodayCharge() {
    return this.totalRecharge - (this.rechargeByDay.get(1) ?? 0)
  }

  resetData() {
    this.resetTo(new MoneyInfo())
  }

  // Part of the agreed interface, not called yet

  getChargeSince(seconds: number) {
    const { serverTime } = gameData
    const day = serverTime.getDaysBetween(seconds, serverTime.getServerTimeSec()) + 1
    return this.totalRecharge - (this.rechargeByDay.get(day) ?? 0)
  }
}
