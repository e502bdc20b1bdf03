import type { Point } from '../../src/platform/engine/EngineNode'
import { monsterNamed } from '../named'
import type { Scene } from '../scene/Scene'
import { SceneMonster } from '../scene/SceneMonster'

/** The value at which the first side takes it. The second side takes it at the negative value. */
const TAKEN = 1000
/** The change each second for each additional fighter of a side. */
const STEP = 50
/** The monsters that show the holder: nobody, first side, second side. */
const banners = ['无主军旗', '赤营军旗', '青营军旗'] as const

/** A banner that shows the holder. It does nothing else. */
class Banner extends SceneMonster {
  override act() {}
}

/** A place that a side takes by having more fighters there for a while. */
export class Stronghold {
  value = 0
  /** The side that holds it. 0 = none. */
  holder = 0
  private banner: Banner | undefined

  constructor(
    private readonly scene: Scene,
    /** The id of its area on the map's grid. */
    readonly id: number,
    readonly place: Readonly<Point>,
  ) {
    this.raise()
  }

  /** Returns whether another side has taken it. */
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
    const template = scene.realm.templates.monsterTemplateList.records.get(
      monsterNamed(scene.realm, banners[this.holder] ?? banners[0]),
    )
    if (this.banner) scene.monsters.remove(this.banner)
    // Belongs to both sides, so that nobody can attack it
    this.banner = template && new Banner(scene, template, this.place, { sides: [1, 2] })
    if (this.banner) scene.monsters.add(this.banner)
  }
}
