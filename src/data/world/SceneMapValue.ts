import { ubyte, ushort } from '../../core/kinds'
import { record } from '../../core/record'

/** What the ground of a map allows in one cell. */
export interface MapCell {
  isStandable(): boolean
  /** One can also walk there, not only stand. */
  isWalkableGround(): boolean
  /** One gets across by jumping. */
  isJumpArea(): boolean
  /** Something hides who stands there, so figures are translucent. */
  isMasked(): boolean
  isInSwim(): boolean
  isSafeArea(): boolean
  /** The number of an area that some dungeons are told about. */
  getOtherType(): number
}

export const GridType = { blocked: 0, open: 1, masked: 2 }
export const AreaType = { swim: 20, jump: 70 }
export const SAFE_AREA = 9

export class SceneMapValue
  extends record({
    /** One of `GridType`. */
    gridType: ubyte,
    /** One of `AreaType`, or 0. */
    areaType: ubyte,
    otherType: ushort,
  })
  implements MapCell
{
  isStandable() {
    return this.gridType > 0 || this.isJumpArea()
  }
  isWalkableGround() {
    return this.gridType > 0 && !this.isJumpArea()
  }
  isJumpArea() {
    return this.areaType === AreaType.jump
  }
  isMasked() {
    return this.gridType === GridType.masked
  }
  isInSwim() {
    return this.areaType === AreaType.swim
  }
  isSafeArea() {
    return this.otherType === SAFE_AREA
  }
  getOtherType() {
    return this.otherType
  }
}

/** Beyond the edges of every map. */
export const defaultCell: MapCell = new SceneMapValue({ gridType: 0, areaType: 0, otherType: 0 })
