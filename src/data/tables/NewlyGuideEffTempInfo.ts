import { gameData } from '../../core/app'
import { byte, int } from '../../core/kinds'
import { record } from '../../core/record'
import type { Point } from '../../platform/engine/EngineNode'
import { GUIDECLICKTYPE } from '../types/GuideClickType'

/** An arrow or a flash of the newbie guide. `GUIDECLICKTYPE` lists its constants. */
export class NewlyGuideEffTempInfo extends record({
  id: int,
  type: byte,
  /** The id of a figure. */
  effectId: int,
  posXtype: byte,
  posYtype: byte,
  /** The distance from the sides of the screen that `posXtype` and `posYtype` select. */
  x: int,
  y: int,
  rotateType: int,
}) {
  getDisplayPos(): Point {
    const { screenWidth, screenHeight } = gameData
    const { LEFT, CTENTER, RIGHT, BOTTOM, TOP } = GUIDECLICKTYPE
    return {
      x: { [LEFT]: this.x, [CTENTER]: screenWidth / 2 + this.x, [RIGHT]: screenWidth - this.x }[this.posXtype] ?? 0,
      y: { [BOTTOM]: this.y, [TOP]: screenHeight - this.y }[this.posYtype] ?? 0,
    }
  }
  /** Returns the rotation in degrees. */
  getRotate() {
    const { ROTATE_TOP, ROTATE_LEFT, ROTATE_BOTTM } = GUIDECLICKTYPE
    return { [ROTATE_TOP]: -90, [ROTATE_LEFT]: -180, [ROTATE_BOTTM]: -270 }[this.rotateType] ?? 0
  }
}
