import type { Rectangle } from 'pixi.js'
import type { Rect } from '../../platform/engine/EngineNode'
import { type Insets, nineSlice, shape } from '../../platform/engine/shapes'
import { NxSprite } from './NxSprite'

/** A picture of any size. It is stretched as a whole, or by nine slices, which keep its corners. */
export class NxImageView extends NxSprite {
  private scale9 = false
  private capInsets: Insets | undefined
  private sized = false

  /** Turns nine slices on or off. Without `setCapInsets`, it uses the insets that came with the picture. */
  setScale9Enabled(enabled: boolean) {
    this.scale9 = enabled
    this.stretch()
  }
  /** Sets the stretched middle, in points from the top left of the picture. */
  setCapInsets(insets: Rect) {
    this.capInsets = insets
    this.stretch()
  }

  get hasKnownInsets() {
    return knownInsets(this.texture) !== undefined
  }

  override setContentSize(width: number, height: number) {
    this.sized = true
    super.setContentSize(width, height)
    this.stretch()
  }
  protected override fit(original: Rectangle) {
    if (!this.sized) super.setContentSize(original.width, original.height)
    this.stretch()
  }

  /** The stretched middle. `undefined` if the picture is stretched as a whole. */
  protected get insets(): Insets | undefined {
    return this.scale9 ? (this.capInsets ?? knownInsets(this.texture)) : undefined
  }

  protected stretch() {
    const { texture, width, height } = this
    const { orig } = texture
    if (!orig.width || (width === orig.width && height === orig.height)) return this.showShape(undefined)
    const whole = { x: 0, y: 0, width: orig.width, height: orig.height }
    this.showShape(shape(texture, nineSlice(texture, this.insets ?? whole, width, height)))
  }

  override resetForReuse() {
    this.scale9 = false
    this.capInsets = undefined
    super.resetForReuse()
    this.sized = false
    super.setContentSize(0, 0)
  }
}

/** Returns the stretched middle that came with the picture. */
function knownInsets({ orig, defaultBorders: borders }: NxImageView['texture']): Insets | undefined {
  if (!borders) return undefined
  const { left, top, right, bottom } = borders
  return { x: left, y: top, width: orig.width - left - right, height: orig.height - top - bottom }
}
