import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { PayInfoAnswer } from '../../src/net/vip/vipMessages'
import { countRecharge } from '../activity/recharges'
import { forgetOldest } from '../forgetOldest'
import type { Player } from '../Player'
import { earn } from '../purse'
import type { Realm } from '../Realm'
import { keepForRoles } from '../Role'
import { extendIngotGift } from '../welfare/ingotGift'
import { page } from './page'

/** The type of the product with a daily gift. */
const DAILY_GIFT = 30

/** In characters. */
const LONGEST_ORDER = 100
const MAX_ORDERS = 100
/** The latest orders that a role has paid. */
const ordersOf = keepForRoles(() => new Set<string>())

/** How often a role has bought each product, by product id. */
const purchasesOf = keepForRoles(() => new Map<number, number>())
function sendPurchases(player: Player) {
  const purchases = [...purchasesOf(player.role)].map(([productId, count]) => ({ productId, count }))
  player.send(PayInfoAnswer, { purchases })
}

/** The page that confirms an order. It takes no money. */
const payPage = page(
  '充值',
  `<h1></h1>
  <p id="price"></p>
  <p>练习服，不收取任何费用</p>
  <button id="pay">确认支付</button>
  <button id="cancel">取消</button>
  <script>
    const order = new URLSearchParams(location.search)
    const end = (result) => parent.postMessage({ result, values: '' }, '*')
    document.querySelector('h1').textContent = order.get('text')
    document.querySelector('#price').textContent = order.get('roleName') + '　¥' + order.get('price')
    document.querySelector('#cancel').onclick = () => end(2)
    document.querySelector('#pay').onclick = async ({ target }) => {
      target.disabled = true
      const signal = AbortSignal.timeout(10000)
      const answer = await fetch('/game/api/pay_order.php' + location.search, { signal }).catch(() => ({ ok: false }))
      if (answer.ok) return end(0)
      target.disabled = false
      target.textContent = '支付失败，重试'
    }
  </script>`,
)

/** Serves the payment page and delivers what players buy. */
export function payments(realm: Realm) {
  realm.onEnter(sendPurchases)
  realm.web.serve('/game/api/pay_page.php', () => payPage)
  // The client reports statistics here. They are ignored.
  realm.web.serve('/game/api/o.php', () => ({ rs: 1 }))

  realm.web.serve('/game/api/pay_order.php', (query) => {
    const order = query.get('order') ?? ''
    const role = realm.roles.get(Number(query.get('roleId')))
    if (!role || order.length > LONGEST_ORDER) return undefined
    // A repeated order means that the first answer was lost, so do not deliver it again.
    if (ordersOf(role).has(order)) return { rs: 1 }
    const buyer = role.player
    const product = realm.templates.payTemplateList
      .getAllPayItems()
      .find(({ price, count }) => price === Number(query.get('price')) && count === Number(query.get('count')))
    if (!buyer || !product) return undefined
    if (order) ordersOf(role).add(order)
    forgetOldest(ordersOf(role), MAX_ORDERS)
    const purchases = purchasesOf(buyer.role)
    const before = purchases.get(product.id) ?? 0
    purchases.set(product.id, before + 1)
    // The daily gift does not count as a recharge, as its description says.
    if (product.payType === DAILY_GIFT) extendIngotGift(buyer)
    else countRecharge(buyer, product.count)
    earn(buyer, MONEYTYPE.yb, product.count + (before ? 0 : product.firstBonus))
    sendPurchases(buyer)
    return { rs: 1 }
  })
}
