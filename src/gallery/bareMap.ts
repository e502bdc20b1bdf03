import { SceneModule } from '../scene/SceneModule'

let scene: SceneModule | undefined

/** For specimens that belong to a map: one without a main screen, which would stay behind them. */
export function bareMap() {
  if (scene) return scene
  scene = new SceneModule()
  scene.panelController.teardown()
  return scene
}
