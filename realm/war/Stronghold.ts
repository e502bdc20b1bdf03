import type { Point } from '../../src/platform/engine/EngineNode'
import type { Scene } from '../scene/Scene'
import { SceneMonster } from '../scene/SceneMonster'

/** A stronghold belongs to the first side at this value, to the second at the same below 0. */
const TAKEN = 1000
/** For each second and each fighter that one side has more there. */
const STEP = 50
/** Kinds of monster: of nobody, of the first side, of the second. */
const BANNERS = [210503, 210501, 210502]

/** Its banner shows whose it is. Nobody has to fight it. */
class Banner extends SceneMonster {
  override act() {}
}

/** A place that changes hands when one side has more fighters there for a while. */
export class Stronghold {
  value = 0
  /** The side that holds it; 0 for nobody. */
  holder = 0
  private banner: Banner | undefined

  constructor(
    private readonly scene: Scene,
    /** As the ground calls it. */
    readonly id: number,
    readonly place: Readonly<Point>,
  ) {
    this.raise()
  }

  /** Returns whether it has changed hands. */
  pull(first: number, second: number) {
    this.value = Math.max(-TAKEN, Math.min(TAKEN, this.value + (first - second) * STEP))
    const holder = this.value === TAKEN ? 1 : this.value === -TAKEN ? 2 : this.holder
    if (holder === this.holder) return false
    this.holder = holder
    this.raise()
    return true
  }
  private raise() {
    const { scene } = this
    const template = scene.realm.templates.monsterTemplateList.records.get(BANNERS[this.holder] ?? 0)
    if (this.banner) scene.monsters.remove(this.banner)
    // On both sides
    this.banner = template && new Banner(scene, template, this.place, { sides: [1, 2] })
    if (this.banner) scene.monsters.add(this.banner)
  }
}
