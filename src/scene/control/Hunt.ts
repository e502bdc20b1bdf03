import { gameData } from '../../core/app'
import { getPointDistance } from '../../core/utils/points'
import { isFarAbove } from '../../data/boss/bossRules'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { TARGET_REACH } from '../infos/SceneInfo'
import type { SceneMonsterInfo } from '../infos/SceneMonsterInfo'
import type { SceneObjectInfo } from '../infos/SceneObjectInfo'
import type { SceneModule } from '../SceneModule'

/** Which monsters the own role was sent to fight, and which ones auto-fight therefore takes on or leaves alone. */
export class Hunt {
  /** The kind of monster; 0 for any. */
  private soughtId = 0

  constructor(private readonly module: SceneModule) {}

  begin(soughtId: number) {
    this.soughtId = soughtId
  }
  /** The player begins to fight here. If those whom the role was sent to fight live elsewhere, they are forgotten. */
  fightHere() {
    const { selfRole } = this.module.sceneInfo.roleList
    if (selfRole && !this.isAt(selfRole)) this.soughtId = 0
  }

  /** Where the role stays while a task asks for the monsters that live there. */
  get ground() {
    const { taskInfo, templates, currentMapId } = gameData
    const { soughtId } = this
    const sought = soughtId && taskInfo.needs(soughtId) ? templates.monsterTemplateList.getMonster(soughtId) : undefined
    return sought && sought.homeMapId === currentMapId ? sought.targetPos : undefined
  }
  isAt({ scenePos }: SceneObjectInfo) {
    const { ground } = this
    return !ground || getPointDistance(scenePos, ground) < TARGET_REACH
  }
  /**
   * The player or a task has to ask for two kinds of bosses: those far below the player, which take one of the fights of
   * the day and leave nothing, and the lords of the open lands, which kill players who come to them by chance.
   */
  takesOn(monster: SceneMonsterInfo) {
    const { templates, selfPlayerInfo, taskInfo, copyInfo } = gameData
    const { templateId } = monster
    const isOfCutScene = monster.getObjType() === COMMONSTATICTYPE.soType_clientMonster
    if (!monster.isBoss() || isOfCutScene || templateId === this.soughtId || taskInfo.needs(templateId)) return true
    const { bossTemplateList } = templates
    if (!bossTemplateList.getTemplate(templateId)) return copyInfo.copyId > 0
    return !bossTemplateList.tireIDArr.includes(templateId) || !isFarAbove(selfPlayerInfo.level, monster.getLevel())
  }
}
