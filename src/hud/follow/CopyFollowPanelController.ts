import { app, gameData } from '../../core/app'
import { Ties } from '../../core/Ties'
import type { BasePanel } from '../../ui/panels/BasePanel'
import type { ScenePanelController } from '../ScenePanelController'
import { followPanels } from './followPanels'

const FOLLOW_PANEL_DEPTH = 11

/** Shows the panel of the current map in place of the tasks, which return on maps without one. */
export class CopyFollowPanelController {
  private followPanel: BasePanel | undefined
  private readonly ties = new Ties(this)

  constructor(private readonly controller: ScenePanelController) {
    const { common_mapArrived, copy_exit } = gameData.eventTypes
    this.ties.listen(app.eventBus, common_mapArrived, this.updateFollowPanel)
    this.ties.listen(app.eventBus, copy_exit, this.clearAllPanel)
  }

  /** Replaces the panel on each map. */
  private updateFollowPanel() {
    this.clearAllPanel()
    const row = followPanels.find(({ isHere }) => isHere())
    if (row) {
      const panel = new row.panelClass(this.controller)
      this.followPanel = panel
      const { x, y } = row.place()
      panel.setPosition(x, y)
      panel.prepare()
      app.layerManager.hudLayer.addChild(panel, FOLLOW_PANEL_DEPTH)
      this.controller.sceneTaskAndTeamPanel.removeFromParent()
    } else this.controller.showTasks()
    app.eventBus.announce(gameData.eventTypes.mainmenu_updateSkillPad)
  }

  /** The tasks return on the next map. */
  clearAllPanel() {
    this.followPanel?.dispose()
    this.followPanel = undefined
  }
  dispose() {
    this.ties.cut()
    this.clearAllPanel()
  }
}
