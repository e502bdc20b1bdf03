import { SECONDS } from '../../src/core/utils/times'
import { OpenCloudBuyAwardInfo } from '../../src/data/activity/OpenCloudBuyAwardInfo'
import { CLOSING } from '../../src/data/activity/OpenCloudBuyInfo'
import { CloudBuyAnswer } from '../../src/net/activity/activityMessages'
import { secondsOfDay, serverDayOf } from '../daily/days'
import { sendMail } from '../mail/sendMail'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import type { Role } from '../Role'

const MAX_NAMES = 20
const MAX_AWARDS = 50

/** Draws one prize after the other. Each day begins again with the first one. */
export class Raffle {
  /** Newest first. */
  readonly awards: OpenCloudBuyAwardInfo[] = []
  /** The latest buyers. */
  private readonly names: string[] = []
  private draw = { day: 0, periods: 1, shares: [] as Role[], isDrawn: false }

  constructor(private readonly realm: Realm) {}

  get hour() {
    return secondsOfDay(this.realm) / SECONDS.hour
  }
  private get today() {
    const day = serverDayOf(this.realm)
    const last = this.draw
    if (last.day !== day) {
      this.draw = { day, periods: 1, shares: [], isDrawn: false }
      // The computer may have slept through the evening.
      if (!last.isDrawn) this.end(last)
    }
    return this.draw
  }
  get prize() {
    const { day, periods } = this.today
    return this.prizeOf(day, periods)
  }
  private prizeOf(day: number, periods: number) {
    const { recordsInOrder } = this.realm.templates.openCloudBuyTemplateList
    return recordsInOrder.find((prize) => prize.day === day && prize.periods === periods)
  }
  get sharesLeft() {
    return (this.prize?.totalNum ?? 0) - this.today.shares.length
  }
  get isOpen() {
    return this.sharesLeft > 0 && this.hour < CLOSING
  }
  sharesOf(role: Role) {
    return this.today.shares.filter((owner) => owner === role).length
  }

  sell(role: Role) {
    this.today.shares.push(role)
    this.names.unshift(role.roleName)
    this.names.splice(MAX_NAMES)
    if (this.sharesLeft <= 0) this.end()
  }
  /** Call this regularly. At the end of the day, it draws the winner even if shares are left. */
  close() {
    if (this.hour >= CLOSING && !this.today.isDrawn) this.end()
  }
  /** Draws the winner. If no share was sold, nobody wins. */
  private end(draw = this.today) {
    const { day, periods, shares } = draw
    const prize = this.prizeOf(day, periods)
    if (!prize) return
    draw.isDrawn = true
    const winner = this.realm.pick(shares)
    const { roleId = 0, roleName: name = '', career = 0 } = winner ?? {}
    const timestamp = this.realm.seconds
    this.awards.unshift(new OpenCloudBuyAwardInfo({ roleId, timestamp, name, day, periods, career }))
    this.awards.splice(MAX_AWARDS)
    if (winner) {
      const items = this.realm.templates.dropBagTemplateList.getLstBySex(prize.grandAward, career)
      sendMail(winner, { title: '云购大奖', content: `恭喜您赢得第${periods}期云购大奖！`, items })
    }
    // The last draw of the day stays visible.
    const hasNext = draw === this.draw && this.prizeOf(day, periods + 1) && this.hour < CLOSING
    if (hasNext) this.draw = { day, periods: periods + 1, shares: [], isDrawn: false }
  }

  send(player: Player) {
    const { day, periods } = this.today
    player.send(CloudBuyAnswer, {
      day,
      periods,
      newBuyTimes: this.sharesOf(player.role),
      totalCanBuyNum: this.sharesLeft,
      participants: this.names,
    })
  }
}
