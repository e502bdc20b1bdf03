import { NxSprite } from './NxSprite'
import type { TouchHandler, TouchOptions } from './TouchClickHelper'

const PRESSED_SCALE = 1.1

/** A button that grows a little while it is pressed. */
export class SpriteButton extends NxSprite {
  override addListener(target: object, onClick?: TouchHandler<this>, options: TouchOptions<this> = {}) {
    if (!onClick && !Object.keys(options).length) return super.addListener(target)
    super.addListener(target, onClick, {
      ...options,
      onBegan: (...touch) => {
        this.setScale(PRESSED_SCALE)
        options.onBegan?.apply(target, touch)
      },
      onEnded: (...touch) => {
        this.setScale(1)
        options.onEnded?.apply(target, touch)
      },
    })
  }
}
