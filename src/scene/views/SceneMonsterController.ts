import { app, gameData } from '../../core/app'
import { sayText } from '../../core/say'
import { findIn } from '../../core/utils/lists'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import type { SceneMonsterInfo } from '../infos/SceneMonsterInfo'
import type { SceneModule } from '../SceneModule'
import type { SceneMonster } from './SceneMonster'
import { SceneObjectController } from './SceneObjectController'

export class SceneMonsterController extends SceneObjectController<SceneMonsterInfo, SceneMonster> {
  constructor(sceneModule: SceneModule) {
    super(sceneModule)
    const { eventTypes } = gameData
    for (const list of [this.sceneInfo.monsterList, this.sceneInfo.sceneMoviceMonsterList]) {
      this.ties.listen(list, eventTypes.sceneInfo_monsterAdd, this.onAdded)
      this.ties.listen(list, eventTypes.sceneInfo_monsterRemove, this.onRemoved)
    }
    this.ties.listen(app.eventBus, eventTypes.setting_showMonstersUpdate, this.refreshVisibility)
  }

  /** Monsters of cut-scenes can have the same ids. */
  getMonster(id: number, type: number = COMMONSTATICTYPE.soType_monster) {
    return findIn(this.views.values(), ({ info }) => info.getObjId() === id && info.getObjType() === type)
  }
  protected newView(monster: SceneMonsterInfo) {
    return gameData.sceneEffectCache.getMonster(monster)
  }
  protected checkShow(monster: SceneMonsterInfo) {
    return this.sceneModule.showFilter.checkMonsterShow(monster)
  }
  /** Keeps the view for the next monster with the same figure. */
  protected override endView(view: SceneMonster) {
    const { info } = view
    view.stopAndHide()
    gameData.sceneEffectCache.recycleMonster(view, info)
  }

  onMonsterClicked({ info }: SceneMonster) {
    const { ownRoleView } = this.sceneModule.roleController
    if (!ownRoleView) return
    if (gameData.bossInfo.isTiredOf(info.templateId)) return sayText('boss.text10')
    this.sceneInfo.setSelectedTarget(info)
    if (!ownRoleView.info.actionState.isAutoFighting()) this.sceneModule.attackController.startTargetAttack()
  }

  protected override endAll() {
    super.endAll()
    gameData.sceneEffectCache.clearMonsterPool()
  }
}
