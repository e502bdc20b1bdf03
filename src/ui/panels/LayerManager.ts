import { app, gameData } from '../../core/app'
import { SOUNDTYPE } from '../../data/types/SoundType'
import type { Point } from '../../platform/engine/EngineNode'
import type { NxImageView } from '../display/NxImageView'
import { NxNode } from '../display/NxNode'
import type { BasePanel } from './BasePanel'

export interface PanelOptions {
  /** Whether to centre the panel on the screen. Its own position is then an offset. True by default. */
  center?: boolean
  /** Whether to close the panel when the player leaves the map. True by default. */
  closeOnSceneChange?: boolean
  openSound?: boolean
  /** Opens the panel below all others, for prompts that only invite the player to something. */
  below?: boolean
  /** If true, first closes the main windows of all modules. */
  closeOthers?: boolean
}

/** Manages the root layers of the screen and the panels that are open on them. */
export class LayerManager {
  // Root layers, from back to front

  readonly backgroundLayer = new NxNode()
  readonly mapLayer = new NxNode()
  /** Selection marks, gates and decorations on the ground. */
  readonly floorEffectLayer = new NxNode()
  readonly camreaBottomEffectContainer = new NxNode()
  /** Effects below the scene objects. */
  readonly effectBottomContainer = new NxNode()
  readonly sceneObjectLayer = new NxNode()
  readonly sceneEffectLayer = new NxNode()
  readonly sceneTopLayer = new NxNode()
  /** Effects with a fixed position on the screen. */
  readonly screenEffectLayer = new NxNode()
  readonly hudLayer = new NxNode()
  /** Stays visible when the scene is hidden. */
  readonly mainmenuUnhideContainer = new NxNode()
  readonly panelLayer = new NxNode()
  readonly topLayer = new NxNode()

  private readonly grounds = [this.backgroundLayer, this.mapLayer]
  /** Everything that is on the map. A window that covers the screen hides it, together with the main screen. */
  private readonly sceneLayers = [
    this.floorEffectLayer,
    this.camreaBottomEffectContainer,
    this.effectBottomContainer,
    this.sceneObjectLayer,
    this.sceneEffectLayer,
    this.sceneTopLayer,
    this.screenEffectLayer,
  ]
  private readonly controls = [this.hudLayer, this.mainmenuUnhideContainer, this.panelLayer, this.topLayer]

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

  /** Layers that move with the map. */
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
  /** Panels that were opened with `below`. */
  private readonly prompts = new Set<BasePanel>()
  private readonly closeOnSceneChange = new Set<BasePanel>()
  /** Open panels and pages that stay hidden until their pictures are loaded. */
  readonly awaited = new Set<NxNode>()
  private hideBackCount = 0
  private isTalking = false
  /** The board below a panel, which takes taps beside it. */
  private board: NxImageView | undefined
  /** A second, dark board below a lower panel while the topmost one has a transparent board. */
  private shade: NxImageView | undefined

  /** Adds the layers to the scene. */
  start() {
    const { grounds, sceneLayers, controls } = this
    for (const layer of [...grounds, ...sceneLayers]) layer.setScale(gameData.GAME_SCALE)
    for (const [depth, layer] of [...grounds, ...sceneLayers, ...controls].entries()) app.scene.addChild(layer, depth)
    const { mapLayer, sceneObjectLayer, shadowLayer, nameLabelLayer } = this
    for (const layer of [mapLayer, sceneObjectLayer, shadowLayer, nameLabelLayer, ...controls]) layer.makeRenderGroup()
  }

  // Panels

  /** Opens a panel above the others. A hidden one appears again in its old place. */
  addPanel(panel: BasePanel, options: PanelOptions = {}) {
    if (options.closeOthers) {
      for (const open of [...this.panels]) if (open !== panel && open.getModulePanelID() > 0) open.dispose()
    }
    if (panel.getParent()) return this.uncover(panel)
    panel.prepare()
    // The panel may have closed itself in `prepare`.
    if (panel.released) return
    if (!this.panels.includes(panel)) this.open(panel, options)
    this.panelLayer.addChild(panel)
    this.restack()
  }

  /** Moves a panel that is opened again above the windows that cover it. Prompts stay where they are. */
  private uncover(panel: BasePanel) {
    // Panels in other layers are not managed here.
    if (this.prompts.has(panel) || !this.panels.includes(panel)) return
    const above = this.panels.slice(this.panels.indexOf(panel) + 1)
    if (above.some((other) => this.windows.includes(other))) this.raise(panel)
  }
  /** Moves a panel above all others. */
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
    panel.blockBackgroundTaps()
    if (center) {
      panel.setPosition(
        Math.floor((gameData.screenWidth - panel.width) / 2 + panel.x),
        Math.floor((gameData.screenHeight - panel.height) / 2 + panel.y),
      )
    }
    if (closeOnSceneChange) this.closeOnSceneChange.add(panel)
    panel.appear()
  }

  /** Called by every panel when it is disposed of. Ignores those that were not opened here. */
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

  /** Called whenever the player enters a map. Closes the newest panels first. */
  closeSceneChangePanels() {
    for (const panel of [...this.closeOnSceneChange].reverse()) panel.dispose()
    app.eventBus.announce(gameData.eventTypes.common_closePopups)
  }

  /** Closes all panels, including those that open because another one closes. */
  closeAllPanels() {
    while (this.panels.length) this.panels.at(-1)?.dispose()
  }

  /** Closes the newest main window with this module id. */
  removePanelById(id: number) {
    this.panels.findLast((panel) => panel.getModulePanelID() === id)?.dispose()
  }

  /** Updates the order of the panels and puts a board below the topmost one that needs it. */
  restack() {
    this.showBack()
    for (const [place, panel] of this.panels.entries()) panel.setZ(place * 2 + 1)
    const { windows } = this
    // Show only the topmost window, because the tabs of the others would stick out beside it.
    for (const window of windows) window.setVisible(window === windows.at(-1))
    // All prompts have the same place.
    const newest = this.panels.findLast((panel) => this.prompts.has(panel) && panel.isWelcome)
    for (const prompt of this.prompts) prompt.setVisible(prompt === newest)
    const masked = this.topmostOver(0)
    const darkened = this.topmostOver(1)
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
  /** The topmost visible panel. */
  get topPanel() {
    return this.panels.findLast((panel) => panel.getParent() && panel.visible)
  }
  /** Whether the player has opened a panel or has to answer one. Prompts do not count. */
  get isPlayerBusy() {
    const isKept = (panel: BasePanel) =>
      panel.blocksAutomaticActions && panel.visible && panel.getParent() !== undefined
    return this.panels.some((panel) => isKept(panel) && !this.prompts.has(panel))
  }
  get hasPrompts() {
    return this.prompts.size > 0
  }
  /** The panels that cover the map, without prompts. */
  get coveringPanels() {
    return this.panels.filter((panel) => panel.maskOpacity >= 0 && panel.getParent() && !this.prompts.has(panel))
  }
  /** False while a map is loading or the dialog with a character is open. */
  get showsPanels() {
    return this.panelLayer.visible && !app.statusOverlays.isLoading
  }
  /** Whether the player sees the panel and no board covers it. */
  shows(panel: BasePanel) {
    const masked = this.topmostOver(0)
    const isCovered = masked !== undefined && this.panels.indexOf(masked) > this.panels.indexOf(panel)
    return this.showsPanels && panel.isOnScreen && !this.awaited.has(panel) && !isCovered
  }
  /** The open panels that cover the whole screen. */
  private get windows() {
    return this.panels.filter((panel) => panel.isHideBack && panel.getParent())
  }
  /** Returns the topmost visible panel whose board has at least this opacity. */
  private topmostOver(opacity: number) {
    return this.panels.findLast((panel) => panel.getParent() && panel.visible && panel.maskOpacity >= opacity)
  }

  private newBoard() {
    const board = newScreenBoard()
    const onTap = () => {
      const panel = this.topmostOver(0)
      // The player cannot mean a panel that is still hidden.
      if (panel?.isTouchable) panel.onMaskTouched()
    }
    board.addListener(this, onTap, { ignoresSecondTap: true })
    this.panelLayer.addChild(board)
    return board
  }

  // The scene behind the panels

  /** Hides the scene until `removeHideBack` is called as often. Panels that cover the screen hide it, too. */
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
    for (const layer of [...this.sceneLayers, this.hudLayer]) layer.setVisible(visible)
  }

  /** Call this when the dialog with a character opens or closes. It shows the scene and hides the open panels. */
  setNPCPanelShow(shown: boolean) {
    this.isTalking = shown
    this.panelLayer.setVisible(!shown)
    this.showBack()
  }

  // Camera

  /** Moves everything on the map. Also converts `point` to the scale of the scene. */
  setScenePos(point: Point) {
    point.x *= gameData.GAME_SCALE
    point.y *= gameData.GAME_SCALE
    for (const layer of this.followers) layer.setPosition(point.x, point.y)
  }
  updateScale(scale: number) {
    this.mapLayer.setScale(scale)
  }

  // Part of the agreed interface, not called yet

  getScenePos(): Point {
    return { x: this.mapLayer.x, y: this.mapLayer.y }
  }
}

function newLayerIn(parent: NxNode, depth: number) {
  const layer = new NxNode()
  parent.addChild(layer, depth)
  return layer
}

/** Creates a board that covers the whole screen, including the area beside a phone's notch. It is dark by default. */
export function newScreenBoard(frame = 'boardNew/ui_blackBoard.png') {
  const { screenWidth, screenHeight, screenEdge } = gameData
  const board = app.uiFactory.newBoard(frame, screenWidth + 2 * screenEdge, screenHeight)
  board.setCapInsets({ x: 4, y: 4, width: 1, height: 1 })
  board.setAnchorPoint(0, 0)
  board.setPositionX(-screenEdge)
  return board
}
