import { app, gameData } from '../core/app'
import { Ties } from '../core/Ties'
import type { SceneModule } from '../scene/SceneModule'
import { HeadViewController } from './head/HeadViewController'
import { hudPopups } from './hudPopups'
import { MainMenu2 } from './MainMenu2'
import { HongbaoRainController } from './rain/HongbaoRainController'
import { SceneTaskAndTeamPanel } from './tasks/SceneTaskAndTeamPanel'

/** Owns what lies over the map, and opens its popups. One serves all logins. */
export class ScenePanelController {
  readonly sceneInfo
  readonly sceneTaskAndTeamPanel
  readonly mainMenu2
  readonly headViewController
  private readonly hongbaoRainController
  private readonly ties = new Ties(this)

  constructor(readonly sceneModule: SceneModule) {
    this.sceneInfo = sceneModule.sceneInfo
    this.sceneTaskAndTeamPanel = new SceneTaskAndTeamPanel(this)
    this.mainMenu2 = new MainMenu2(this)
    this.headViewController = new HeadViewController(this)
    this.hongbaoRainController = new HongbaoRainController()
  }

  init() {
    app.panelManager.registerPanelList(hudPopups)
    this.sceneTaskAndTeamPanel.setBasePosition({ x: 4, y: gameData.screenHeight - 203 })
    app.layerManager.hudLayer.addChild(this.sceneTaskAndTeamPanel, 9)
  }

  /** For another map. */
  clear() {
    this.updateKillStreak(0)
  }
  /** For another role. */
  resetData() {
    this.hongbaoRainController.clear()
    this.updateKillStreak(0)
  }
  /** Before the whole client restarts. */
  teardown() {
    this.ties.cut()
    this.headViewController.dispose()
    this.mainMenu2.dispose()
    this.sceneTaskAndTeamPanel.dispose()
    this.hongbaoRainController.dispose()
  }

  /** The talk is over: the main screen comes back. */
  hideNpcPanel() {}
  /** The own role lives again. */
  hideRelivePanel() {}
  showBuffPanel() {}
  showPkModePanel() {}
  updateKillStreak(_kills: number) {}
}
