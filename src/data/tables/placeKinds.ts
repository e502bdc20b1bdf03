import { short } from '../../core/kinds'
import { record } from '../../core/record'
import { strSplitToPoints } from '../../core/utils/splitText'
import type { Point } from '../../platform/engine/EngineNode'
import { platform } from '../../platform/Platform'
import { joinRows, textOf } from './textKinds'

/** A position in pixels from the upper left corner of the map. */
export const mapPoint = record({ x: short, y: short })

/**
 * "x,y|x,y": one of the points, chosen at random when the record is read. It stays the same until the client is
 * restarted.
 */
export const somePoint = textOf(
  (source): Point => {
    const points = strSplitToPoints(source)
    const drawn = points.length > 1 ? Math.floor(platform.random() * points.length) : 0
    return points[drawn] ?? { x: 0, y: 0 }
  },
  (where: Point | readonly Point[]) => joinRows([where].flat().map(({ x, y }) => [x, y])),
)
