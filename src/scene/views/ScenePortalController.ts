import { gameData } from '../../core/app'
import type { Point } from '../../platform/engine/EngineNode'
import type { ScenePortalInfo } from '../infos/ScenePortalInfo'
import type { SceneModule } from '../SceneModule'
import { SceneObjectController } from './SceneObjectController'
import { ScenePortal } from './ScenePortal'

export class ScenePortalController extends SceneObjectController<ScenePortalInfo, ScenePortal> {
  constructor(sceneModule: SceneModule) {
    super(sceneModule)
    const { portalList } = this.sceneInfo
    this.ties.listen(portalList, gameData.eventTypes.sceneInfo_portalAdd, this.onAdded)
    this.ties.listen(portalList, gameData.eventTypes.sceneInfo_portalRemove, this.onRemoved)
  }

  protected newView({ template }: ScenePortalInfo) {
    return template.isHidden ? undefined : new ScenePortal()
  }
  /** Gates are loaded before the own role is on the map. `updateVisibleByPosition` then shows the near ones. */
  protected checkShow(gate: ScenePortalInfo) {
    const { selfRole } = this.sceneInfo.roleList
    return !!selfRole && this.sceneModule.showFilter.checkDropInRange(gate, selfRole.scenePos)
  }
  /** Call this when the own role has moved. */
  updateVisibleByPosition(point: Readonly<Point>) {
    for (const [gate, view] of this.views) view.setInView(this.sceneModule.showFilter.checkDropInRange(gate, point))
  }

  onPortalClicked({ info }: ScenePortal) {
    this.sceneModule.walkController.walkToGate(info.getObjId())
  }

  /** Keeps the views when the own role enters the same map again, because the gates stay too. */
  override clear() {
    if (gameData.previousMapId !== gameData.currentMapId) this.endAll()
  }
}
