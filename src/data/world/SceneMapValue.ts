import { ubyte, ushort } from '../../core/kinds'
import { record } from '../../core/record'

/** Properties of a map's ground in one cell. */
export interface MapCell {
  isStandable(): boolean
  /** Whether roles can walk there, and not only stand. */
  isWalkableGround(): boolean
  /** Whether roles can cross the cell by jumping. */
  isJumpArea(): boolean
  /** Whether scenery hides the roles, so that their figures are drawn translucent. */
  isMasked(): boolean
  isInSwim(): boolean
  isSafeArea(): boolean
  /** Returns the number of the area. In some dungeons, the client reports it to the server. */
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

/** The cell for all points outside the map. */
export const defaultCell: MapCell = new SceneMapValue({ gridType: 0, areaType: 0, otherType: 0 })
