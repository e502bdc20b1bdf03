import { getPointDistance } from '../../src/core/utils/points'
import { BUFFSTATE } from '../../src/data/world/buffRules'
import type { Point } from '../../src/platform/engine/EngineNode'
import { skillsOf } from '../skill/skills'
import { relive } from './deaths'
import type { Fighter } from './Fighter'
import { attack, mayAttack } from './fights'
import { nearestTo } from './nearestTo'
import type { Scene } from './Scene'
import type { SceneRole } from './SceneRole'
import { type Walker, walkerOf } from './Walker'

// Milliseconds: between two attacks, until a dead champion returns, and from the first player's arrival until it
// starts, which is after the player's countdown
const ATTACK_INTERVAL = 1000
const RETURN_DELAY = 5000
const START_DELAY = 7000
/** Pixels. A champion leaves its post for enemies within this distance. */
const SIGHT = 350
/** Pixels. It goes closer than necessary by this much. */
const MARGIN = 40

/**
 * Plays a role that has no player: holds its post, attacks enemies with its skills, and returns after death.
 *
 *     one.pilot = new Champion(one, () => altar)
 */
export class Champion {
  private readonly walker: Walker
  private nextAttackAt = 0
  private scene: Scene | undefined
  private beginsAt: number | undefined

  constructor(
    private readonly one: SceneRole,
    private readonly idlePlaceOf: () => Readonly<Point> | undefined,
  ) {
    this.walker = walkerOf(one)
  }

  act(now: number) {
    const { one, walker } = this
    if (this.scene !== one.scene) this.beginsAt = undefined
    this.scene = one.scene
    // Wait for the first player, who would otherwise miss the fight while loading the map.
    if (!this.beginsAt && [...one.scene.roles].some(({ player }) => player)) this.beginsAt = now + START_DELAY
    if (!this.beginsAt || now < this.beginsAt) return
    if (one.isDead) {
      if (now >= one.diedAt + RETURN_DELAY) relive(one, one.scene.arrivalFor(one))
      return
    }
    walker.step(now)
    if (one.isIn(BUFFSTATE.rooted)) return walker.stop()
    const post = this.idlePlaceOf()
    const enemy = this.findEnemy()
    if (enemy && (!post || getPointDistance(one, enemy) <= SIGHT)) this.fight(enemy, now)
    else if (post) walker.follow(post, one.speed, MARGIN)
  }
  private findEnemy() {
    const { one } = this
    const others: Fighter[] = [...one.scene.monsters, ...one.scene.roles]
    return nearestTo(one, others, (other) => mayAttack(one, other))
  }
  private fight(enemy: Fighter, now: number) {
    const { one, walker } = this
    const { skillTemplateList } = one.role.realm.templates
    const [normalAttack, ...others] = skillsOf(one.role)
    const reach = skillTemplateList.getSkill(normalAttack?.id ?? 0)?.castRange ?? 0
    if (!normalAttack || !walker.follow(enemy, one.speed, reach - MARGIN) || now < this.nextAttackAt) return
    this.nextAttackAt = now + ATTACK_INTERVAL
    const aim = { targetType: enemy.type, targetId: enemy.id, x: enemy.x, y: enemy.y }
    for (const { id, level } of [...others.reverse(), normalAttack])
      if (attack(one, level, { ...aim, skillId: id })) return
  }
}
