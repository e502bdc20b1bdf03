import { app } from '../../core/app'
import { NxImageView } from './NxImageView'
import type { NxSprite } from './NxSprite'

/** A picture to press, with a red dot at its corner when something waits behind it. */
export class NxImageButton extends NxImageView {
  private redDot: NxSprite | undefined

  /** Shown for true and for any count but 0. */
  setRedDot(value: boolean | number) {
    if (!value) {
      this.redDot?.dispose()
      this.redDot = undefined
      return
    }
    if (this.redDot) return
    this.redDot = app.uiFactory.newNxSprite()
    this.redDot.setFrame('flagNew/ui_flagImg1.png')
    this.redDot.setPosition(this.width - this.redDot.width / 2, this.height - this.redDot.height / 2)
    this.addChild(this.redDot, 99)
  }

  override resetForReuse() {
    this.setRedDot(false)
    super.resetForReuse()
  }
}
