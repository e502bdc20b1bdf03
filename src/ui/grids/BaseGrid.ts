import { app } from '../../core/app'
import { ColorMode } from '../../platform/engine/colorModes'
import type { EngineNode } from '../../platform/engine/EngineNode'
import { NxNode } from '../display/NxNode'
import type { NxSprite } from '../display/NxSprite'
import { TouchPhase } from '../display/TouchClickHelper'
import { SheetIcon } from './SheetIcon'

export interface GridOptions {
  /** Whether to show the cell's own picture. Cells without it show no effects either. */
  cellBackground?: boolean
  /** Middle of the icon and of everything around it. */
  iconX?: number
  iconY?: number
  /** If false, a list below can scroll. */
  swallow?: boolean
  /** If false, the owner handles touches on the icon. */
  ownTouch?: boolean
  qualityGround?: boolean
}

export const CELL_SIZE = 86
const ICON_DEPTH = 2

/** The pictures around the icon, with their depth and their offset from its middle. */
const layers = {
  background: [0],
  qualityGround: [1],
  bound: [9, -30, -27],
  comparison: [9, 23, -25],
  bigLock: [9, 1, -1],
  selection: [9],
  /** At the position of `comparison`, which worn items never show. */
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

  /** Call this once before each use. */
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
    // Without a handler for double taps, each of the two taps would open the tip.
    const onDoubleClick = () => {}
    if (ownTouch) this.icon.addListener(this, this.onClick, { swallow, moveLimit: true, onDoubleClick })
  }

  protected addAtCenter(node: EngineNode, depth: number, x = 0, y = 0) {
    node.setPosition(this.centerX + x, this.centerY + y)
    this.addChild(node, depth)
  }

  /** Shows a picture, or removes it if there is no frame. */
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

  /** The icon takes the touches. Handlers that the owner adds there replace those of the cell. */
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

  /** 0 or less = none. */
  setQualityFrame(quality: number) {
    this.quality = quality
    const shown = this.groundEnabled && quality > 0
    this.showPicture('qualityGround', shown ? `cellNew/ui_quality${quality}.jpg` : undefined)
  }

  setGray(gray: boolean) {
    this.icon.setColorMode(gray ? ColorMode.gray : ColorMode.normal)
  }

  // Tip

  setTipEnabled(enabled: boolean) {
    this.tipEnabled = enabled
  }
  private onClick(_icon: NxNode, phase: TouchPhase) {
    if (this.tipEnabled && phase === TouchPhase.ended) this.showTip()
  }
  showTip() {}

  // Disposal

  /** Returns the cell to its pool. */
  override dispose() {
    app.displayPool.put(this)
  }
  override resetForReuse() {
    this.pictures.clear()
    // The icon is reused together with the cell.
    this.icon.clearIcon()
    this.icon.resetForReuse()
    super.resetForReuse()
    this.setAnchorPoint(0, 0)
    this.quality = 0
    this.tipEnabled = true
  }
  /** Disposes of the cell for good, without the pool. */
  destroy() {
    this.icon.dispose()
    super.dispose()
  }

  // Part of the agreed interface, not called yet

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
