import { app, gameData } from '../../core/app'
import type { FrameCallback } from '../../core/FrameTicker'
import { Ties } from '../../core/Ties'
import { MAPTYPE } from '../../data/types/MapType'
import type { Point } from '../../platform/engine/EngineNode'
import type { NxSprite } from '../../ui/display/NxSprite'
import { MoviceSceneLockPanel } from '../../ui/overlays/MoviceSceneLockPanel'
import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'
import type { SceneMediator } from '../SceneMediator'
import { JumpKind } from './RoleJumpBehavior'

/** Pixels. The boat comes from outside the map. */
const START_X = -1000
/** Pixels per frame. */
const SPEED = 1
/** Distance by which the camera looks ahead of the boat. */
const LEAD = 400
const BOAT_OFFSET = -150

/** Frames until the jump. */
const SAIL = 600
/** Frames from the landing until the camera has caught up. */
const CATCH_UP = 200

/** Above the ground. */
const BOAT_DEPTH = 100

/** The arrival by boat: the own role sails in and jumps ashore, where the player takes over. */
export class BoatMoveBehavior {
  private readonly ties = new Ties(this)
  /** `undefined` while the scene is not playing. */
  private role: SelfSceneRoleInfo | undefined
  private boat: NxSprite | undefined
  private lock: MoviceSceneLockPanel | undefined
  private frames = 0
  /** The place where the role lands. */
  private readonly shore: Point = { x: 0, y: 0 }
  private readonly position: Point = { x: 0, y: 0 }
  private readonly centre: Point = { x: 0, y: 0 }
  /** Distance that the camera has to catch up after the landing. */
  private distance = 0

  constructor(private readonly mediator: SceneMediator) {}

  private get module() {
    return this.mediator.module
  }

  /** Plays the scene as soon as the own role has arrived on the map of the boat. */
  start() {
    this.end()
    // Load the boat together with the map, so that the role does not stand on the water for a moment.
    this.boat = app.uiFactory.newNxSprite()
    this.boat.loadOutPic('littleBoat.png')
    this.ties.listen(app.eventBus, gameData.eventTypes.enterMapComplate, this.onArrived)
  }
  private onArrived() {
    if (MAPTYPE.isBoatMap(gameData.currentMapId)) this.play(this.begin)
    else this.end()
  }
  private play(scene: FrameCallback) {
    this.ties.cut()
    this.frames = 0
    this.ties.everyFrame(scene)
  }

  private begin() {
    const role = this.module.sceneInfo.roleList.selfRole
    if (!role || !this.boat) return this.end()
    this.role = role
    Object.assign(this.shore, role.scenePos)
    app.layerManager.mapLayer.addChild(this.boat, BOAT_DEPTH)
    this.lock = new MoviceSceneLockPanel()
    this.lock.show()
    this.showInterface(false)
    // Allow the camera to leave the map, because the boat comes from outside.
    this.module.viewController.setViewRectBorder(MAPTYPE.isNeedBorderLimit(gameData.currentMapId))
    this.module.walkController.rideHorse(false, false)
    this.sailTo(role, START_X)
    this.play(this.sail)
  }
  private sail(_seconds: number, frames: number) {
    const role = this.checkRole()
    if (!role) return
    this.frames += frames
    this.sailTo(role, role.scenePos.x + frames * SPEED)
    if (this.frames > SAIL) this.jumpAshore(role)
  }
  private sailTo(role: SelfSceneRoleInfo, x: number) {
    const { position, shore } = this
    position.x = x
    position.y = shore.y
    role.setScenePos(position)
    this.boat?.setPosition(x + BOAT_OFFSET, -shore.y)
    this.lookAt(x + LEAD)
  }
  private lookAt(x: number) {
    this.centre.x = x
    this.centre.y = this.shore.y
    this.module.viewController.setForseMapCenter(this.centre, true)
  }

  private jumpAshore(role: SelfSceneRoleInfo) {
    const { jumpController, viewController } = this.module
    this.play(this.checkRole)
    viewController.setScreenFollow(false)
    const callback = () => this.onLanded()
    jumpController.jumpObjectTo(role.getObjType(), role.getObjId(), this.shore, JumpKind.high, { callback })
    // A role that cannot jump has landed already.
    if (!role.actionState.getJumping()) this.onLanded()
  }
  private onLanded() {
    this.distance = this.shore.x - this.centre.x
    this.module.viewController.setScreenFollow(true, false)
    this.play(this.catchUp)
  }
  private catchUp(_seconds: number, frames: number) {
    if (!this.checkRole()) return
    this.frames += frames
    if (this.frames <= CATCH_UP) return this.lookAt(this.shore.x - this.distance * (1 - this.frames / CATCH_UP))
    this.end()
    app.eventBus.announce(gameData.eventTypes.guide_taskViewSwitch)
  }

  /** Returns the own role. If it has left the map, ends the scene and returns `undefined`. */
  private checkRole() {
    if (this.role !== this.module.sceneInfo.roleList.selfRole) this.end()
    return this.role
  }
  private showInterface(isShown: boolean) {
    const { mainMenu2, sceneTaskAndTeamPanel } = this.module.panelController
    app.layerManager.panelLayer.setVisible(isShown)
    for (const part of [mainMenu2, sceneTaskAndTeamPanel]) {
      if (isShown) part.show()
      else part.hide()
    }
  }
  /** Gives control back to the player, wherever the scene has stopped. */
  end() {
    this.ties.cut()
    this.boat?.dispose()
    this.boat = undefined
    if (!this.role) return
    this.module.viewController.setCameraRect(false)
    this.module.viewController.setViewRectBorder(true)
    this.role.setScenePos(this.shore)
    this.role = undefined
    this.lock?.dispose()
    this.lock = undefined
    this.showInterface(true)
    this.module.viewController.setScreenFollow(true, false)
  }
}
