import { app, gameData } from '../core/app'
import { getDotValue } from '../core/utils/numberTexts'
import { CAREERSEXTYPE } from '../data/types/CareerSexType'
import { COMMONSTATICTYPE } from '../data/types/CommonStaticType'
import { NxNode } from '../ui/display/NxNode'
import { BaseModule, type ModuleData } from '../ui/panels/BaseModule'
import type { MoviceController } from './behaviours/MoviceController'
import type { SceneMoviceDataUtil } from './behaviours/SceneMoviceDataUtil'
import type { ScreenShakeBehavior } from './behaviours/ScreenShakeBehavior'
import type { FlyShoeController } from './control/FlyShoeController'
import type { JumpController } from './control/JumpController'
import type { MapEnterController } from './control/MapEnterController'
import type { PickupChecker } from './control/PickupChecker'
import type { SceneAttackController } from './control/SceneAttackController'
import type { SceneShowFilter } from './control/SceneShowFilter'
import type { WalkController } from './control/WalkController'
import type { SceneInfo } from './infos/SceneInfo'
import type { SceneViewController } from './map/SceneViewController'
import type { SceneMediator } from './SceneMediator'
import type { SceneMessageSender } from './SceneMessageSender'
import type { sceneWaitingRoom } from './SceneModule.layout'
import type { MapEffectController } from './views/MapEffectController'
import type { SceneCollectController } from './views/SceneCollectController'
import type { SceneDogController } from './views/SceneDogController'
import type { SceneDropController } from './views/SceneDropController'
import type { SceneFollowerController } from './views/SceneFollowerController'
import type { SceneMonsterController } from './views/SceneMonsterController'
import type { SceneNpcController } from './views/SceneNpcController'
import type { ScenePetController } from './views/ScenePetController'
import type { ScenePortalController } from './views/ScenePortalController'
import type { SceneRoleController } from './views/SceneRoleController'

/** What lies over the map, as far as the map calls it. */
export interface ScenePanels {
  init(): void
  /** For another map. */
  clear(): void
  /** For another role. */
  resetData(): void
  teardown(): void
  updateKillStreak(kills: number): void
  hideRelivePanel(): void
}

/** The map, and the only owner of everything that stands, moves and happens on it. */
export class SceneModule extends BaseModule {
  declare readonly sceneInfo: SceneInfo
  declare readonly mediator: SceneMediator
  /** None before there is a heads-up display. */
  readonly panelController: ScenePanels | undefined
  declare readonly viewController: SceneViewController
  declare readonly messageSender: SceneMessageSender

  declare readonly roleController: SceneRoleController
  declare readonly npcController: SceneNpcController
  declare readonly collectController: SceneCollectController
  declare readonly monsterController: SceneMonsterController
  declare readonly portalController: ScenePortalController
  declare readonly dropController: SceneDropController
  declare readonly petController: ScenePetController
  declare readonly sceneDogController: SceneDogController
  declare readonly followerController: SceneFollowerController
  declare readonly mapEffectController: MapEffectController

  declare readonly moviceController: MoviceController
  declare readonly moviceDataUtil: SceneMoviceDataUtil
  declare readonly screenShake: ScreenShakeBehavior

  declare readonly showFilter: SceneShowFilter
  declare readonly walkController: WalkController
  declare readonly mapEnterController: MapEnterController
  declare readonly flyShoeController: FlyShoeController
  declare readonly attackController: SceneAttackController
  declare readonly pickupChecker: PickupChecker
  declare readonly jumpController: JumpController

  /** Only roles, monsters and pets have one that others ask for. */
  findObjectView(type: number, id: number) {
    switch (type) {
      case COMMONSTATICTYPE.soType_role:
        return this.roleController.getRole(id)
      case COMMONSTATICTYPE.soType_monster:
      case COMMONSTATICTYPE.soType_clientMonster:
        return this.monsterController.getMonster(id)
      case COMMONSTATICTYPE.soType_pet:
        return this.petController.getPet(id)
      default:
        return undefined
    }
  }

  // Until all of it is there, the entered role waits in a room.
  private room: WaitingRoom | undefined

  override setup(data: ModuleData | null) {
    super.setup(data)
    const { eventTypes } = gameData
    app.eventBus.addEventListener(eventTypes.common_resetGame, this.leave, this)
    app.eventBus.addEventListener(eventTypes.playerInfo_selfInfoUpdate, this.enter, this)
  }

  /** The own role is complete. */
  private enter() {
    this.leave()
    this.room = new WaitingRoom()
    app.layerManager.hudLayer.addChild(this.room)
  }
  private leave() {
    this.room?.dispose()
    this.room = undefined
  }
}

class WaitingRoom extends NxNode<typeof sceneWaitingRoom> {
  private readonly land = this.keep(app.uiFactory.newNxSprite())

  constructor() {
    super('sceneWaitingRoom.ExportJson')
    const { screenWidth, screenHeight, screenEdge, selfPlayerInfo: player } = gameData
    this.setAnchorPoint(0.5, 0.5)
    this.setPosition(screenWidth / 2, screenHeight / 2)
    this.addChild(this.land, -1)
    this.land.setPosition(this.width / 2, this.height / 2)
    this.land.loadOutPic(gameData.createRole ? 'roleCreateBg.png' : 'roleSelectBg.png', () => {
      const { width, height } = this.land
      this.land.setScale(Math.max((screenWidth + 2 * screenEdge) / width, screenHeight / height))
    })
    this.getChildByName('logoutBtn').addListener(this, () => app.sdk.logout())
    const { career, careerLevel, level, roleName, moneyInfo } = player
    const card = this.getChildByName('card')
    card.setVisible(false)
    this.getChildByName('head').loadOutPic(CAREERSEXTYPE.getHeadSquarePath(career, careerLevel), () =>
      card.setVisible(true),
    )
    this.getChildByName('nameLabel').setString(roleName)
    this.getChildByName('levelLabel').setString(`${level}级  ${CAREERSEXTYPE.getCareerName(career, careerLevel)}`)
    for (const [name, amount] of [
      ['moneyLabel1', moneyInfo.yb],
      ['moneyLabel2', moneyInfo.bindYb],
      ['moneyLabel3', moneyInfo.tb],
    ] as const) {
      this.getChildByName(name).setString(getDotValue(amount ?? 0))
    }
  }
}
