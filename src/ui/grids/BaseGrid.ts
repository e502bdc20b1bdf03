import { app } from '../../core/app'
import { ColorMode } from '../../platform/engine/colorModes'
import type { EngineNode } from '../../platform/engine/EngineNode'
import { NxNode } from '../display/NxNode'
import type { NxSprite } from '../display/NxSprite'
import { TouchPhase } from '../display/TouchClickHelper'
import { SheetIcon } from './SheetIcon'

export interface GridOptions {
  /** The cell's own picture; cells without it show no effects either. */
  cellBackground?: boolean
  /** The middle of the icon, and so of everything else. */
  iconX?: number
  iconY?: number
  /** False lets a list below scroll. */
  swallow?: boolean
  /** False leaves the icon's touches to the owner. */
  ownTouch?: boolean
  qualityGround?: boolean
}

export const CELL_SIZE = 86
const ICON_DEPTH = 2

/** The pictures around the icon: their depth, and their place from the icon's middle. */
const layers = {
  background: [0],
  qualityGround: [1],
  bound: [9, -30, -27],
  comparison: [9, 23, -25],
  bigLock: [9, 1, -1],
  selection: [9],
  /** In the place of `comparison`, which a worn item never shows. */
  equipped: [98, 21, -25],
  lock: [99],
} satisfies Record<string, Place>
type Place = [depth: number, x?: number, y?: number]
type Layer = keyof typeof layers

/** A square cell with an icon, which opens a tip when it is tapped. Each picture exists only while it is shown. */
export class BaseGrid extends NxNode {
  protected readonly icon = app.displayPool.take(SheetIcon)
  private readonly pictures = new Map<Layer, NxSprite>()
  protected centerX = 0
  protected centerY = 0
  private cellBgEnabled = true
  private groundEnabled = true
  private quality = 0
  private tipEnabled = true

  /** To be called once before each use. */
  initGrid(options: GridOptions = {}) {
    const {
      cellBackground = true,
      iconX = CELL_SIZE / 2,
      iconY = CELL_SIZE / 2,
      swallow = true,
      ownTouch = true,
    } = options
    this.setContentSize(CELL_SIZE, CELL_SIZE)
    this.centerX = iconX
    this.centerY = iconY
    this.groundEnabled = options.qualityGround ?? true
    this.addAtCenter(this.icon, ICON_DEPTH)
    this.icon.clearIcon()
    this.setCellBgEnabled(cellBackground)
    // A double tap does nothing. With a handler for it, neither of its two taps opens the tip.
    const onDoubleClick = () => {}
    if (ownTouch) this.icon.addListener(this, this.onClick, { swallow, moveLimit: true, onDoubleClick })
  }

  protected addAtCenter(node: EngineNode, depth: number, x = 0, y = 0) {
    node.setPosition(this.centerX + x, this.centerY + y)
    this.addChild(node, depth)
  }

  /** Without a frame the picture goes. */
  protected showPicture(layer: Layer, frame: string | undefined) {
    const known = this.pictures.get(layer)
    if (!frame) {
      known?.dispose()
      this.pictures.delete(layer)
      return
    }
    const picture = known ?? app.uiFactory.newNxSprite()
    picture.setFrame(frame)
    if (known) return picture
    this.pictures.set(layer, picture)
    const place: Place = layers[layer]
    this.addAtCenter(picture, ...place)
    return picture
  }
  protected isShown(layer: Layer) {
    return this.pictures.has(layer)
  }

  /** Carries the touches: an owner's handlers there replace the cell's. */
  getIcon() {
    return this.icon
  }

  // Look

  setCellBgEnabled(enabled: boolean) {
    this.cellBgEnabled = enabled
    this.showPicture('background', enabled ? 'cellNew/ui_cellImg1.png' : undefined)
  }
  getCellBgEnabled() {
    return this.cellBgEnabled
  }

  /** 0 or less for none. */
  setQualityFrame(quality: number) {
    this.quality = quality
    const shown = this.groundEnabled && quality > 0
    this.showPicture('qualityGround', shown ? `cellNew/ui_quality${quality}.jpg` : undefined)
  }

  setGray(gray: boolean) {
    this.icon.setColorMode(gray ? ColorMode.grey : ColorMode.normal)
  }

  // Tip

  setTipEnabled(enabled: boolean) {
    this.tipEnabled = enabled
  }
  private onClick(_icon: NxNode, phase: TouchPhase) {
    if (this.tipEnabled && phase === TouchPhase.ended) this.showTip()
  }
  showTip() {}

  // Life

  /** Back to the pool that it came from. */
  override dispose() {
    app.displayPool.put(this)
  }
  override resetForReuse() {
    this.pictures.clear()
    // It stays with the cell.
    this.icon.clearIcon()
    this.icon.resetForReuse()
    super.resetForReuse()
    this.setAnchorPoint(0, 0)
    this.quality = 0
    this.tipEnabled = true
  }
  /** For good. */
  destroy() {
    this.icon.dispose()
    super.dispose()
  }

  // Agreed on, not used yet

  showQualityGround(enabled: boolean) {
    this.groundEnabled = enabled
    this.setQualityFrame(this.quality)
  }
  getQuality() {
    return this.quality
  }
  setLocked(locked: boolean) {
    this.showPicture('lock', locked ? 'iconNew/ui_lockIcon.png' : undefined)
  }
}
