import { byte, int, short } from '../../core/kinds'
import { record } from '../../core/record'
import type { Point } from '../../platform/engine/EngineNode'
import { hundredths } from './fractionKinds'

/** An animation on a map. */
export class MapEffectTemplateInfo extends record({
  id: int,
  /** The id of a figure. */
  effectId: int,
  mapId: int,
  x: short,
  y: short,
  scaleX: hundredths,
  scaleY: hundredths,
  /** 1 = in the scene, 2 = on the moving background. */
  effectKind: byte,
}) {
  getScenePos(): Point {
    return { x: this.x, y: this.y }
  }
}
