import { ushort } from '../../core/kinds'
import { record } from '../../core/record'
import { GridType, type MapCell } from './SceneMapValue'

/** A cell of an older map. The first two of its five decimal digits contain the properties. */
export class SceneMapValueOld extends record({ value: ushort }) implements MapCell {
  /** The kind of ground. */
  get vh() {
    return Math.floor(this.value / 10_000)
  }
  /** 1 = jump area. */
  get vt() {
    return Math.floor((this.value % 10_000) / 1000)
  }

  isStandable() {
    return this.vh > 0 || this.isJumpArea()
  }
  isWalkableGround() {
    return this.vh > 0 && this.vt === 0
  }
  isJumpArea() {
    return this.vt === 1
  }
  isMasked() {
    return this.vh === GridType.masked
  }
  isInSwim() {
    return false
  }
  isSafeArea() {
    return false
  }
  getOtherType() {
    return 0
  }
}
