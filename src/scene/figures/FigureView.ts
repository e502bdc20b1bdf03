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

/** Some red and green, and more light. */
const HIGHLIGHT = { color: 0x3b3300, strength: 1, light: 1.2 }

interface FigureViewOptions {
  /** Its place is in pixels of the map, y down. */
  invertY?: boolean | undefined
  depth?: number | undefined
  /** How long the loader keeps its sheets; one of the release kinds. */
  loadKind?: number | undefined
  disposeOnEnd?: boolean | undefined
  /** Its style ends with it. */
  disposeInfo?: boolean | undefined
}

/**
 * Draws a style as sprites that lie over one another, and plays its actions. While it is hidden it plays on unseen, and
 * holds no pictures.
 */
export class FigureView extends DisplayProxy implements EffectView {
  private readonly player = new FigureFramePlayer(this)
  private readonly sheets
  private readonly ties = new Ties(this)
  /** By part; none for what has never shown. */
  private readonly sprites: (NxSprite | undefined)[] = []
  private invertY
  private readonly disposeOnEnd
  private readonly disposeInfo
  private showing = true
  /** Off the map until it plays again. */
  private isOff = false
  private startFrameIndex = 0
  private showsFirstFrame = false
  private colorMode: PlainColorMode = ColorMode.normal
  private isHighlighted = false
  /** What the figure's record says of its size, and of where it stands. */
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

  // What it shows

  getInfo() {
    return this.info
  }
  /** Another style from now on. */
  resetInfo(info: FigureStyleInfo) {
    this.removeListeners()
    this.info = info
    this.updateOffset()
    const { playerInfo_styleUpdate, playerInfo_styleDirUpdate } = gameData.eventTypes
    this.ties.listen(info, playerInfo_styleUpdate, this.onStyleRefresh)
    this.ties.listen(info, playerInfo_styleDirUpdate, this.loadSheets)
  }
  /** Hears no more of its style. */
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
    if (this.player.isTicking || this.showsFirstFrame) this.player.showAnew()
  }
  /** Told whenever its pictures have arrived. */
  setLoadedCallback(loaded: () => void) {
    this.loaded = loaded
  }
  /** Also one that is stopped shows a picture once it has come. */
  setFiguresLoadedFirstFrame(shows: boolean) {
    this.showsFirstFrame = shows
  }

  // Actions

  /** False if another action holds its place, or the figure cannot do it. The dead always fall. */
  playAction(action = 0, startIndex = this.startFrameIndex) {
    const type = this.info.isMountShown() ? mounted(action) : action
    const template = this.root.released ? undefined : this.info.getActionTemplateByType(type)
    if (!template || !(this.isFall(type, template) || this.player.canStart(template))) {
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
  /** Nothing holds it back. Others than players are told of their death more than once. */
  private isFall(type: number, template: ActionTemplateInfo) {
    const { die, monsterDead, petDead } = gameData.templates.actionTemplateList
    return type === die || ((type === monsterDead || type === petDead) && template !== this.player.currentAction)
  }
  /** The next action begins there. */
  setStartFrameIndex(index: number) {
    this.startFrameIndex = index
  }
  getCurrentFrameIndex() {
    return this.player.frameIndex
  }
  /** It holds still, until the action goes on. */
  stopNewAction() {
    this.player.pause()
  }
  startNewAction() {
    this.player.resume()
  }
  /** It holds still, and any action may follow. */
  stopFramePlayback() {
    this.player.stop()
  }
  /** Off the map until it plays again; with `stopAtLast` it stays as it is. */
  stopAndHide(stopAtLast = false) {
    if (!stopAtLast || this.giveBack) {
      this.player.stop()
      this.isOff = true
      this.updateVisible()
    }
    if (!this.giveBack) return
    // They are the last user's.
    this.setCallback(undefined)
    this.setLoopCallback(undefined)
    this.setHoldEndCallback(undefined)
    this.giveBack()
  }
  /** It is used again and again: whenever it has played once, or cannot play, it is given back. */
  setRecyclable(giveBack: () => void) {
    this.giveBack = giveBack
  }

  /** After an action that ends. With a callback the figure stays as it is. */
  setCallback(onEnd: ActionCallback | undefined) {
    this.onEnd = onEnd
  }
  /** After each round of an action that goes on. */
  setLoopCallback(onLoop: ActionCallback | undefined) {
    this.onLoop = onLoop
  }
  /** When another action may take the place of one that held it, and on each frame until one does. */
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
    const layers = action.getFrameZIndexs(index, direction) ?? NXFRAMELAYERTYPE.getDefaultIndexs(direction)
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
    this.colour(sprite)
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
  /** Pictures look to the right. */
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

  /** White changes nothing. */
  setColor(color: number) {
    this.root.setColor(color)
  }
  setColorMode(mode: PlainColorMode) {
    this.colorMode = mode
    this.recolour()
  }
  /** As something that was hit flashes. It is not translucent meanwhile. */
  setHighlighted(isHighlighted: boolean) {
    if (isHighlighted === this.isHighlighted) return
    this.isHighlighted = isHighlighted
    this.recolour()
  }
  private recolour() {
    for (const sprite of this.sprites) if (sprite) this.colour(sprite)
  }
  private colour(sprite: NxSprite) {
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

/** What a rider does instead. */
function mounted(action: number) {
  const { stand, walk, horseStand, horseWalk } = gameData.templates.actionTemplateList
  return action === stand ? horseStand : action === walk ? horseWalk : action
}
