import { app } from '../../core/app'
import type { LongWenBase } from '../../data/forge/LongWenBase'
import { ItemQuality } from '../../data/types/ColorType'
import { FIGURETYPE } from '../../data/types/FigureType'
import type { DisplayProxy } from '../display/DisplayProxy'
import { NxNode } from '../display/NxNode'
import { inList, onPress } from '../display/onPress'
import { SheetIcon } from './SheetIcon'

const GLOWING_QUALITY = ItemQuality.purple

interface IconOptions {
  /** If false, the owner handles touches. */
  showTip?: boolean
  /** If true, a list below can still scroll. */
  inList?: boolean
  /** The lowest quality that glows. */
  glowFrom?: number
}

/** A centred dragon pattern. A tap opens its tip. */
export class LoneWenIcon extends NxNode {
  private readonly glowFrom
  private glow: DisplayProxy | undefined

  constructor(
    private readonly pattern: LongWenBase,
    { showTip = true, inList: isInList = false, glowFrom = 0 }: IconOptions = {},
  ) {
    super()
    this.glowFrom = Math.max(glowFrom, GLOWING_QUALITY)
    const quality = this.getQuality()
    this.addChild(app.uiFactory.newNxSprite()).setFrame('cellNew/ui_cellImg12.png')
    if (quality > 0) this.addChild(app.uiFactory.newNxSprite(), 1).setFrame(`cellNew/ui_quality_long${quality}.png`)
    const icon = this.addChild(app.displayPool.take(SheetIcon), 10)
    icon.clearIcon()
    const { itemTemplate } = pattern
    const { resourcePaths } = app
    if (itemTemplate) {
      const { icon: number, iconSheet } = itemTemplate
      icon.showIcon(resourcePaths.getGoodsSheetPath(iconSheet), resourcePaths.getGoodsIconFrame(number))
    }
    if (showTip) onPress(icon, () => app.tipManager.showLongWenTip(pattern), isInList ? inList : undefined)
  }

  getQuality() {
    return this.pattern.itemTemplate?.quality ?? 0
  }

  /** Makes the pattern glow if its quality is high enough. */
  showEffect() {
    const quality = this.getQuality()
    if (this.glow || quality < this.glowFrom) return
    const id = FIGURETYPE.FUWEN_EFFECT_START + quality - GLOWING_QUALITY
    this.glow = app.effectFactory.attachEffect(id, { container: this, depth: 1, disposeOnEnd: false })
  }
}
