import { gameData } from '../../core/app'
import { getPointDistance } from '../../core/utils/points'
import { isFarAbove } from '../../data/boss/bossRules'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { TARGET_REACH } from '../infos/SceneInfo'
import type { SceneMonsterInfo } from '../infos/SceneMonsterInfo'
import type { SceneObjectInfo } from '../infos/SceneObjectInfo'
import type { SceneModule } from '../SceneModule'

/** Knows which monsters the own role was sent to fight, and decides which ones auto-fight may attack. */
export class Hunt {
  /** The kind of monster; 0 = any. */
  private wantedId = 0

  constructor(private readonly module: SceneModule) {}

  begin(wantedId: number) {
    this.wantedId = wantedId
  }
  /**
   * Call this when the player starts a fight here. Forgets the monsters that the role was sent to fight if they live
   * elsewhere.
   */
  fightHere() {
    const { selfRole } = this.module.sceneInfo.roleList
    if (selfRole && !this.isAt(selfRole)) this.wantedId = 0
  }
  /** Ends the order to fight a boss. Otherwise auto-fight would fight it again each time it returns. */
  onKill(monster: SceneMonsterInfo) {
    if (monster.isBoss() && monster.templateId === this.wantedId) this.wantedId = 0
  }

  /** The place where the role stays while a task needs the monsters that live there. */
  get ground() {
    const { taskInfo, templates, currentMapId } = gameData
    const { wantedId } = this
    const wanted = wantedId && taskInfo.needs(wantedId) ? templates.monsterTemplateList.getMonster(wantedId) : undefined
    return wanted && wanted.homeMapId === currentMapId ? wanted.targetPos : undefined
  }
  isAt({ scenePos }: SceneObjectInfo) {
    const { ground } = this
    return !ground || getPointDistance(scenePos, ground) < TARGET_REACH
  }
  /**
   * Whether auto-fight may attack the monster. Some bosses need an order of the player or a task: those above the
   * player's level and the bosses of the open maps, which would kill him, and those far below, which use up one of the
   * day's fights without a reward.
   */
  mayAttack(monster: SceneMonsterInfo) {
    const { templates, selfPlayerInfo, taskInfo, copyInfo } = gameData
    const { templateId } = monster
    const isOfCutScene = monster.getObjType() === COMMONSTATICTYPE.soType_clientMonster
    if (!monster.isBoss() || isOfCutScene || templateId === this.wantedId || taskInfo.needs(templateId)) return true
    const { bossTemplateList } = templates
    if (!bossTemplateList.getTemplate(templateId)) return copyInfo.copyId > 0
    const level = selfPlayerInfo.level
    const bossLevel = monster.getLevel()
    const isWasted = bossTemplateList.tireIDArr.includes(templateId) && isFarAbove(level, bossLevel)
    return level >= bossLevel && !isWasted
  }
}
