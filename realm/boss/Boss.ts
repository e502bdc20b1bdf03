import type { BossTemplateInfo } from '../../src/data/tables/BossTemplateInfo'
import type { MonsterTemplateInfo } from '../../src/data/tables/MonsterTemplateInfo'
import { SCRIPTTYPE } from '../../src/data/types/ScriptType'
import type { BossKill } from '../../src/net/boss/bossMessages'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { openScene } from '../scene/openScene'
import { SceneMonster } from '../scene/SceneMonster'
import type { SceneRole } from '../scene/SceneRole'
import { areTeammates } from '../team/areTeammates'

export interface Rules {
  /** Whether the role may fight it. */
  isFor: (boss: Boss, role: Role) => boolean
  onFall: (boss: Boss, killer: SceneRole, body: SceneMonster) => void
}

/** One of the boss window. It stands on its map; after its fall there is a grave, until it comes again. */
export class Boss {
  /** Seconds. */
  refreshTime: number
  kills: BossKill[] = []
  private isAway = false
  private body: SceneMonster | undefined
  private lastOpponent: Role | undefined

  constructor(
    private readonly realm: Realm,
    readonly template: BossTemplateInfo,
    private readonly rules: Rules,
  ) {
    this.refreshTime = realm.seconds
  }

  /** Seconds since it has come; below 0 while it is away. */
  get age() {
    return this.realm.seconds - this.refreshTime
  }
  /** Whether it has come back since it was last asked. */
  hasReturned() {
    const { isAway } = this
    this.isAway = this.age < 0
    return isAway && !this.isAway
  }
  /** Whom it fights. */
  get opponent() {
    return this.body?.target?.role
  }
  /** Whether it has turned to somebody else since it was last asked. */
  hasTurned() {
    const { opponent, lastOpponent } = this
    this.lastOpponent = opponent
    return opponent !== lastOpponent
  }

  /** To be called again and again while players are on its map. */
  appear() {
    const { mapID, posList } = this.template
    const monster = this.age < 0 ? this.grave : this.monster
    const [place] = posList
    if (!monster || !place || (this.body?.template === monster && !this.body.isDead)) return
    const scene = openScene(this.realm, mapID)
    if (this.body) scene.monsters.remove(this.body)
    const body = new SceneMonster(scene, monster, place, {
      isFor: ({ role }) => this.rules.isFor(this, role),
      onDeath: (killer) => this.rules.onFall(this, winnerOf(body, killer), body),
    })
    this.body = body
    scene.monsters.add(body)
  }
  private get monster() {
    return this.realm.templates.monsterTemplateList.records.get(this.template.bossID)
  }
  private get grave() {
    const isOwn = (monster: MonsterTemplateInfo) =>
      monster.getScript(SCRIPTTYPE.monster_is_dead_boss)?.[1] === `${this.template.bossID}`
    return [...this.realm.templates.monsterTemplateList.records.values()].find(isOwn)
  }
}

/** Whom it fought, as everybody could see; who strikes last only within the same team. */
function winnerOf({ target }: SceneMonster, killer: SceneRole) {
  if (!target?.isThere || target.isDead) return killer
  return areTeammates(target.role, killer.role) ? killer : target
}
