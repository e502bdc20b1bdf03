import { app, gameData } from '../../core/app'
import { Ties } from '../../core/Ties'
import type { FigureStyleInfo } from '../../data/player/FigureStyleInfo'
import type { ActionTemplateInfo } from '../../data/tables/ActionTemplateInfo'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { DIRECTTYPE } from '../../data/types/DirectType'
import { NXFRAMELAYERTYPE } from '../../data/types/NxFrameLayerType'
import { ColorMode } from '../../platform/engine/colorModes'
import type { EngineNode } from '../../platform/engine/EngineNode'
import { DisplayProxy } from '../../ui/display/DisplayProxy'
import type { NxSprite } from '../../ui/display/NxSprite'
import type { ActionCallback, EffectView, PlainColorMode } from '../../ui/effects/EffectFactory'
import { FigureFramePlayer } from './FigureFramePlayer'
import { FigureSheetLoader } from './FigureSheetLoader'

/** A little red and green, and more brightness. */
const HIGHLIGHT = { color: 0x3b3300, strength: 1, light: 1.2 }

interface FigureViewOptions {
  /** If true, positions are in pixels of the map, with y pointing down. */
  invertY?: boolean | undefined
  depth?: number | undefined
  /** A release kind: how long unused sheets stay in memory. */
  loadKind?: number | undefined
  disposeOnEnd?: boolean | undefined
  /** If true, the style is disposed of with the view. */
  disposeInfo?: boolean | undefined
}

/**
 * Draws a style as a stack of sprites, and plays its actions. A hidden figure continues its action, but holds no
 * pictures.
 */
export class FigureView extends DisplayProxy implements EffectView {
  private readonly player = new FigureFramePlayer(this)
  private readonly sheets
  private readonly ties = new Ties(this)
  /** By part. `undefined` for parts that were never shown. */
  private readonly sprites: (NxSprite | undefined)[] = []
  private invertY
  private readonly disposeOnEnd
  private readonly disposeInfo
  private showing = true
  /** Whether the figure is off the map until its next action. */
  private isOff = false
  private startFrameIndex = 0
  private showsFirstFrame = false
  private colorMode: PlainColorMode = ColorMode.normal
  private isHighlighted = false
  /** Scale and position from the figure's record. */
  private size = { x: 1, y: 1 }
  private offset = { x: 0, y: 0 }
  private loaded: (() => void) | undefined
  private onEnd: ActionCallback | undefined
  private onLoop: ActionCallback | undefined
  private onHeld: ActionCallback | undefined
  private giveBack: (() => void) | undefined

  constructor(
    private info: FigureStyleInfo,
    container?: EngineNode,
    { invertY = false, depth, loadKind, disposeOnEnd = false, disposeInfo = false }: FigureViewOptions = {},
  ) {
    super()
    this.invertY = invertY
    this.disposeOnEnd = disposeOnEnd
    this.disposeInfo = disposeInfo
    this.sheets = new FigureSheetLoader(() => this.onSheetsLoaded(), loadKind ?? COMMONSTATICTYPE.releaseDelayed)
    this.root.setCascadeOpacityEnabled(true)
    this.root.setCascadeColorEnabled(true)
    this.init(container, depth)
    this.resetInfo(info)
  }

  // Style

  getInfo() {
    return this.info
  }
  /** Switches to another style. */
  resetInfo(info: FigureStyleInfo) {
    this.removeListeners()
    this.info = info
    this.updateOffset()
    const { playerInfo_styleUpdate, playerInfo_styleDirUpdate } = gameData.eventTypes
    this.ties.listen(info, playerInfo_styleUpdate, this.onStyleRefresh)
    this.ties.listen(info, playerInfo_styleDirUpdate, this.loadSheets)
  }
  /** Stops listening to the style. */
  removeListeners() {
    this.ties.unlisten(this.info)
  }
  private onStyleRefresh() {
    this.updateOffset()
    this.loadSheets()
  }
  private updateOffset() {
    const template = this.info.parts[0]?.template
    this.size = { x: template?.getScaleX() ?? 1, y: template?.getScaleY() ?? 1 }
    this.offset = { x: template?.getOffsetX() ?? 0, y: template?.getOffsetY() ?? 0 }
    this.updateScale()
    this.applyPosition()
  }

  private loadSheets() {
    if (this.root.visible && !this.root.released) this.sheets.load(this.info.parts)
  }
  private onSheetsLoaded() {
    this.loaded?.()
    if (this.player.isTicking || this.showsFirstFrame) this.player.redraw()
  }
  /** Sets a callback for each time that the pictures are loaded. */
  setLoadedCallback(loaded: () => void) {
    this.loaded = loaded
  }
  /** If true, a paused figure shows a picture as soon as it is loaded. */
  setFiguresLoadedFirstFrame(shows: boolean) {
    this.showsFirstFrame = shows
  }

  // Actions

  /**
   * Returns false if another action must not be interrupted, or if the figure has no such action. Dying always starts.
   */
  playAction(action = 0, startIndex = this.startFrameIndex) {
    const type = this.info.isMountShown() ? mounted(action) : action
    const template = this.root.released ? undefined : this.info.getActionTemplateByType(type)
    if (!template || !(this.isFall(type, template) || this.player.canStart(template))) {
      if (template) this.player.extendHold(template)
      if (this.giveBack && !this.player.currentAction) this.stopAndHide()
      return false
    }
    this.startFrameIndex = 0
    this.info.setActionType(type)
    this.player.start(template, startIndex)
    this.isOff = false
    if (this.root.visible) this.loadSheets()
    else this.updateVisible()
    return true
  }
  /**
   * Whether the action is a death, which interrupts everything. Except for players, it starts only once, because the
   * server reports it repeatedly.
   */
  private isFall(type: number, template: ActionTemplateInfo) {
    const { die, monsterDead, petDead } = gameData.templates.actionTemplateList
    return type === die || ((type === monsterDead || type === petDead) && template !== this.player.currentAction)
  }
  /** Sets the frame at which the next action begins. */
  setStartFrameIndex(index: number) {
    this.startFrameIndex = index
  }
  getCurrentFrameIndex() {
    return this.player.frameIndex
  }
  /** Pauses the figure until the action continues. */
  stopNewAction() {
    this.player.pause()
  }
  startNewAction() {
    this.player.resume()
  }
  /** Pauses the figure, and lets any action follow. */
  stopFramePlayback() {
    this.player.stop()
  }
  /** Takes the figure off the map until its next action. With `stopAtLast` it stays as it is. */
  stopAndHide(stopAtLast = false) {
    if (!stopAtLast || this.giveBack) {
      this.player.stop()
      this.isOff = true
      this.updateVisible()
    }
    if (!this.giveBack) return
    // These callbacks belong to the previous user of the pooled view.
    this.setCallback(undefined)
    this.setLoopCallback(undefined)
    this.setHoldEndCallback(undefined)
    this.giveBack()
  }
  /** For pooled figures: `giveBack` is called when the figure has played once, or cannot play. */
  setRecyclable(giveBack: () => void) {
    this.giveBack = giveBack
  }

  /** Called after an action that ends. With a callback, the figure stays as it is. */
  setCallback(onEnd: ActionCallback | undefined) {
    this.onEnd = onEnd
  }
  /** Called after each round of a repeated action. */
  setLoopCallback(onLoop: ActionCallback | undefined) {
    this.onLoop = onLoop
  }
  /** Called when a held action can be replaced, and then in each frame until it is. */
  setHoldEndCallback(onHeld: ActionCallback | undefined) {
    this.onHeld = onHeld
  }
  onActionEnd(action: ActionTemplateInfo) {
    const { onEnd } = this
    onEnd?.(action)
    if (this.disposeOnEnd) this.dispose()
    else if (!onEnd) this.stopAndHide(action.stopAtLast)
  }
  onActionLoop(action: ActionTemplateInfo) {
    this.onLoop?.(action)
    if (this.giveBack) this.onActionEnd(action)
  }
  onHoldEnd(action: ActionTemplateInfo) {
    this.onHeld?.(action)
  }

  // Pictures

  showFrame(action: ActionTemplateInfo, index: number) {
    if (!this.root.visible) return
    const { parts } = this.info
    const direction = this.info.getDirection()
    const layers = parts.length > 1 ? layersOf(action, index, direction) : undefined
    for (let i = 0; i < parts.length; i++) {
      const part = parts[i]
      if (!part?.resName || !part.sheetPath) {
        this.sprites[i]?.clearFrame()
        continue
      }
      const sprite = this.sprites[i] ?? this.newSprite(i)
      sprite.setFrame(action.getFrameName(index, direction, part.resName, part.career))
      sprite.setZ(layers?.[i] ?? 0)
    }
    this.updateScale()
  }
  private newSprite(part: number) {
    const sprite = this.root.addChild(app.uiFactory.newNxSprite())
    this.sprites[part] = sprite
    this.tint(sprite)
    this.pin(sprite)
    return sprite
  }

  override show() {
    this.showing = true
    this.updateVisible()
  }
  override hide() {
    this.showing = false
    this.updateVisible()
  }
  isShown() {
    return this.showing
  }
  private updateVisible() {
    const isVisible = this.showing && !this.isOff
    if (isVisible === this.root.visible) return
    this.root.setVisible(isVisible)
    if (isVisible) return this.loadSheets()
    this.sheets.clear()
    for (const sprite of this.sprites) sprite?.clearFrame()
  }

  setInvertY(invertY: boolean) {
    this.invertY = invertY
    this.applyPosition()
  }
  protected override applyPosition() {
    const y = this.getPosY() + this.offset.y
    this.root.setPosition(this.getPosX() + this.offset.x, this.invertY ? -y : y)
  }
  /** All pictures face right. */
  protected override updateScale() {
    const side = DIRECTTYPE.isLeftward(this.info.getDirection()) ? -1 : 1
    this.root.setScale(this.getScaleX() * this.size.x * side, this.getScaleY() * this.size.y)
  }
  protected override updateAnchor() {
    for (const sprite of this.sprites) if (sprite) this.pin(sprite)
  }
  private pin(sprite: NxSprite) {
    const anchor = this.getAnchorPoint()
    if (anchor) sprite.setAnchorPoint(anchor.x, anchor.y)
  }

  /** White = unchanged. */
  setColor(color: number) {
    this.root.setColor(color)
  }
  setColorMode(mode: PlainColorMode) {
    this.colorMode = mode
    this.tintAll()
  }
  /** Lets the figure flash, like after a hit. It is not translucent meanwhile. */
  setHighlighted(isHighlighted: boolean) {
    if (isHighlighted === this.isHighlighted) return
    this.isHighlighted = isHighlighted
    this.tintAll()
  }
  private tintAll() {
    for (const sprite of this.sprites) if (sprite) this.tint(sprite)
  }
  private tint(sprite: NxSprite) {
    if (this.isHighlighted) sprite.setHighlight(HIGHLIGHT.color, HIGHLIGHT.strength, HIGHLIGHT.light)
    else sprite.setColorMode(this.colorMode)
  }

  override dispose() {
    if (this.root.released) return
    this.ties.cut()
    this.player.stop()
    this.sheets.clear()
    for (const sprite of this.sprites) sprite?.dispose()
    if (this.disposeInfo) this.info.dispose()
    super.dispose()
  }
}

/** A figure with a single part needs none. Each change of layers makes the renderer rebuild the whole map. */
const layersOf = (action: ActionTemplateInfo, index: number, direction: number) =>
  action.getFrameZIndexs(index, direction) ?? NXFRAMELAYERTYPE.getDefaultIndexs(direction)

/** Returns the action of a rider. */
function mounted(action: number) {
  const { stand, walk, horseStand, horseWalk } = gameData.templates.actionTemplateList
  return action === stand ? horseStand : action === walk ? horseWalk : action
}
