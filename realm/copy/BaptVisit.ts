import { SPIRITS } from '../../src/data/copy/copyRules'
import { CopyColorsAnswer, CopyDropsAnswer, CopyMonstersAnswer } from '../../src/net/copy/copyMessages'
import { itemNamed } from '../named'
import type { Player } from '../Player'
import type { Role } from '../Role'
import { drop, takeAll } from '../scene/drops'
import type { SceneMonster } from '../scene/SceneMonster'
import { type SceneRole, sceneRoleOf } from '../scene/SceneRole'
import { DungeonVisit } from './DungeonVisit'
import type { Guest } from './Visit'

const COLORS = [1, 2, 3, 4]
/** Every so many kills, a spirit drops a stone. */
const KILLS_PER_STONE = 4

/** Spirits appear by color, in a random order. If time runs out, players are still paid for the ones they killed. */
export class BaptVisit extends DungeonVisit {
  override readonly waves = COLORS.length
  protected override readonly expPerLevel = 2000
  private readonly colors = this.realm.shuffle(COLORS)

  override get monsterId() {
    return SPIRITS + (this.colors[this.wave - 1] ?? 0)
  }
  protected override dropItems(killer: SceneRole, body: SceneMonster) {
    if (this.kills % KILLS_PER_STONE === 0)
      drop(killer, body, [{ templateId: itemNamed(this.realm, '洗炼石'), count: 1 }])
  }
  override sendState() {
    this.send(CopyColorsAnswer, { colors: this.colors })
    super.sendState()
  }
  protected override sendProgress() {
    this.send(CopyDropsAnswer, { drops: Math.floor(this.kills / KILLS_PER_STONE) })
    const kills = this.colors.map((color, i) => ({
      monsterId: SPIRITS + color,
      count: Math.min(this.monsters, Math.max(0, this.kills - i * this.monsters)),
    }))
    this.send(CopyMonstersAnswer, { kills })
  }

  protected override get isWon() {
    return this.kills > 0
  }
  protected override collect(player: Player, guest: Guest) {
    if (!this.finishedAt) return this.hand(player, guest, [])
    // Clients leave right after the last kill, so collect all drops for them.
    const sceneRole = sceneRoleOf(player.role)
    if (sceneRole.scene === this.scene) takeAll(player, sceneRole)
    super.collect(player, guest)
  }
  protected override expFor(role: Role, guest: Guest) {
    return Math.floor((super.expFor(role, guest) * this.kills) / (this.waves * this.monsters))
  }
  protected override getValues(role: Role, guest: Guest) {
    return { value1: this.duration, value2: this.expFor(role, guest) }
  }
}
