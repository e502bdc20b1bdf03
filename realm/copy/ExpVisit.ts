import { sumOf } from '../../src/core/utils/lists'
import { MS } from '../../src/core/utils/times'
import { INSPIRATION_GAIN, inspirationPayments, MAX_INSPIRATIONS } from '../../src/data/copy/copyRules'
import { CopyExpAnswer, CopyInspireAnswer } from '../../src/net/copy/copyMessages'
import { monsterNamed } from '../named'
import type { Player } from '../Player'
import { expFromMonster, gainExp } from '../player/experience'
import { pay } from '../purse'
import { keepForRoles, type Role } from '../Role'
import { addBuff, BUFF } from '../scene/fighterBuffs'
import { sceneRoleOf } from '../scene/SceneRole'
import { DungeonVisit } from './DungeonVisit'
import type { Guest } from './Visit'

/** Experience for a monster, by level of the role. */
const EXP_PER_LEVEL = 100
const WAVES = 5
const MONSTERS_PER_WAVE = 6
/** Returns the experience for all wolves, without bonuses. */
export const expOfWolves = ({ level }: Role) => WAVES * MONSTERS_PER_WAVE * level * EXP_PER_LEVEL

const bestOf = keepForRoles(() => ({ exp: 0 }))

/** Waves of wolves. Inspired players kill them faster, and leaving early costs no experience. */
export class ExpVisit extends DungeonVisit {
  override readonly waves = WAVES
  override readonly monsters = MONSTERS_PER_WAVE
  override readonly delay = 10
  private exp = 0
  /** Inspirations bought with copper and with ingots. */
  private readonly inspirations = [0, 0]

  override get monsterId() {
    return monsterNamed(this.realm, '山中孤狼')
  }
  private get inspired() {
    return sumOf(this.inspirations, (count) => count)
  }
  inspire(player: Player, payment: number) {
    const [way, bought = 0] = [inspirationPayments[payment], this.inspirations[payment]]
    const price = way && this.realm.templates.costTemplateList.getCostInfo(way.cost)?.value
    if (!way || price === undefined || bought >= way.most || this.inspired >= MAX_INSPIRATIONS) return
    if (!pay(player, way.money, price)) return
    this.inspirations[payment] = bought + 1
    const sceneRole = sceneRoleOf(player.role)
    sceneRole.damageFactor = 1 + (this.inspired * INSPIRATION_GAIN) / 100
    addBuff(sceneRole, BUFF.inspiration, (this.wholeTime - this.age) * MS.second)
    this.sendInspirations()
  }

  override leave(role: Role) {
    sceneRoleOf(role).temporaryBuffs.get(BUFF.inspiration)?.end()
    super.leave(role)
  }

  override kill() {
    for (const role of this.guests.keys()) {
      const exp = expFromMonster(role, role.level * EXP_PER_LEVEL)
      if (role.player) gainExp(role.player, exp, true)
      this.exp += exp
    }
    super.kill()
  }
  /** Send this on entry, because the client takes every later message for a purchase. */
  override sendEntry(role: Role, options?: { entries?: number; isBack?: boolean }) {
    super.sendEntry(role, options)
    this.sendInspirations()
  }
  private sendInspirations() {
    const [byCopper = 0, byIngots = 0] = this.inspirations
    this.send(CopyInspireAnswer, { byCopper, byIngots })
  }
  protected override get killsToShow() {
    const total = this.waves * this.monsters
    return { left: total - this.kills, total }
  }
  protected override sendProgress() {
    this.send(CopyExpAnswer, { exp: this.exp })
  }

  protected override get isWon() {
    return true
  }
  protected override getValues(role: Role) {
    return { value1: this.kills, value2: bestOf(role).exp, value3: this.exp }
  }
  protected override sendResult(player: Player, guest: Guest) {
    super.sendResult(player, guest)
    const best = bestOf(player.role)
    best.exp = Math.max(best.exp, this.exp)
  }
}
