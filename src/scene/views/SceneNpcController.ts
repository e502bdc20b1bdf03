import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import type { Point } from '../../platform/engine/EngineNode'
import type { SceneNpcInfo } from '../infos/SceneNpcInfo'
import type { SceneModule } from '../SceneModule'
import { SceneNpc } from './SceneNpc'
import { SceneObjectController } from './SceneObjectController'

export class SceneNpcController extends SceneObjectController<SceneNpcInfo, SceneNpc> {
  constructor(sceneModule: SceneModule) {
    super(sceneModule)
    const { eventTypes } = gameData
    this.ties.listen(this.sceneInfo.npcList, eventTypes.sceneInfo_npcAdd, this.onAdded)
    this.ties.listen(this.sceneInfo.npcList, eventTypes.sceneInfo_npcRemove, this.onRemoved)
    this.ties.listen(app.eventBus, eventTypes.common_102502, this.onNpcTalk)
  }

  protected newView() {
    return new SceneNpc()
  }
  protected checkShow(npc: SceneNpcInfo) {
    return this.sceneModule.showFilter.checkNpcInRange(npc, this.sceneInfo.roleList.selfRole?.scenePos)
  }
  /** Call this when the own role has moved. */
  updateVisibleByPosition(point: Readonly<Point>) {
    for (const [npc, view] of this.views) view.setInView(this.sceneModule.showFilter.checkNpcInRange(npc, point))
  }

  private onNpcTalk({ data: id }: EventOf<'common_102502'>) {
    this.find(id)?.showChat()
  }
  onNpcClicked({ info }: SceneNpc) {
    this.sceneInfo.setSelectedTarget(info)
    this.sceneModule.walkController.walkToNpc(info.getObjId())
  }

  /** Keeps the views when the own role enters the same map again, because the NPCs stay too. */
  override clear() {
    if (gameData.previousMapId !== gameData.currentMapId) this.endAll()
  }
}
