import { app, gameData } from '../../core/app'
import { Ties } from '../../core/Ties'
import type { MapEffectTemplateInfo } from '../../data/tables/MapEffectTemplateInfo'
import type { Point } from '../../platform/engine/EngineNode'
import type { EffectView } from '../../ui/effects/EffectFactory'
import type { SceneModule } from '../SceneModule'

interface Decoration {
  readonly record: MapEffectTemplateInfo
  readonly scenePos: Readonly<Point>
  /** `undefined` while the own role is too far away. */
  effect?: EffectView | undefined
}

/** Plays the decorative effects of a map near the own role. */
export class MapEffectController {
  private decorations: Decoration[] = []
  private readonly ties = new Ties(this)

  constructor(private readonly sceneModule: SceneModule) {
    const { mapDataManager } = sceneModule.sceneInfo
    this.ties.listen(mapDataManager, gameData.eventTypes.sceneInfo_mapDataReady, this.onMapLoaded)
  }
  private onMapLoaded() {
    if (this.decorations.length) return
    const records = gameData.templates.mapEffectTemplateList.getEffectsByMap(gameData.currentMapId)
    this.decorations = records.map((record) => ({ record, scenePos: record.getScenePos() }))
  }

  /** Call this when the own role has moved. */
  updateVisibleByPosition(point: Readonly<Point>) {
    for (const decoration of this.decorations) {
      const isNear = this.sceneModule.showFilter.checkMapEffectInRange(decoration, point)
      if (isNear) decoration.effect ??= newEffect(decoration)
      else hide(decoration)
    }
  }

  /** Keeps the effects when the own role enters the same map again. */
  clear() {
    if (gameData.previousMapId !== gameData.currentMapId) this.disposeAll()
  }
  private disposeAll() {
    for (const decoration of this.decorations.splice(0)) hide(decoration)
  }
  teardown() {
    this.ties.cut()
    this.disposeAll()
  }
}

function newEffect({ record, scenePos }: Decoration) {
  const container = app.layerManager.floorEffectLayer
  const effect = app.effectFactory.attachEffect(record.effectId, { container, invertY: true, disposeOnEnd: false })
  effect?.move(scenePos.x, scenePos.y)
  effect?.setScale(record.scaleX, record.scaleY)
  effect?.setDepth(0)
  return effect
}
function hide(decoration: Decoration) {
  decoration.effect?.dispose()
  decoration.effect = undefined
}
