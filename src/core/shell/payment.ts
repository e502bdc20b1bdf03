import type { Product } from '../../data/tables/PayTemplateList'
import type { PayOrder } from '../../platform/Shell'
import { gameData } from '../app'
import { md5 } from '../utils/bytes'

const DEFAULT_PATTERN = 'ut_aid_sid_pt_uid'
/** Order modes from the login answer. All others use the usual pattern as it is. */
const HASHED = 1
const OWN_PATTERN = 2

/** The version number that the payment page expects. */
const PAGE_VERSION = '10'

/** The operator's id for a payment. `time` is the server's, in milliseconds. */
export function makeOrderText(payType: number, time: number) {
  const { loginInfo, selfPlayerInfo } = gameData
  const { orderMode, orderTemplate, agentId } = loginInfo
  const places = [
    ['aid', agentId],
    ['pt', payType],
    ['ut', time],
    ['sid', selfPlayerInfo.serverId],
    ['uid', selfPlayerInfo.shortAccount],
  ] as const
  const pattern = (orderMode === OWN_PATTERN && orderTemplate) || DEFAULT_PATTERN
  const text = places.reduce<string>((filled, [place, value]) => filled.replace(place, () => String(value)), pattern)
  return orderMode === HASHED ? md5(text) : text
}

export function makePayOrder(product: Product, time: number): PayOrder {
  const { gameConfig, loginInfo, selfPlayerInfo: player, templates } = gameData
  return {
    serverId: player.serverId,
    roleId: player.roleId,
    shortAccount: player.shortAccount,
    roleName: player.roleName,
    level: player.level,
    vipLevel: player.vipLevel,
    price: product.price,
    unit: product.unit,
    count: product.count,
    order: makeOrderText(product.payType, time),
    payUrl: gameConfig.payUrl,
    yb: player.moneyInfo.yb ?? 0,
    clubName: player.clubName,
    serverName: loginInfo.serverName ?? '',
    productId: templates.payTemplateList.getProductId(product) ?? '',
    text: product.desc,
    version: PAGE_VERSION,
  }
}

/** The address that reports a payment to the operator's statistics. */
export function makeBillUrl({ serverId, shortAccount, price, order }: PayOrder, payType: number, time: number) {
  const { gameConfig, loginInfo } = gameData
  const values = {
    a: String(gameConfig.agentId),
    s: String(serverId),
    u: shortAccount,
    t: String(time),
    m: String(price),
    o: order,
    un: loginInfo.account,
    tp: String(payType),
  }
  return `${gameConfig.billUrl}?${new URLSearchParams(values)}`
}
