import { app, gameData } from '../../core/app'
import { SOUNDTYPE } from '../../data/types/SoundType'
import type { Point } from '../../platform/engine/EngineNode'
import type { NxImageView } from '../display/NxImageView'
import { NxNode } from '../display/NxNode'
import type { BasePanel } from './BasePanel'

/** Root layers up to here are drawn at the scene's scale. */
const LAST_SCENE_LAYER = 8
const FIRST_HIDDEN_LAYER = 2
const LAST_HIDDEN_LAYER = 9

export interface PanelOptions {
  /** In the middle of the screen, its own position being an offset; true by default. */
  center?: boolean
  /** Disposed when the player leaves the map; true by default. */
  closeOnSceneChange?: boolean
  openSound?: boolean
  /** Under what is open already, as whatever only asks the player to come along. */
  below?: boolean
  /** Closes the main windows of modules first. */
  closeOthers?: boolean
}

/** The root layers of the screen and the panels that are open on them. */
export class LayerManager {
  private readonly layers: NxNode[] = []
  readonly backgroundLayer = this.newLayer()
  readonly mapLayer = this.newLayer()
  /** Selection marks, gates and decorations on the ground. */
  readonly floorEffectLayer = this.newLayer()
  readonly camreaBottomEffectContainer = this.newLayer()
  /** Effects below the scene objects. */
  readonly effectBottomContainer = this.newLayer()
  readonly sceneObjectLayer = this.newLayer()
  readonly sceneEffectLayer = this.newLayer()
  readonly sceneTopLayer = this.newLayer()
  /** Effects that stay where they are on the screen. */
  readonly screenEffectLayer = this.newLayer()
  readonly hudLayer = this.newLayer()
  /** Stays when the scene is hidden. */
  readonly mainmenuUnhideContainer = this.newLayer()
  /** Empty, so that the layers above it keep the depths that are agreed on. */
  readonly spareLayer = this.newLayer()
  readonly panelLayer = this.newLayer()
  readonly topLayer = this.newLayer()

  readonly sceneObjShadowContainer = newLayerIn(this.sceneObjectLayer, 1)
  readonly shadowLayer = newLayerIn(this.sceneObjectLayer, 2)
  readonly petGroundEffectLayer = newLayerIn(this.sceneObjectLayer, 3)
  readonly groundEffectLayer = newLayerIn(this.sceneObjectLayer, 4)
  readonly figureLayer = newLayerIn(this.sceneObjectLayer, 5)
  readonly lingYuContainer = newLayerIn(this.sceneObjectLayer, 6)
  readonly anQiContainer = newLayerIn(this.sceneObjectLayer, 7)
  readonly nameLabelLayer = newLayerIn(this.sceneObjectLayer, 8)
  readonly titleLayer = newLayerIn(this.sceneObjectLayer, 9)

  readonly behitEffectLayer = newLayerIn(this.sceneEffectLayer, 1)
  readonly buffLayer = newLayerIn(this.sceneEffectLayer, 2)
  readonly weaponEffectLayer = newLayerIn(this.sceneEffectLayer, 2)
  readonly npcIconLayer = newLayerIn(this.sceneEffectLayer, 3)
  readonly floatTextLayer = newLayerIn(this.sceneEffectLayer, 4)

  readonly hudBottomContainer = newLayerIn(this.hudLayer, 0)
  readonly hudIconContainer = newLayerIn(this.hudLayer, 1)
  readonly hudEffectContainer = newLayerIn(this.hudLayer, 2)

  private readonly followers = [
    this.mapLayer,
    this.floorEffectLayer,
    this.effectBottomContainer,
    this.sceneObjectLayer,
    this.sceneEffectLayer,
    this.sceneTopLayer,
  ]
  /** Open panels, the topmost last. */
  private readonly panels: BasePanel[] = []
  /** The lowest of them. */
  private readonly prompts = new Set<BasePanel>()
  private readonly closeOnSceneChange = new Set<BasePanel>()
  private hideBackCount = 0
  private isTalking = false
  /** Takes the taps beside a panel. */
  private board: NxImageView | undefined
  /** Darkens what lies below another one, while the panel above has an unseen board. */
  private shade: NxImageView | undefined

  /** Puts the layers on the scene. */
  start() {
    this.layers.forEach((layer, depth) => {
      if (depth <= LAST_SCENE_LAYER) layer.setScale(gameData.GAME_SCALE)
      app.scene.addChild(layer, depth)
    })
    for (const layer of [this.mapLayer, this.sceneObjectLayer, this.hudLayer, this.panelLayer]) layer.makeRenderGroup()
  }

  private newLayer() {
    const layer = new NxNode()
    this.layers.push(layer)
    return layer
  }

  // Panels

  /** Opens a panel above the others; one that was only hidden shows again where it was. */
  addPanel(panel: BasePanel, options: PanelOptions = {}) {
    if (options.closeOthers) {
      for (const open of [...this.panels]) if (open !== panel && open.getModulePanelID() > 0) open.dispose()
    }
    if (panel.getParent()) return this.uncover(panel)
    panel.prepare()
    // What it found while it was built may have closed it.
    if (panel.released) return
    if (!this.panels.includes(panel)) this.open(panel, options)
    this.panelLayer.addChild(panel)
    this.restack()
  }

  /** Whoever opens a window again wants to see it. A prompt waits. */
  private uncover(panel: BasePanel) {
    // One that hangs in another layer is none of these.
    if (this.prompts.has(panel) || !this.panels.includes(panel)) return
    const above = this.panels.slice(this.panels.indexOf(panel) + 1)
    if (above.some((other) => this.windows.includes(other))) this.raise(panel)
  }
  /** Above all others that are open. */
  raise(panel: BasePanel) {
    this.panels.splice(this.panels.indexOf(panel), 1)
    this.panels.push(panel)
    this.restack()
  }

  private open(panel: BasePanel, options: PanelOptions) {
    const { below = false, center = true, closeOnSceneChange = true, openSound = true } = options
    if (openSound) app.soundManager.playSound(SOUNDTYPE.PANEL_OPEN)
    this.panels.splice(below ? this.prompts.size : this.panels.length, 0, panel)
    if (below) this.prompts.add(panel)
    panel.holdGround()
    if (center) {
      panel.setPosition(
        Math.floor((gameData.screenWidth - panel.width) / 2 + panel.x),
        Math.floor((gameData.screenHeight - panel.height) / 2 + panel.y),
      )
    }
    if (closeOnSceneChange) this.closeOnSceneChange.add(panel)
    panel.appear()
  }

  /** Every panel calls this when it is disposed; one that was never opened here changes nothing. */
  onPanelClosed(panel: NxNode) {
    const index = this.panels.indexOf(panel as BasePanel)
    if (index < 0) return
    app.soundManager.playSound(SOUNDTYPE.PANEL_CLOSE)
    const [closed] = this.panels.splice(index, 1) as [BasePanel]
    closed.removeFromParent()
    this.closeOnSceneChange.delete(closed)
    this.prompts.delete(closed)
    this.restack()
  }

  /** The newest first. Called on every entry of a map. */
  closeSceneChangePanels() {
    for (const panel of [...this.closeOnSceneChange].reverse()) panel.dispose()
    app.eventBus.announce(gameData.eventTypes.common_closePopups)
  }

  /** Also those that open because another one closes. */
  closeAllPanels() {
    while (this.panels.length) this.panels.at(-1)?.dispose()
  }

  /** The newest open main window of a module. */
  removePanelById(id: number) {
    this.panels.findLast((panel) => panel.getModulePanelID() === id)?.dispose()
  }

  /** Brings the panels into their order, with a board right under the topmost one that wants it. */
  restack() {
    this.showBack()
    for (const [place, panel] of this.panels.entries()) panel.setZ(place * 2 + 1)
    const { windows } = this
    // Tabs of the others would look out beside it.
    for (const window of windows) window.setVisible(window === windows.at(-1))
    const [masked, darkened] = [this.topmostOver(0), this.topmostOver(1)]
    this.board = this.lay(this.board, masked)
    this.shade = this.lay(this.shade, darkened === masked ? undefined : darkened)
  }
  private lay(board: NxImageView | undefined, panel: BasePanel | undefined) {
    if (!panel) {
      board?.dispose()
      return undefined
    }
    const laid = board ?? this.newBoard()
    laid.setOpacity(panel.maskOpacity)
    laid.setZ(panel.z - 1)
    return laid
  }
  /** The topmost of the panels that show. */
  get topPanel() {
    return this.panels.findLast((panel) => panel.getParent() && panel.visible)
  }
  /** Whether the player has opened something, or has to answer it. Prompts only wait to be noticed. */
  get isPlayerBusy() {
    const isKept = (panel: BasePanel) => panel.keepsPlayer && panel.visible && panel.getParent() !== undefined
    return this.panels.some((panel) => isKept(panel) && !this.prompts.has(panel))
  }
  get hasPrompts() {
    return this.prompts.size > 0
  }
  /** What lies over the map, and not only beside it. */
  get coveringPanels() {
    return this.panels.filter((panel) => panel.maskOpacity >= 0 && panel.getParent() && !this.prompts.has(panel))
  }
  /** Not while a map loads or somebody talks. */
  get showsPanels() {
    return this.panelLayer.visible && !app.statusOverlays.isLoading
  }
  /** Whether the player sees it: no board lies over it. */
  shows(panel: BasePanel) {
    const masked = this.topmostOver(0)
    const isCovered = masked !== undefined && this.panels.indexOf(masked) > this.panels.indexOf(panel)
    return this.showsPanels && panel.isOnScreen && !isCovered
  }
  /** What covers the screen. */
  private get windows() {
    return this.panels.filter((panel) => panel.isHideBack && panel.getParent())
  }
  /** Whose board is at least as dark. */
  private topmostOver(opacity: number) {
    return this.panels.findLast((panel) => panel.getParent() && panel.maskOpacity >= opacity)
  }

  private newBoard() {
    const board = newScreenBoard()
    board.addListener(this, () => this.topmostOver(0)?.onMaskTouched())
    this.panelLayer.addChild(board)
    return board
  }

  // What lies behind

  /** The scene and its interface are hidden while somebody asks for it or a panel covers them. */
  addHideBack() {
    this.hideBackCount++
    this.showBack()
  }
  removeHideBack() {
    this.hideBackCount = Math.max(0, this.hideBackCount - 1)
    this.showBack()
  }
  private showBack() {
    const isCovered = this.hideBackCount > 0 || this.windows.length > 0
    const visible = this.isTalking || !isCovered
    for (const layer of this.layers.slice(FIRST_HIDDEN_LAYER, LAST_HIDDEN_LAYER + 1)) layer.setVisible(visible)
  }

  /** The dialog with a character shows the scene and hides the open panels. */
  setNPCPanelShow(shown: boolean) {
    this.isTalking = shown
    this.panelLayer.setVisible(!shown)
    this.showBack()
  }

  // Camera

  /** Moves everything that lies on the map. The point comes back at the scene's scale. */
  setScenePos(point: Point) {
    point.x *= gameData.GAME_SCALE
    point.y *= gameData.GAME_SCALE
    for (const layer of this.followers) layer.setPosition(point.x, point.y)
  }
  updateScale(scale: number) {
    this.mapLayer.setScale(scale)
  }

  // Agreed on, not used yet

  getScenePos(): Point {
    return { x: this.mapLayer.x, y: this.mapLayer.y }
  }
}

function newLayerIn(parent: NxNode, depth: number) {
  const layer = new NxNode()
  parent.addChild(layer, depth)
  return layer
}

/** A board over the whole screen, dark by default, up to the glass under a phone's notch. */
export function newScreenBoard(frame = 'boardNew/ui_blackBoard.png') {
  const { screenWidth, screenHeight, screenEdge } = gameData
  const board = app.uiFactory.newBoard(frame, screenWidth + 2 * screenEdge, screenHeight)
  board.setCapInsets({ x: 4, y: 4, width: 1, height: 1 })
  board.setAnchorPoint(0, 0)
  board.setPositionX(-screenEdge)
  return board
}
