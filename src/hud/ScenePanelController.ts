import { app, gameData } from '../core/app'
import { Ties } from '../core/Ties'
import type { SceneModule } from '../scene/SceneModule'
import { CopyFollowPanelController } from './follow/CopyFollowPanelController'
import { HeadViewController } from './head/HeadViewController'
import { MainMenu2 } from './MainMenu2'
import { NpcVisits } from './NpcVisits'
import { PopupOpener } from './PopupOpener'
import { PkModePanel } from './prompts/PkModePanel'
import { HongbaoRainController } from './rain/HongbaoRainController'
import { SceneNotices } from './SceneNotices'
import { relivePanels } from './sceneRequests'
import { SceneTaskAndTeamPanel } from './tasks/SceneTaskAndTeamPanel'

const SIDE_PANEL_DEPTH = 9
const PK_PANEL_DEPTH = 100

/** Owns everything that lies over the map, and opens its popups. The same controller serves all logins. */
export class ScenePanelController {
  readonly sceneInfo
  readonly sceneTaskAndTeamPanel
  readonly mainMenu2
  readonly headViewController
  readonly copyFollowController = new CopyFollowPanelController(this)
  private readonly hongbaoRainController = new HongbaoRainController()
  private readonly popupOpener = new PopupOpener(this)
  /**
   * Created after the popup opener, because the newest listener is called first: a talk has to end before a popup
   * checks whether it has room.
   */
  private readonly npcVisits = new NpcVisits(this)
  private readonly sceneNotices = new SceneNotices()
  private readonly ties = new Ties(this)
  private pkModePanel: PkModePanel | undefined

  constructor(readonly sceneModule: SceneModule) {
    this.sceneInfo = sceneModule.sceneInfo
    this.sceneTaskAndTeamPanel = new SceneTaskAndTeamPanel(this)
    this.mainMenu2 = new MainMenu2(this)
    this.headViewController = new HeadViewController(this)
  }

  init() {
    const { eventTypes, screenHeight } = gameData
    this.showTasks()
    this.sceneTaskAndTeamPanel.setBasePosition({ x: 4, y: screenHeight - 203 })
    this.ties.listen(app.eventBus, eventTypes.enterMapComplate, () => this.sceneTaskAndTeamPanel.show())
    this.ties.listen(app.eventBus, eventTypes.global_socketClosed, this.showWindows)
  }

  /** Shows the tasks again after something else was in their place. */
  showTasks() {
    const { sceneTaskAndTeamPanel } = this
    if (!sceneTaskAndTeamPanel.getParent()) app.layerManager.hudLayer.addChild(sceneTaskAndTeamPanel, SIDE_PANEL_DEPTH)
  }

  /** Call this before the map changes. */
  clear() {
    this.npcVisits.clear()
    this.updateKillStreak(0)
  }
  /** Call this when the own role is gone. The main screen returns with the next role, on its first map. */
  resetData() {
    this.hongbaoRainController.clear()
    this.updateKillStreak(0)
    this.showWindows()
    this.pkModePanel?.dispose()
    this.copyFollowController.clearAllPanel()
    this.mainMenu2.hide()
    this.sceneTaskAndTeamPanel.hide()
  }
  /** Ends everything that hides windows or opens others, because one may be about to ask the player to reconnect. */
  private showWindows() {
    gameData.guideDelayInfo.resetData()
    this.hideNpcPanel()
    app.layerManager.panelLayer.setVisible(true)
  }
  /** Call this before the whole client restarts. */
  teardown() {
    this.ties.cut()
    this.popupOpener.dispose()
    this.sceneNotices.dispose()
    this.npcVisits.dispose()
    this.pkModePanel?.dispose()
    this.copyFollowController.dispose()
    this.headViewController.dispose()
    this.mainMenu2.dispose()
    this.sceneTaskAndTeamPanel.dispose()
    this.hongbaoRainController.dispose()
  }

  /** Whether a character talks to the player and waits for an answer. */
  get awaitsAnswer() {
    return this.npcVisits.awaitsAnswer
  }
  /** Whether something new is presented to the player, until its picture has arrived at its place. */
  get isPresenting() {
    const isShown = app.panelManager.getPanelByType('GuideFunOpenPanel') !== undefined
    return isShown || this.mainMenu2.localIconController.guideIconFlight.isUnderWay
  }
  hideNpcPanel() {
    this.npcVisits.end()
  }
  /** Call this when the own role lives again. */
  hideRelivePanel() {
    for (const key of relivePanels) app.panelManager.hidePanel(key)
  }
  showBuffPanel() {
    const panel = app.panelManager.showPanel('BuffShowPanel', undefined, { center: false })
    // Beside the tasks
    panel?.setPosition(264, gameData.screenHeight - 476)
  }
  showPkModePanel() {
    if (this.pkModePanel && !this.pkModePanel.released) return
    this.pkModePanel = app.layerManager.hudLayer.addChild(new PkModePanel(), PK_PANEL_DEPTH)
    this.pkModePanel.setPosition(gameData.screenWidth / 2 - 182, gameData.screenHeight / 2 - 69)
  }
  updateKillStreak(kills: number) {
    this.sceneNotices.showKillStreak(kills)
  }
}
