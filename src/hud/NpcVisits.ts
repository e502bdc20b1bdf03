import { app, gameData } from '../core/app'
import type { EventOf } from '../core/GameEvent'
import { Ties } from '../core/Ties'
import { NpcPanel } from './dialogs/NpcPanel'
import type { ScenePanelController } from './ScenePanelController'

/** What happens when the player has reached a character of the map. */
export class NpcVisits {
  /** Used again for the next talk. */
  private readonly panel = new NpcPanel()
  private readonly ties = new Ties(this)

  constructor(private readonly controller: ScenePanelController) {
    this.ties.listen(app.eventBus, gameData.eventTypes.show_npcPanel, this.visit)
  }

  private visit({ data: npcId }: EventOf<'show_npcPanel'>) {
    if (!npcId) return
    const { taskInfo, templates, eventTypes } = gameData
    const { ESCORT_NPC_ID, ESCORT_SUBMIT_NPC_ID } = templates.npcTemplateList
    const { escortTask } = taskInfo
    // Whoever has brought the goods here wants to be rid of them.
    if (npcId === ESCORT_SUBMIT_NPC_ID && escortTask) return app.selfDataMessageSender.sendSubmitTask(escortTask.taskId)
    const [[finished]] = taskInfo.getCurrentTasksByNpc(npcId)
    if (npcId === ESCORT_NPC_ID && !finished) return app.eventBus.announce(eventTypes.show_huSongPanel)
    const [acceptable] = taskInfo.getAcceptableTasksByNpc(npcId)
    this.talk(npcId, finished?.taskId ?? acceptable?.id ?? -1)
  }

  private talk(npcId: number, taskId: number) {
    const { topLayer } = app.layerManager
    this.controller.mainMenu2.hide()
    app.layerManager.setNPCPanelShow(true)
    if (!this.panel.getParent()) topLayer.addChild(this.panel)
    this.panel.setTask(npcId, taskId)
  }
  /** The main screen comes back. Nothing changes without a talk. */
  end() {
    if (!this.panel.getParent()) return
    this.panel.hide()
    this.controller.mainMenu2.show()
    app.layerManager.setNPCPanelShow(false)
  }

  dispose() {
    this.end()
    this.ties.cut()
    this.panel.dispose()
  }
}
