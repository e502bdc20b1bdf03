import { NxSprite } from './NxSprite'
import type { TouchHandler } from './TouchClickHelper'

const PRESSED_SCALE = 1.1

/** A picture that grows a little under the finger. */
export class SpriteButton extends NxSprite {
  override addListener(
    target: object,
    onClick?: TouchHandler<this>,
    onBegan?: TouchHandler<this>,
    onEnded?: TouchHandler<this>,
    onMoved?: TouchHandler<this>,
    swallow?: boolean,
    moveLimit?: boolean,
    onDoubleClick?: TouchHandler<this>,
  ) {
    const press: TouchHandler<this> = (...touch) => {
      this.setScale(PRESSED_SCALE)
      onBegan?.apply(target, touch)
    }
    const letGo: TouchHandler<this> = (...touch) => {
      this.setScale(1)
      onEnded?.apply(target, touch)
    }
    super.addListener(target, onClick, press, letGo, onMoved, swallow, moveLimit, onDoubleClick)
  }
}
