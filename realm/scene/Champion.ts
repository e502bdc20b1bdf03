import { getPointDistance } from '../../src/core/utils/points'
import { BUFFSTATE } from '../../src/data/world/buffRules'
import type { Point } from '../../src/platform/engine/EngineNode'
import { skillsOf } from '../skill/skills'
import { reliveAtArrival } from './deaths'
import type { Fighter } from './Fighter'
import { attack, mayAttack } from './fights'
import { nearestTo } from './nearestTo'
import type { Scene } from './Scene'
import type { SceneRole } from './SceneRole'
import { type Walker, walkerOf } from './Walker'

/** Milliseconds between two attacks. */
const ATTACK_INTERVAL = 1000
/** Milliseconds until a dead champion returns. */
const RETURN_DELAY = 5000
/** Milliseconds from the first player's arrival until it starts, which is after the player's countdown. */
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
    private readonly sceneRole: SceneRole,
    private readonly idlePlaceOf: () => Readonly<Point> | undefined,
  ) {
    this.walker = walkerOf(sceneRole)
  }

  act(now: number) {
    const { sceneRole, walker } = this
    if (this.scene !== sceneRole.scene) this.beginsAt = undefined
    this.scene = sceneRole.scene
    // Wait for the first player, who would otherwise miss the fight while loading the map.
    if (!this.beginsAt && [...sceneRole.scene.roles].some(({ player }) => player)) this.beginsAt = now + START_DELAY
    if (!this.beginsAt || now < this.beginsAt) return
    if (sceneRole.isDead) {
      if (now >= sceneRole.diedAt + RETURN_DELAY) reliveAtArrival(sceneRole)
      return
    }
    walker.step(now)
    if (sceneRole.isIn(BUFFSTATE.rooted)) return walker.stop()
    const post = this.idlePlaceOf()
    const enemy = this.findEnemy()
    if (enemy && (!post || getPointDistance(sceneRole, enemy) <= SIGHT)) this.fight(enemy, now)
    else if (post) walker.follow(post, sceneRole.speed, MARGIN)
  }
  private findEnemy() {
    const { sceneRole } = this
    const others: Fighter[] = [...sceneRole.scene.monsters, ...sceneRole.scene.roles]
    return nearestTo(sceneRole, others, (other) => mayAttack(sceneRole, other))
  }
  private fight(enemy: Fighter, now: number) {
    const { sceneRole, walker } = this
    const { skillTemplateList } = sceneRole.role.realm.templates
    const [normalAttack, ...others] = skillsOf(sceneRole.role)
    const reach = skillTemplateList.getSkill(normalAttack?.id ?? 0)?.castRange ?? 0
    if (!normalAttack || !walker.follow(enemy, sceneRole.speed, reach - MARGIN) || now < this.nextAttackAt) return
    this.nextAttackAt = now + ATTACK_INTERVAL
    const aim = { targetType: enemy.type, targetId: enemy.id, x: enemy.x, y: enemy.y }
    for (const { id, level } of [...others.reverse(), normalAttack])
      if (attack(sceneRole, level, { ...aim, skillId: id })) return
  }
}
