import { app } from '../core/app'
import { Ties } from '../core/Ties'
import type { SceneModule } from '../scene/SceneModule'
import { hudPopups } from './hudPopups'

/** Owns what lies over the map, and opens its popups. One serves all logins. */
export class ScenePanelController {
  readonly sceneInfo
  private readonly ties = new Ties(this)

  constructor(readonly sceneModule: SceneModule) {
    this.sceneInfo = sceneModule.sceneInfo
  }

  init() {
    app.panelManager.registerPanelList(hudPopups)
  }

  /** For another map. */
  clear() {
    this.updateKillStreak(0)
  }
  /** For another role. */
  resetData() {
    this.updateKillStreak(0)
  }
  /** Before the whole client restarts. */
  teardown() {
    this.ties.cut()
  }

  /** The talk is over: the main screen comes back. */
  hideNpcPanel() {}
  /** The own role lives again. */
  hideRelivePanel() {}
  showBuffPanel() {}
  showPkModePanel() {}
  updateKillStreak(_kills: number) {}
}
