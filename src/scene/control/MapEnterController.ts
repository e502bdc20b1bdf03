import { app, gameData } from '../../core/app'
import { MAPTYPE } from '../../data/types/MapType'
import { SHAKE } from '../behaviours/ScreenShakeBehavior'
import type { SceneModule } from '../SceneModule'

/** Continues on the new map with what the player was about to do. */
export class MapEnterController {
  constructor(private readonly module: SceneModule) {}

  /** Called when the player sees the map, with the own role on it. */
  onMapArrived() {
    const { module } = this
    const { eventTypes, currentMapId, previousMapId } = gameData
    module.viewController.setScreenFollow(true)
    app.eventBus.announce(eventTypes.enterMapComplate)
    module.actionPathController.onMapArrived()
    this.runPendingTrigger()
    this.switchAutoFight()
    if (currentMapId !== previousMapId) app.eventBus.announce(eventTypes.playerInfo_angerSkillUpdate)
    app.eventBus.announce(eventTypes.common_mapArrived)
    module.actionPathController.resume()
    this.resumeEscort()
    if (MAPTYPE.isNeedShakeMap(currentMapId)) module.screenShake.init(SHAKE.endless)
    else module.screenShake.stop()
  }

  /** After a dungeon, runs the trigger that had to wait. */
  private runPendingTrigger() {
    const { copyInfo, selfPlayerInfo } = gameData
    if (copyInfo.lastCopyId > 0 && copyInfo.copyId <= 0) {
      const trigger = selfPlayerInfo.pendingTrigger
      selfPlayerInfo.pendingTrigger = undefined
      gameData.roleOrders.byItself(() => app.triggerDispatcher.handler(trigger))
    }
    copyInfo.lastCopyId = copyInfo.copyId
  }
  private switchAutoFight() {
    const { attackController } = this.module
    const { copyInfo, currentMapId, selfPlayerInfo } = gameData
    attackController.stopAutoFight()
    // Otherwise a paused fight would continue here.
    if (selfPlayerInfo.getCancelAFKByHand()) selfPlayerInfo.setCancelAFKByHand(false)
    // Otherwise the next revival would continue the fight of an earlier dungeon.
    selfPlayerInfo.relifeNeedAFK = false
    if (copyInfo.copyId <= 0 && MAPTYPE.isAutoAfkOnEnter(currentMapId)) attackController.startAutoFight()
  }
  /** Continues an escort to its end. Does nothing without one. */
  resumeEscort() {
    const { taskInfo, templates, eventTypes } = gameData
    const isEscorting = this.module.sceneInfo.roleList.selfRole?.buffState.isEscorting()
    if (isEscorting && taskInfo.escortTask) {
      app.eventBus.announce(eventTypes.trigger_walkToNpc, templates.npcTemplateList.ESCORT_SUBMIT_NPC_ID)
    }
  }
}
