import { SceneModule } from '../scene/SceneModule'

let scene: SceneModule | undefined

/** Returns a map for specimens that need one. Has no main screen, because that would stay visible behind them. */
export function bareMap() {
  if (scene) return scene
  scene = new SceneModule()
  scene.panelController.teardown()
  return scene
}
