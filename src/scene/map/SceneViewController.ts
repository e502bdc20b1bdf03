import type { Point } from '../../platform/engine/EngineNode'
import type { SceneModule } from '../SceneModule'
import { SceneCamera } from './SceneCamera'
import { SceneDepthSorter } from './SceneDepthSorter'

/** What the player sees of the map: the camera on the own role, the ground under it, and the order of all that stands there. */
export class SceneViewController {
  readonly camera = new SceneCamera()
  readonly depthSorter = new SceneDepthSorter()

  constructor(readonly sceneModule: SceneModule) {}

  getDepthSorter() {
    return this.depthSorter
  }
  /** The own role has moved. */
  centerOnSelf() {}
  /** Shows a place of the map. With `moveImmediately`, the view goes there however near it is. */
  setForseMapCenter(_point: Readonly<Point>, _moveImmediately = false) {}
  /** Whether the map moves with the camera. */
  setScreenFollow(_value: boolean, _renderNow = true) {}
  /** Whether the view stops at the edges of the map. */
  setViewRectBorder(value: boolean) {
    this.camera.setViewRectBorder(value)
  }
  setCameraRect(moveImmediately: boolean) {
    this.camera.setMoveImmediately(moveImmediately)
  }

  /** On open ground, in window points: selects who stands there, or walks. */
  touchMap(_x: number, _y: number) {}

  /** Another map, or the same again. */
  resetForMap() {}
  clear() {}
  teardown() {}
}
