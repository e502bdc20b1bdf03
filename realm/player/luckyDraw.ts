import { DRAW_BOXES, DRAW_PRIZES, drawOrders, LuckyDrawOrder } from '../../src/data/counters/luckyDrawRules'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import {
  LuckyDrawDoneRequest,
  LuckyDrawInfoAnswer,
  LuckyDrawRequest,
  LuckyDrawResultAnswer,
} from '../../src/net/player/playerMessages'
import type { Reward } from '../mail/sendMail'
import type { Player } from '../Player'
import { pay } from '../purse'
import type { Realm } from '../Realm'
import { keepForRoles } from '../Role'
import { reward, toReward } from './rewards'

const CELLS = 14
const FULL_LUCK = 100

const drawsOf = keepForRoles(() => ({
  drawCount: 0,
  luckValue: 0,
  claimedBoxIds: [] as number[],
  /** Prizes that are handed out when the wheel has stopped. */
  prizes: [] as Reward[],
}))

/** A wheel of prizes, and boxes for players who use it often. */
export function luckyDraw(realm: Realm) {
  const { activityRankAwardTemplateList } = realm.templates

  const handOut = (player: Player) => reward(player, drawsOf(player.role).prizes.splice(0))
  realm.on(LuckyDrawRequest, (player, { operation, value }) => {
    // Hand out the prizes of a wheel that the player did not watch to the end.
    handOut(player)
    if (operation === LuckyDrawOrder.draw) draw(player, value)
    if (operation === LuckyDrawOrder.claim) claim(player, value)
    player.send(LuckyDrawInfoAnswer, drawsOf(player.role))
  })
  realm.on(LuckyDrawDoneRequest, handOut)
  // Also for players who left before the wheel had stopped.
  realm.onEnter(handOut)

  function draw(player: Player, times: number) {
    const [wheel] = activityRankAwardTemplateList.getEntriesByType(DRAW_PRIZES) ?? []
    const cells = wheel?.itemList.slice(0, CELLS) ?? []
    const price = drawOrders.find(({ draws }) => draws === times)?.price
    if (!cells.length || !price || !pay(player, MONEYTYPE.yb, price)) return
    const draws = drawsOf(player.role)
    const drawn = Array.from({ length: times }, () => Math.floor(realm.random() * cells.length))
    // Bound, because some prizes could otherwise be sold for more than a draw costs.
    draws.prizes.push(...drawn.map((cell) => ({ ...toReward(cells[cell] ?? []), isBound: true })))
    draws.drawCount += times
    draws.luckValue = Math.min(FULL_LUCK, draws.luckValue + times)
    player.send(LuckyDrawResultAnswer, { cell: (drawn.at(-1) ?? 0) + 1 })
  }

  /** The id of a box is the number of draws that it takes. */
  function claim(player: Player, boxId: number) {
    const { drawCount, claimedBoxIds } = drawsOf(player.role)
    const box = activityRankAwardTemplateList.getEntriesByType(DRAW_BOXES)?.find(({ condition }) => condition === boxId)
    if (!box || drawCount <= boxId || claimedBoxIds.includes(boxId)) return
    claimedBoxIds.push(boxId)
    reward(player, box.itemList.map(toReward))
  }
}
