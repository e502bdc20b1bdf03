import { app } from '../../core/app'
import { NxSprite } from '../display/NxSprite'

/** A picture that rotates until it is disposed of. */
export class RotateImageEffect extends NxSprite {
  constructor(
    frame: string,
    /** In degrees per frame. */
    private readonly speed: number = app.ticker.rotationStep,
  ) {
    super()
    this.setFrame(frame)
    this.everyFrame(this.onFrame)
  }

  private onFrame(_seconds: number, frames: number) {
    this.setRotation((this.rotation + frames * this.speed) % 360)
  }
}
