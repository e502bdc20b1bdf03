import { app, gameData } from '../core/app'
import { Ties } from '../core/Ties'
import { NpcPanel } from './dialogs/NpcPanel'
import { FreeMoment } from './FreeMoment'
import type { ScenePanelController } from './ScenePanelController'

/** What happens when the player has reached a character of the map. */
export class NpcVisits {
  /** Used again for the next talk. */
  private readonly panel = new NpcPanel()
  private readonly freeMoment = new FreeMoment()
  private readonly ties = new Ties(this)

  constructor(private readonly controller: ScenePanelController) {
    const { eventTypes } = gameData
    this.ties.listen(app.eventBus, eventTypes.show_npcPanel, ({ data }) => this.arrive(data))
    this.ties.listen(app.eventBus, eventTypes.enterMapComplate, this.onMapArrived)
    // The way back to life must not lie under a talk.
    this.ties.listen(app.eventBus, eventTypes.common_relive_panel, this.end)
    // What is new has the screen for itself. The task goes on afterwards, and its talk begins again.
    this.ties.listen(app.eventBus, eventTypes.guide_funOpen_panel, this.end)
  }

  private arrive(npcId: number) {
    const { taskInfo, templates, roleOrders } = gameData
    const { escortTask } = taskInfo
    // Whoever has brought the goods here wants to be rid of them. That covers nothing.
    if (npcId === templates.npcTemplateList.ESCORT_SUBMIT_NPC_ID && escortTask) {
      app.selfDataMessageSender.sendSubmitTask(escortTask.taskId)
    } else if (roleOrders.isByItself || app.panelManager.getPanelByType('GuideFunOpenPanel')) {
      this.freeMoment.await(() => this.visit(npcId))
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
    const [acceptable] = taskInfo.getAcceptableTasksByNpc(npcId)
    this.talk(npcId, finished?.taskId ?? acceptable?.id ?? -1)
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
  /** Who arrives beside somebody may be talking already when the main screen, which hears of it earlier, comes back. */
  private onMapArrived() {
    if (this.panel.getParent()) this.makeRoom()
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
    this.freeMoment.forget()
    this.ties.cut()
    this.panel.dispose()
  }
}
