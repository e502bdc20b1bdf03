import { gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { findIn } from '../../core/utils/lists'
import { getPointDistance } from '../../core/utils/points'
import type { Point } from '../../platform/engine/EngineNode'
import type { SceneInfo } from './SceneInfo'
import { SceneObjectList } from './SceneObjectList'
import { ScenePortalInfo } from './ScenePortalInfo'

/** Pixels. The own role enters a gate by itself from this distance. */
const GATE_REACH = 150

/** The gates of the current map. */
export class ScenePortalList extends SceneObjectList<ScenePortalInfo> {
  private filled = false

  constructor(sceneInfo: SceneInfo) {
    const { sceneInfo_portalAdd, sceneInfo_portalRemove, sceneInfo_mapDataReady } = gameData.eventTypes
    super(sceneInfo, { pace: 1, added: sceneInfo_portalAdd, removed: sceneInfo_portalRemove })
    this.ties.listen(sceneInfo.mapDataManager, sceneInfo_mapDataReady, this.onMapDataReady)
  }

  private onMapDataReady({ data: gridFile }: EventOf<'sceneInfo_mapDataReady'>) {
    if (this.filled || gridFile !== gameData.currentMapDataName) return
    this.filled = true
    for (const gate of gameData.templates.gateTemplateList.getGateListByMapId(gameData.currentMapId) ?? []) {
      const portal = new ScenePortalInfo(gate, this.sceneInfo.sceneModule)
      this.add(portal)
      this.showAtOnce(portal)
    }
  }

  /** Returns the first gate near the point. */
  findPortalNear(point: Readonly<Point>) {
    return findIn(this.objects.values(), ({ scenePos }) => getPointDistance(point, scenePos) < GATE_REACH)
  }

  /** Keeps the gates when the own role enters the same map again. */
  override clear() {
    if (gameData.previousMapId === gameData.currentMapId) return
    this.filled = false
    this.disposeAll()
  }

  // Part of the agreed interface, not called yet

  removePortal(id: number) {
    this.remove(id)
  }
}
