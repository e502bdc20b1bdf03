import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import type { SceneInfo } from './SceneInfo'
import type { SceneMonsterInfo } from './SceneMonsterInfo'
import { SceneObjectList } from './SceneObjectList'

/** Limits a search for monsters. */
export interface MonsterSearch {
  /** Only monsters that the own role may attack. */
  attackable?: boolean
  /** Only monsters that auto-fight may target. */
  autoTarget?: boolean
  /** true = only monsters that `Hunt` allows, false = only the others. */
  isHuntable?: boolean
  skipIds?: readonly number[]
  /** true = only bosses, false = no bosses. */
  isBoss?: boolean
}

/** A list of monsters. Dead ones stay for a while under negative ids, so that new ones can use the old ids. */
export abstract class SceneMortalList extends SceneObjectList<SceneMonsterInfo> {
  private readonly deadMonsters: SceneMonsterInfo[] = []
  private nextDeadId = -1

  constructor(sceneInfo: SceneInfo) {
    const { sceneInfo_monsterAdd, sceneInfo_monsterRemove, sceneInfo_monsterDead } = gameData.eventTypes
    super(sceneInfo, { pace: 5, added: sceneInfo_monsterAdd, removed: sceneInfo_monsterRemove })
    this.ties.listen(app.eventBus, sceneInfo_monsterDead, this.onDeath)
  }

  getMonster(id: number) {
    return this.objects.get(id)
  }
  /** Ignores dead monsters. */
  addMonster(monster: SceneMonsterInfo) {
    if (monster.getHp() > 0) this.add(monster)
  }
  removeMonster(id: number) {
    this.remove(id)
  }
  protected override show(monster: SceneMonsterInfo) {
    if (monster.getHp() > 0) super.show(monster)
  }

  /** The id may belong to a living monster, because another list can have the same id. */
  private onDeath({ data: id }: EventOf<'sceneInfo_monsterDead'>) {
    const monster = this.objects.get(id)
    if (!monster || monster.getHp() > 0) return
    this.release(monster)
    monster.setId(this.nextDeadId--)
    this.deadMonsters.push(monster)
    this.reportDeath(monster)
  }
  protected reportDeath(_monster: SceneMonsterInfo) {}

  protected override tick(seconds: number, frames: number) {
    for (let i = this.deadMonsters.length - 1; i >= 0; i--) {
      const monster = this.deadMonsters[i]
      monster?.addElapsedTime(frames)
      if (!monster?.isExpired()) continue
      this.deadMonsters.splice(i, 1)
      this.announceRemoval(monster)
      monster.dispose()
    }
    super.tick(seconds, frames)
  }
  protected override disposeAll() {
    super.disposeAll()
    for (const monster of this.deadMonsters.splice(0)) monster.dispose()
  }

  /** Returns the monster nearest to the own role. */
  findNearestMonster(search: MonsterSearch = {}) {
    const { attackable, autoTarget, isHuntable, skipIds = [], isBoss } = search
    const { selfRole } = this.sceneInfo.roleList
    const { attackController, hunt } = this.sceneInfo.sceneModule
    return (
      selfRole &&
      this.findNearest(
        selfRole.scenePos,
        (monster) =>
          (isBoss ?? monster.isBoss()) === monster.isBoss() &&
          !skipIds.includes(monster.getObjId()) &&
          !(autoTarget && !monster.template?.isAutoTarget) &&
          (isHuntable === undefined || hunt.mayAttack(monster) === isHuntable) &&
          !(attackable && !attackController.canAttackMonster(monster, false)),
      )
    )
  }
}
