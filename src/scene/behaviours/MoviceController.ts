import { app, gameData } from '../../core/app'
import type { EventHandler } from '../../core/EventDispatcher'
import { Ties } from '../../core/Ties'
import type { TriggerInfo } from '../../data/triggers/TriggerInfo'
import type { EventId } from '../../data/types/EventType'
import { MAPTYPE } from '../../data/types/MapType'
import { MoviceSceneBlackPanel } from '../../ui/overlays/MoviceSceneBlackPanel'
import { MoviceSceneLockPanel } from '../../ui/overlays/MoviceSceneLockPanel'
import type { SceneMediator } from '../SceneMediator'
import { BoatMoveBehavior } from './BoatMoveBehavior'
import { MoviceCameraBehavior } from './MoviceCameraBehavior'

const ON = 1
/** Whether the camera begins or ends at the own role. */
const CAMERA = { fromRole: 0, toRole: 1, free: 2 } as const

/** Plays the scripted scenes of the first hours when triggers request them. */
export class MoviceController {
  private readonly ties = new Ties(this)
  private readonly camera: MoviceCameraBehavior
  private readonly boat: BoatMoveBehavior
  // Created when they are first needed
  private blackPanel: MoviceSceneBlackPanel | undefined
  private lockPanel: MoviceSceneLockPanel | undefined

  constructor(private readonly mediator: SceneMediator) {
    this.camera = new MoviceCameraBehavior(mediator)
    this.boat = new BoatMoveBehavior(mediator)
    const { eventTypes } = gameData
    const { module, sceneInfo } = mediator
    const listen = <I extends EventId>(id: I, handler: EventHandler<I>) => this.ties.listen(app.eventBus, id, handler)
    listen(eventTypes.guideMovieCamera, ({ data: trigger }) => this.moveCamera(trigger))
    listen(eventTypes.guideMovieShake, ({ data: { params } }) => {
      const [state, type] = params
      if (state === ON) module.screenShake.init(type)
      else module.screenShake.stop()
    })
    listen(eventTypes.guideMovieMonsterAdd, ({ data: { params } }) => {
      const [state, id = 0, templateId = 0] = params
      if (state === ON) sceneInfo.sceneMoviceMonsterList.addMonsterByParam(id, templateId)
      else sceneInfo.sceneMoviceMonsterList.removeMonster(id)
    })
    listen(eventTypes.guideMovieSceenBlack, ({ data: { params, text } }) => {
      const [state, milliseconds] = params
      if (state === ON) this.showBlackPanel(text, milliseconds)
      else this.hideBlackPanel()
    })
    listen(eventTypes.guideMovieSceenLock, ({ data: { params } }) => {
      const [state, seconds] = params
      if (state === ON) this.showLockPanel(seconds)
      else this.hideLockPanel()
    })
    listen(eventTypes.guideMovieBoatMove, () => {
      this.boat.start()
      module.actionPathController.forget()
      module.messageSender.sendFlyToMap(MAPTYPE.BOAT_MAP_ID)
    })
    listen(eventTypes.guideMoviceAddBuff, ({ data: { params } }) => {
      const [state, id = 0] = params
      this.changeBuff(id, state === ON)
    })
    // The camera's target belongs to the old map.
    listen(eventTypes.enterMapServerComplate, () => this.camera.stop())
    listen(eventTypes.global_socketClosed, this.stop)
  }

  private moveCamera({ step: mode, params: [fromX = 0, fromY = 0, toX = 0, toY = 0], text }: TriggerInfo) {
    this.camera.stop()
    const own = this.mediator.module.roleController.ownRoleView?.info.scenePos
    if (!own) return
    const [from, to] = [
      { x: fromX, y: fromY },
      { x: toX, y: toY },
    ]
    if (mode === CAMERA.fromRole) this.camera.start(own, to, text)
    else if (mode === CAMERA.toRole) this.camera.start(from, own, text)
    else if (mode === CAMERA.free) this.camera.start(from, to, text)
  }
  private changeBuff(id: number, isOn: boolean) {
    const buffState = this.mediator.sceneInfo.roleList.selfRole?.buffState
    if (isOn) buffState?.addBuffState(id)
    else buffState?.removeBuffState(id)
    buffState?.refreshBuffStates()
  }

  /** Shows a black screen with a caption for some milliseconds. */
  showBlackPanel(text: string, milliseconds?: number) {
    this.blackPanel ??= new MoviceSceneBlackPanel()
    this.blackPanel.show(text, milliseconds)
  }
  hideBlackPanel() {
    this.blackPanel?.hide()
  }
  /** Blocks all touches for some seconds. −1 = until `hideLockPanel`. */
  showLockPanel(seconds?: number) {
    this.lockPanel ??= new MoviceSceneLockPanel()
    this.lockPanel.show(seconds)
  }
  hideLockPanel() {
    this.lockPanel?.hide()
  }

  /** Stops everything, so that the player can continue, even without the map. */
  stop() {
    this.hideBlackPanel()
    this.hideLockPanel()
    this.camera.stop()
    this.boat.end()
  }
  dispose() {
    this.ties.cut()
    this.stop()
    this.blackPanel?.dispose()
    this.lockPanel?.dispose()
  }
}
