import { SECONDS } from '../../src/core/utils/times'
import { OpenCloudBuyAwardInfo } from '../../src/data/activity/OpenCloudBuyAwardInfo'
import { CLOSING, FREE_FOR_ALL } from '../../src/data/activity/OpenCloudBuyInfo'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import {
  CloudBuyAnswer,
  CloudBuyKind,
  CloudBuyLogAnswer,
  CloudBuyLogRequest,
  CloudBuyRequest,
} from '../../src/net/activity/activityMessages'
import { refuse } from '../chat/notices'
import { countServerDays, secondsOfDay, tellEveryDay } from '../daily/days'
import { sendMail } from '../mail/sendMail'
import { anyNeighbour } from '../neighbours/neighbours'
import type { Player } from '../Player'
import { rewardFromDropBag } from '../player/rewards'
import { pay } from '../purse'
import type { Realm } from '../Realm'
import type { Role } from '../Role'

/** Milliseconds between two purchases by neighbours. */
const PACE = 10_000
const MOST_NAMES = 20
const MOST_AWARDS = 50

/** Players buy shares of a prize. When all are sold, one share wins. */
export function cloudBuy(realm: Realm) {
  const { openCloudBuyTemplateList, vipTemplateList, dropBagTemplateList } = realm.templates
  const serverDay = countServerDays(realm)
  const hour = () => secondsOfDay(realm) / SECONDS.hour
  const awards: OpenCloudBuyAwardInfo[] = []
  const names: string[] = []
  let draw = { day: 0, periods: 1, shares: [] as Role[], isDrawn: false }

  /** Returns the current draw. Each day starts again with the first one. */
  function currentDraw() {
    if (draw.day !== serverDay()) draw = { day: serverDay(), periods: 1, shares: [], isDrawn: false }
    return draw
  }
  const prizeOf = ({ day, periods }: Pick<typeof draw, 'day' | 'periods'>) =>
    openCloudBuyTemplateList.recordsInOrder.find((prize) => prize.day === day && prize.periods === periods)
  const sharesOf = (role: Role) => currentDraw().shares.filter((owner) => owner === role).length
  const sharesLeft = () => (prizeOf(currentDraw())?.totalNum ?? 0) - currentDraw().shares.length

  function tell(player: Player) {
    const { day, periods } = currentDraw()
    player.send(CloudBuyAnswer, {
      day,
      periods,
      newBuyTimes: sharesOf(player.role),
      totalCanBuyNum: sharesLeft(),
      participants: names,
    })
  }
  tellEveryDay(realm, tell)
  realm.on(CloudBuyLogRequest, (player) => player.send(CloudBuyLogAnswer, { awards }))
  realm.on(CloudBuyRequest, (player, { kind }) => {
    if (kind === CloudBuyKind.buyShare) buy(player)
    tell(player)
  })

  function buy(player: Player) {
    const { role } = player
    const prize = prizeOf(currentDraw())
    const limit = (prize?.personalLimit ?? 0) + (vipTemplateList.records.get(role.vipLevel)?.cloudBuyNum ?? 0)
    const isAllowed = hour() >= FREE_FOR_ALL || sharesOf(role) < limit
    if (!prize || !isOpen()) return refuse(player, '本期已经截止')
    if (!isAllowed) return refuse(player, `每期限购${limit}份`)
    if (!pay(player, MONEYTYPE.yb, openCloudBuyTemplateList.price)) return
    rewardFromDropBag(player, prize.baseAward)
    sell(role)
  }
  const isOpen = () => sharesLeft() > 0 && hour() < CLOSING

  function sell(role: Role) {
    currentDraw().shares.push(role)
    names.unshift(role.roleName)
    names.length = Math.min(names.length, MOST_NAMES)
    if (sharesLeft() <= 0) end()
  }
  /** Draws the winner. If no share was sold, nobody wins. */
  function end() {
    const { day, periods, shares } = draw
    const winner = realm.pick(shares)
    const prize = prizeOf(draw)
    if (!prize) return
    draw.isDrawn = true
    const { roleId = 0, roleName: name = '', career = 0 } = winner ?? {}
    awards.unshift(new OpenCloudBuyAwardInfo({ roleId, timestamp: realm.seconds, name, day, periods, career }))
    awards.length = Math.min(awards.length, MOST_AWARDS)
    if (winner) {
      const items = dropBagTemplateList.getLstBySex(prize.grandAward, career)
      sendMail(winner, { title: '云购大奖', content: `恭喜您赢得第${periods}期云购大奖！`, items })
    }
    // The last draw of the day stays visible.
    const next = { day, periods: periods + 1, shares: [], isDrawn: false }
    if (prizeOf(next) && hour() < CLOSING) draw = next
  }

  realm.every(PACE, () => {
    // At the end of the day, draw the winner even if shares are left.
    if (hour() >= CLOSING && !currentDraw().isDrawn) end()
    const buyer = isOpen() && anyNeighbour(realm)
    if (buyer) sell(buyer.role)
  })
}
