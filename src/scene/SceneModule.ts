import { app, gameData } from '../core/app'
import { Ties } from '../core/Ties'
import { COMMONSTATICTYPE } from '../data/types/CommonStaticType'
import type { ScenePanelController } from '../hud/ScenePanelController'
import { BaseModule, type ModuleData } from '../ui/panels/BaseModule'
import { MoviceController } from './behaviours/MoviceController'
import { SceneMoviceDataUtil } from './behaviours/SceneMoviceDataUtil'
import { ScreenShakeBehavior } from './behaviours/ScreenShakeBehavior'
import { ActionPathController } from './control/ActionPathController'
import { FlyShoeController } from './control/FlyShoeController'
import { Hunt } from './control/Hunt'
import { JumpController } from './control/JumpController'
import { MapEnterController } from './control/MapEnterController'
import { PickupChecker } from './control/PickupChecker'
import { SceneAttackController } from './control/SceneAttackController'
import { SceneShowFilter } from './control/SceneShowFilter'
import { WalkController } from './control/WalkController'
import { SceneInfo } from './infos/SceneInfo'
import { SceneViewController } from './map/SceneViewController'
import { SceneMediator } from './SceneMediator'
import { SceneMessageSender } from './SceneMessageSender'
import { MapEffectController } from './views/MapEffectController'
import { SceneCollectController } from './views/SceneCollectController'
import { SceneDogController } from './views/SceneDogController'
import { SceneDropController } from './views/SceneDropController'
import { SceneFollowerController } from './views/SceneFollowerController'
import { SceneMonsterController } from './views/SceneMonsterController'
import { SceneNpcController } from './views/SceneNpcController'
import { ScenePetController } from './views/ScenePetController'
import { ScenePortalController } from './views/ScenePortalController'
import { SceneRoleController } from './views/SceneRoleController'

/** Percent on the loading panel when the ground is requested. */
const LOADING_BEGINS = 10

/** The map. Owns everything that exists, moves and happens on it. */
export class SceneModule extends BaseModule {
  readonly sceneInfo = new SceneInfo(this)
  readonly mediator = new SceneMediator(this)
  readonly viewController = new SceneViewController(this)
  readonly messageSender = new SceneMessageSender(this)

  readonly roleController = new SceneRoleController(this)
  readonly npcController = new SceneNpcController(this)
  readonly collectController = new SceneCollectController(this)
  readonly monsterController = new SceneMonsterController(this)
  readonly portalController = new ScenePortalController(this)
  readonly dropController = new SceneDropController(this)
  readonly petController = new ScenePetController(this)
  readonly sceneDogController = new SceneDogController(this)
  readonly followerController = new SceneFollowerController(this)
  readonly mapEffectController = new MapEffectController(this)
  private readonly viewControllers = [
    this.roleController,
    this.npcController,
    this.monsterController,
    this.portalController,
    this.dropController,
    this.petController,
    this.sceneDogController,
    this.followerController,
    this.collectController,
    this.mapEffectController,
  ]

  readonly moviceController = new MoviceController(this.mediator)
  readonly moviceDataUtil = new SceneMoviceDataUtil(this)
  readonly showFilter = new SceneShowFilter(this)
  readonly walkController = new WalkController(this)
  readonly actionPathController = new ActionPathController(this)
  readonly mapEnterController = new MapEnterController(this)
  readonly flyShoeController = new FlyShoeController(this)
  readonly attackController = new SceneAttackController(this)
  readonly hunt = new Hunt(this)
  readonly pickupChecker = new PickupChecker()
  readonly jumpController = new JumpController(this)
  /** Everything that lies over the map. Created last, because it may use all the others. */
  readonly panelController: ScenePanelController = app.newScenePanelController(this)
  readonly screenShake = new ScreenShakeBehavior(this.viewController)
  private readonly ties = new Ties(this)

  override setup(data?: ModuleData) {
    super.setup(data)
    gameData.warInfo.setSceneInfo(this.sceneInfo)
    app.manArenaMessageSender.setSceneModule(this)
    this.panelController.init()
    this.ties.listen(app.eventBus, gameData.eventTypes.common_resetGame, this.resetData)
    this.reopen(data)
  }
  /** Called at every login. Shows the loading panel until the server has named the map. */
  override reopen(data?: ModuleData) {
    super.reopen(data)
    this.showLoading()
    this.mediator.enterGate(-1)
  }
  private showLoading() {
    app.statusOverlays.showLoadingPanel()
    app.statusOverlays.setLoadingValue(LOADING_BEGINS)
  }

  /** Returns the view of a role, monster or pet. Other types have none that is needed elsewhere. */
  findObjectView(type: number, id: number) {
    switch (type) {
      case COMMONSTATICTYPE.soType_role:
        return this.roleController.getRole(id)
      case COMMONSTATICTYPE.soType_monster:
      case COMMONSTATICTYPE.soType_clientMonster:
        return this.monsterController.getMonster(id, type)
      case COMMONSTATICTYPE.soType_pet:
        return this.petController.getPet(id)
      default:
        return undefined
    }
  }

  /** Call this when the server has named the new map. */
  clearForMapChange() {
    if (gameData.currentMapId !== gameData.previousMapId) this.showLoading()
    this.actionPathController.onMapLeft()
    app.layerManager.closeSceneChangePanels()
    for (const controller of this.viewControllers) controller.clear()
    this.panelController.clear()
    this.sceneInfo.clear()
    this.viewController.resetForMap()
  }

  /** Called when the role is gone. Removes everything that belonged to it. */
  private resetData() {
    this.moviceController.stop()
    this.actionPathController.forget()
    this.hunt.begin(0)
    gameData.currentMapId = -1
    gameData.previousMapId = 0
    for (const controller of this.viewControllers) controller.clear()
    this.panelController.resetData()
    this.sceneInfo.clear()
    this.viewController.clear()
  }

  override teardown() {
    this.ties.cut()
    this.panelController.teardown()
    this.screenShake.dispose()
    for (const controller of this.viewControllers) controller.teardown()
    this.mediator.teardown()
    this.viewController.teardown()
    this.sceneInfo.teardown()
    this.moviceController.dispose()
    gameData.sceneEffectCache.clearAll()
  }
}
