import { MS } from '../../src/core/utils/times'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { COIN_PRAYER, EXP_PRAYER } from '../../src/data/welfare/WelfareInfo'
import { PrayerRequest, PrayersAnswer, PrayersRequest } from '../../src/net/welfare/welfareMessages'
import { keepForToday, sendEveryDay } from '../daily/days'
import type { Player } from '../Player'
import { gainExp } from '../player/experience'
import { earn, pay } from '../purse'
import type { Realm } from '../Realm'
import { keepForRoles } from '../Role'

/** Milliseconds between two free prayers for copper. */
const FREE_PRAYER_INTERVAL = 8 * MS.hour

const prayersOf = keepForToday(
  () =>
    new Map([
      [COIN_PRAYER, 0],
      [EXP_PRAYER, 0],
    ]),
)
const freeOf = keepForRoles(() => ({ from: 0 }))

/** Players pray for copper and experience. It costs ingots and is limited by the VIP level; some prayers are free. */
export function prayers(realm: Realm) {
  const { vipTemplateList, playerLevelTemplateList } = realm.templates

  const send = (player: Player) => {
    const secondsToFree = Math.max(0, Math.ceil((freeOf(player.role).from - realm.now()) / MS.second))
    player.send(PrayersAnswer, { prayers: prayersOf(player.role), secondsToFree })
  }
  sendEveryDay(realm, send)
  realm.on(PrayersRequest, send)

  realm.on(PrayerRequest, (player, { kind }) => {
    const { role } = player
    const gains = playerLevelTemplateList.getInfo(role.level)
    if (!gains || !prayersOf(role).has(kind) || !(useFreePrayer(player, kind) || buy(player, kind))) return
    if (kind === COIN_PRAYER) earn(player, MONEYTYPE.tongBi, gains.prayCoin)
    else gainExp(player, gains.prayExp)
    send(player)
  })

  /** Returns false if the prayer has to be paid. */
  function useFreePrayer({ role }: Player, kind: number) {
    const free = freeOf(role)
    if (kind !== COIN_PRAYER || free.from > realm.now()) return false
    free.from = realm.now() + FREE_PRAYER_INTERVAL
    return true
  }
  function buy(player: Player, kind: number) {
    const done = prayersOf(player.role).get(kind) ?? 0
    const vip = vipTemplateList.records.get(player.role.vipLevel)
    const allowed = (kind === COIN_PRAYER ? vip?.coinAmount : vip?.expAmount) ?? 0
    const price =
      kind === COIN_PRAYER
        ? vipTemplateList.getConsumeByCoinNum(done, allowed)
        : vipTemplateList.getConsumeByExpNum(done, allowed)
    if (done >= allowed || price === undefined || !pay(player, MONEYTYPE.yb, price)) return false
    prayersOf(player.role).set(kind, done + 1)
    return true
  }
}
