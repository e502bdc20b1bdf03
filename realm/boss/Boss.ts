import type { BossTemplateInfo } from '../../src/data/tables/BossTemplateInfo'
import type { MonsterTemplateInfo } from '../../src/data/tables/MonsterTemplateInfo'
import { SCRIPTTYPE } from '../../src/data/types/ScriptType'
import type { BossKill } from '../../src/net/boss/bossMessages'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { openScene } from '../scene/openScene'
import { SceneMonster } from '../scene/SceneMonster'
import type { SceneRole } from '../scene/SceneRole'

/** Seconds until the first boss returns. Each later boss takes this much longer. */
const RETURN_DELAY = 60

export interface Rules {
  /** Whether the role may fight this boss. */
  mayFight: (boss: Boss, role: Role) => boolean
  onDeath: (boss: Boss, winner: SceneRole, body: SceneMonster) => void
}

/** A boss of the boss window. It stands on its map; after its death a grave takes its place until it returns. */
export class Boss {
  /** In seconds: when the boss has returned or will return. */
  refreshTime: number
  kills: BossKill[] = []
  private isAway = false
  private body: SceneMonster | undefined
  private lastOpponent: Role | undefined

  constructor(
    readonly realm: Realm,
    readonly template: BossTemplateInfo,
    private readonly rules: Rules,
    /** Its place in the table. Later bosses take longer to return. */
    private readonly index: number,
  ) {
    this.refreshTime = realm.seconds
  }

  get name() {
    return this.monster?.name ?? ''
  }
  get level() {
    return this.monster?.level ?? 0
  }
  /** Whether it belongs to the world bosses, of which a role can fight only some each day. */
  get isOfWorld() {
    return this.template.bossType === this.realm.templates.bossTemplateList.TYPE_WORLD
  }
  get isInVoid() {
    return this.template.bossType === this.realm.templates.bossTemplateList.TYPE_XWJD
  }
  get status() {
    const { template, refreshTime, kills } = this
    return { bossId: template.bossID, refreshTime, kills }
  }
  /** Seconds until it returns after its death. */
  get absence() {
    return RETURN_DELAY * this.index
  }

  /** Seconds since its return. Below 0 while it is dead. */
  get age() {
    return this.realm.seconds - this.refreshTime
  }
  /** Returns true once after each return. */
  noticeReturn() {
    const { isAway } = this
    this.isAway = this.age < 0
    return isAway && !this.isAway
  }
  /** The role that it is fighting. */
  get opponent() {
    return this.body?.target?.role
  }
  /** Returns true once after each change of the opponent. */
  noticeNewOpponent() {
    const { opponent, lastOpponent } = this
    this.lastOpponent = opponent
    return opponent !== lastOpponent
  }

  /** Call this regularly while players are on its map. */
  appear() {
    const { mapID, posList } = this.template
    const monster = this.age < 0 ? this.grave : this.monster
    const [place] = posList
    if (!monster || !place || (this.body?.template === monster && !this.body.isDead)) return
    const scene = openScene(this.realm, mapID)
    if (this.body) scene.monsters.remove(this.body)
    const body = new SceneMonster(scene, monster, place, {
      mayFight: ({ role }) => this.rules.mayFight(this, role),
      onDeath: (winner) => this.rules.onDeath(this, winner, body),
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
