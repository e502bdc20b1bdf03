import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { CopyExpAnswer, CopyInspireAnswer } from '../../src/net/copy/copyMessages'
import type { Player } from '../Player'
import { gainExp } from '../player/experience'
import { pay } from '../purse'
import { keepForRoles } from '../Role'
import { Visit } from './Visit'

/** Experience of a monster, by the level of the role. */
const EXP_PER_LEVEL = 500
/** That the monsters bring more with each inspiration. */
const GAIN = 0.1
const MOST_INSPIRATIONS = 10
/** Rows of the cost table for an inspiration, and how many can be had for it. */
const payments = [
  { cost: 30, money: MONEYTYPE.tongBi, most: 5 },
  { cost: 31, money: MONEYTYPE.yb, most: MOST_INSPIRATIONS },
]

const bestOf = keepForRoles(() => ({ exp: 0 }))

/** Wave after wave, and the faster for those who are inspired. Whoever leaves early keeps what was gained. */
export class ExpVisit extends Visit {
  protected override readonly waves = 5
  protected override readonly monsters = 6
  override readonly delay = 10
  private exp = 0
  /** For copper, for ingots. */
  private readonly inspirations = [0, 0]

  private get inspired() {
    return this.inspirations.reduce((sum, count) => sum + count, 0)
  }
  inspire(player: Player, payment: number) {
    const [way, bought = 0] = [payments[payment], this.inspirations[payment]]
    const price = way && player.role.realm.templates.costTemplateList.getCostInfo(way.cost)?.value
    if (!way || price === undefined || bought >= way.most || this.inspired >= MOST_INSPIRATIONS) return
    if (!pay(player, way.money, price)) return
    this.inspirations[payment] = bought + 1
    this.tellMore()
  }

  override kill() {
    const exp = Math.floor(this.role.level * EXP_PER_LEVEL * (1 + this.inspired * GAIN))
    const player = this.role.player
    if (player) gainExp(player, exp, true)
    this.exp += exp
    super.kill()
  }
  override tellMore() {
    const [byCopper = 0, byIngots = 0] = this.inspirations
    this.send(CopyInspireAnswer, { byCopper, byIngots })
    this.send(CopyExpAnswer, { exp: this.exp })
  }

  protected override get isWon() {
    return true
  }
  protected override getValues() {
    const best = bestOf(this.role)
    const values = { value1: this.kills, value2: best.exp, value3: this.exp }
    best.exp = Math.max(best.exp, this.exp)
    return values
  }
}
