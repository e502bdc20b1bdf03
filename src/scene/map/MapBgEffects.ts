import { app, gameData } from '../../core/app'
import type { Size } from '../../platform/engine/EngineNode'
import { NxNode } from '../../ui/display/NxNode'
import { fillWindow } from './fillWindow'
import { MapBgStrip } from './MapBgStrip'

/** The kind of map effects that belong to the far background. */
const EFFECT_KIND = 2

/** Effects that fly past behind a map, or above it. Their positions refer to the background picture. */
export class MapBgEffects extends NxNode {
  constructor(mapId: number, picture: Size) {
    super()
    fillWindow(this, picture)
    const strip = this.addChild(new MapBgStrip(picture.width))
    const left = -picture.width / 2
    for (const effect of gameData.templates.mapEffectTemplateList.getEffectsByMap(mapId, EFFECT_KIND)) {
      for (const start of [left, left + picture.width]) {
        const view = app.effectFactory.attachEffect(effect.effectId, { container: strip })
        view?.move(start + effect.x, picture.height / 2 - effect.y)
        view?.setScale(effect.scaleX, effect.scaleY)
      }
    }
  }
}
