import { after } from '../../core/after'
import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { Ties } from '../../core/Ties'
import { MS } from '../../core/utils/times'
import type { Point, Rect } from '../../platform/engine/EngineNode'
import { FirstLoginGuide } from '../behaviours/FirstLoginGuide'
import type { SceneModule } from '../SceneModule'
import { MapBackground } from './MapBackground'
import { MapTaps } from './MapTaps'
import { SceneCamera } from './SceneCamera'
import { SceneDepthSorter } from './SceneDepthSorter'
import { Surroundings } from './Surroundings'

/** Pixels. The camera looks at the own role's body instead of its feet. */
const BODY_HEIGHT = 60
/** Pixels. Tiles are loaded this far outside the view, so that running roles do not see gaps. */
const LOADING_MARGIN = 256
/** Frames between two checks of what is near the own role. */
const NEARBY_INTERVAL = 5
/** Percent on the loading panel when the ground and the own role are present. From here it rises by one per frame. */
const GROUND_READY = 15
/** Percent on the loading panel when the player can see the map. */
const ARRIVED = 95
/** Frames that the player waits at most for tiles that are still loading, because one may hang. */
const LONGEST_WAIT = 1200
/** Milliseconds after which the message about the loaded ground is repeated, because it or its answer may be lost. */
const RETRY_INTERVAL = 15 * MS.second
/**
 * Keeps the texts of the own role off the border between two pixels, because they do not move on the screen while it
 * walks.
 */
const PIXEL_OFFSET = 0.037

/**
 * Everything that the player sees of the map: controls the camera, the ground, and the drawing order of the objects.
 */
export class SceneViewController {
  readonly camera = new SceneCamera(gameData.viewWidth, gameData.viewHeight)
  readonly depthSorter = new SceneDepthSorter()
  private readonly mapBackground: MapBackground
  private readonly surroundings: Surroundings
  private readonly mapTaps: MapTaps
  private readonly firstLoginGuide = new FirstLoginGuide()
  private readonly ties = new Ties(this)
  /** Whether the own role is on the map. */
  private selfReady = false
  /** Whether the grid of the map is loaded. */
  private mapLoaded = false
  private stopAsking = () => {}
  /** Percent, then the frames that the player waits. 0 = the player has arrived. */
  private loading = 0
  private screenFollow = true
  /** Whether the camera shows a fixed point instead of following the own role. */
  private isLed = false
  private cameraDirty = false
  private nearbyDirty = false
  private frames = 0
  private readonly shake: Point = { x: 0, y: 0 }
  // Reused in every frame
  private readonly layerPos: Point = { x: 0, y: 0 }
  private readonly ground: Rect = { x: 0, y: 0, width: 0, height: 0 }
  private readonly body: Point = { x: 0, y: 0 }

  constructor(readonly sceneModule: SceneModule) {
    const { eventTypes } = gameData
    const { sceneInfo } = sceneModule
    this.mapBackground = new MapBackground(app.layerManager.mapLayer, sceneInfo)
    this.surroundings = new Surroundings(sceneModule)
    this.mapTaps = new MapTaps(sceneModule)
    this.ties.everyFrame(this.onFrame)
    this.ties.everyPicture(this.renderTick)
    this.ties.listen(sceneInfo.mapDataManager, eventTypes.sceneInfo_mapDataReady, this.onMapDataReady)
    this.ties.listen(sceneInfo.roleList, eventTypes.sceneInfo_roleListAdd, this.onSelfEnter)
    this.ties.listen(app.eventBus, eventTypes.global_socketClosed, this.stopLoading)
    this.ties.listen(app.eventBus, eventTypes.screenFollow, ({ data: value }) => this.setScreenFollow(value))
    this.ties.listen(app.eventBus, eventTypes.mapOffset, ({ data: [x, y] }) => this.setShake(x, y))
  }

  // Arrival on a map

  /** Call this for another map, or the same one again. Waits for the ground and for the own role. */
  resetForMap() {
    this.clear()
    const { currentMapId } = gameData
    if (currentMapId !== -1) this.sceneModule.sceneInfo.mapDataManager.loadMapData(currentMapId)
  }
  /** Cancels the arrival. */
  clear() {
    this.mapBackground.clear()
    this.selfReady = false
    this.mapLoaded = false
    this.stopAsking()
    this.loading = 0
    this.surroundings.clear()
    gameData.sceneEffectCache.stopParticles()
  }

  private onMapDataReady({ data: gridFile }: EventOf<'sceneInfo_mapDataReady'>) {
    const grid = this.sceneModule.sceneInfo.mapDataManager.currentGrid
    if (gridFile !== gameData.currentMapDataName || this.mapLoaded || !grid) return
    this.mapLoaded = true
    this.camera.setMapRect({ x: 0, y: 0, width: grid.width, height: grid.height })
    this.askToArrive()
    this.beginWhenReady()
    this.mapBackground.addMapBg(gameData.currentMapId)
  }
  private askToArrive() {
    this.sceneModule.messageSender.sendMapLoaded()
    this.stopAsking = after(RETRY_INTERVAL, () => this.askToArrive())
  }
  private onSelfEnter() {
    this.selfReady = true
    this.stopAsking()
    this.firstLoginGuide.start()
    this.beginWhenReady()
  }
  private beginWhenReady() {
    if (!this.isReady) return
    this.setForseMapCenter(this.ownBodyPlace, true)
    this.setForseMapCenter(this.ownBodyPlace)
    this.centerOnSelf()
    this.loading = GROUND_READY
    this.mapBackground.isAwaited = true
  }
  private get isReady() {
    return this.selfReady && this.mapLoaded
  }
  /** Whether the player sees the map. */
  get hasArrived() {
    return this.isReady && !this.loading
  }
  private get selfRole() {
    return this.sceneModule.sceneInfo.roleList.selfRole
  }

  private continueLoading(frames: number) {
    if (!this.loading) return
    this.loading += frames
    const isWaiting = !this.mapBackground.isComplete && this.loading < ARRIVED + LONGEST_WAIT
    if (this.loading <= ARRIVED || isWaiting) {
      app.statusOverlays.setLoadingValue(Math.min(this.loading, ARRIVED))
      return
    }
    this.stopLoading()
    this.mapBackground.addOverview()
    // Not earlier, because it would delay the ground on a slow network.
    app.soundManager.playMapMusic()
    this.sceneModule.mapEnterController.onMapArrived()
  }
  /** Messages about a lost connection are below the loading panel, so it has to go. */
  private stopLoading() {
    this.stopAsking()
    this.loading = 0
    this.mapBackground.isAwaited = false
    this.cameraDirty = true
    app.statusOverlays.hideLoadingPanel()
  }

  // Camera

  /** Call this when the own role has moved. */
  centerOnSelf() {
    this.nearbyDirty = true
    if (!this.isLed) this.lookAt(this.ownBodyPlace)
  }
  private lookAt(point: Readonly<Point>) {
    this.camera.setCentre(point)
    this.cameraDirty = true
  }
  private get ownBodyPlace() {
    const { x = 0, y = 0 } = this.selfRole?.scenePos ?? {}
    this.body.x = x
    this.body.y = y - BODY_HEIGHT
    return this.body
  }
  /**
   * Shows a point of the map. With `moveImmediately`, it is exactly in the middle, and the camera stays there until the
   * next order.
   */
  setForseMapCenter(point: Readonly<Point>, moveImmediately = false) {
    this.setCameraRect(moveImmediately)
    this.lookAt(point)
  }
  /** Sets whether the map follows the camera. Without `renderNow`, this takes effect with the next move. */
  setScreenFollow(value: boolean, renderNow = true) {
    this.screenFollow = value
    if (!renderNow) this.cameraDirty = false
    else if (value) this.placeLayers()
  }
  /** Sets whether the view stops at the edges of the map. */
  setViewRectBorder(value: boolean) {
    this.camera.setViewRectBorder(value)
    this.cameraDirty = true
  }
  setCameraRect(moveImmediately: boolean) {
    this.isLed = moveImmediately
    this.camera.setMoveImmediately(moveImmediately)
  }
  /** Shifts the picture by these pixels of the map, wherever the camera goes. (0, 0) ends the shift. */
  setShake(x: number, y: number) {
    this.shake.x = x
    this.shake.y = y
    this.placeLayers()
  }

  /**
   * Does not round to whole pixels, because objects that stay in place on the screen would tremble while the map moves.
   */
  private placeLayers() {
    const { layerPos, shake } = this
    const { x, y } = this.camera.viewRect
    layerPos.x = shake.x - x - gameData.screenEdge / gameData.GAME_SCALE + PIXEL_OFFSET
    layerPos.y = shake.y + y + gameData.viewHeight + PIXEL_OFFSET
    app.layerManager.setScenePos(layerPos)
  }
  private updateTiles() {
    const { mapRect, viewRect } = this.camera
    // Players who wait for the map only need the tiles that they will see first.
    const margin = this.loading ? 0 : LOADING_MARGIN
    this.ground.x = viewRect.x - margin
    this.ground.y = viewRect.y - margin
    this.ground.width = viewRect.width + 2 * margin
    this.ground.height = viewRect.height + 2 * margin
    this.mapBackground.updateTiles(mapRect, this.ground)
  }

  // Every frame

  private onFrame(_seconds: number, frames: number) {
    if (!this.isReady) return
    this.continueLoading(frames)
    this.frames += frames
    const { selfRole } = this
    if (this.frames < NEARBY_INTERVAL || !this.nearbyDirty || !selfRole || selfRole.actionState.getJumping()) return
    this.frames = 0
    this.nearbyDirty = false
    this.surroundings.update(selfRole.scenePos)
  }
  private renderTick() {
    if (!this.isReady) return
    this.depthSorter.update()
    if (!this.cameraDirty) return
    this.cameraDirty = false
    this.updateTiles()
    if (this.screenFollow) this.placeLayers()
  }

  /** Handles a tap on the map, in points of the window. Ignored during an escort. */
  touchMap(x: number, y: number) {
    const { selfRole } = this
    if (!this.isReady || !selfRole || selfRole.buffState.isEscorting()) return
    const { mapLayer } = app.layerManager
    const { GAME_SCALE } = gameData
    this.mapTaps.tap(selfRole, { x: (x - mapLayer.x) / GAME_SCALE, y: (mapLayer.y - y) / GAME_SCALE })
  }

  teardown() {
    this.ties.cut()
    this.firstLoginGuide.dispose()
    this.mapBackground.teardown()
  }
}
