import { app, gameData } from '../core/app'
import { Ties } from '../core/Ties'
import { NpcPanel } from './dialogs/NpcPanel'
import { FreeMoment } from './FreeMoment'
import type { ScenePanelController } from './ScenePanelController'

/** Opens the dialog when the player has reached a character of the map. */
export class NpcVisits {
  /** Reused for every talk. */
  private readonly panel = new NpcPanel()
  private readonly freeMoment = new FreeMoment()
  private readonly ties = new Ties(this)

  constructor(private readonly controller: ScenePanelController) {
    const { eventTypes } = gameData
    this.ties.listen(app.eventBus, eventTypes.show_npcPanel, ({ data }) => this.arrive(data))
    this.ties.listen(app.eventBus, eventTypes.enterMapComplate, this.onMapArrived)
    // A talk must not cover the revival panel.
    this.ties.listen(app.eventBus, eventTypes.common_relive_panel, this.clear)
    // A new function is presented without anything else on the screen. The task continues afterwards and opens the talk
    // again.
    this.ties.listen(app.eventBus, eventTypes.guide_funOpen_panel, this.end)
  }

  private arrive(npcId: number) {
    const { taskInfo, templates, roleOrders } = gameData
    const { escortTask } = taskInfo
    // Handing in an escort opens no dialog, so it never has to wait.
    if (npcId === templates.npcTemplateList.ESCORT_SUBMIT_NPC_ID && escortTask) {
      app.selfDataMessageSender.sendSubmitTask(escortTask.taskId)
    } else if (roleOrders.isByItself || app.panelManager.getPanelByType('GuideFunOpenPanel')) {
      this.freeMoment.whenFree(() => this.visit(npcId))
    } else {
      this.freeMoment.forget()
      this.visit(npcId)
    }
  }
  private visit(npcId: number) {
    if (!npcId) return
    const { taskInfo, templates, eventTypes } = gameData
    const { ESCORT_NPC_ID } = templates.npcTemplateList
    const [[finished]] = taskInfo.getCurrentTasksByNpc(npcId)
    if (npcId === ESCORT_NPC_ID && !finished) return app.eventBus.announce(eventTypes.show_huSongPanel)
    this.talk(npcId, finished?.taskId ?? findOffer(npcId)?.id ?? -1)
  }

  get awaitsAnswer() {
    return this.panel.awaitsAnswer
  }
  private talk(npcId: number, taskId: number) {
    if (!this.panel.getParent()) app.layerManager.topLayer.addChild(this.panel)
    this.makeRoom()
    this.panel.setTask(npcId, taskId)
  }
  private makeRoom() {
    this.controller.mainMenu2.hide()
    app.layerManager.setNPCPanelShow(true)
  }
  /**
   * The main screen receives this event first and shows itself, so it has to make room again for a talk that began on
   * arrival.
   */
  private onMapArrived() {
    if (this.panel.getParent()) this.makeRoom()
  }
  /** Closes the dialog and shows the main screen again. Does nothing without a talk. */
  end() {
    if (!this.panel.getParent()) return
    this.panel.hide()
    this.controller.mainMenu2.show()
    app.layerManager.setNPCPanelShow(false)
  }

  /** Also drops a talk that waits until the player is free. */
  clear() {
    this.end()
    this.freeMoment.forget()
  }

  dispose() {
    this.clear()
    this.ties.cut()
    this.panel.dispose()
  }
}

/** Returns the task that the character offers. If there are several, the player may have chosen one in the list. */
function findOffer(npcId: number) {
  const { lastTaskClickGroupId, roleOrders, taskInfo } = gameData
  const offers = taskInfo.getAcceptableTasksByNpc(npcId)
  const chosen = offers.find(({ groupId }) => groupId === lastTaskClickGroupId)
  return (!roleOrders.isByItself && chosen) || offers[0]
}
