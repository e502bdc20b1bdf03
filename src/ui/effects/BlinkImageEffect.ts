import { NxSprite } from '../display/NxSprite'

/** A picture that fades out and in again, until it is disposed of. Part of the agreed interface, not called yet. */
export class BlinkImageEffect extends NxSprite {
  private level = 255

  constructor(
    frame: string,
    /** Change of the opacity per frame, out of 255. */
    private speed: number,
  ) {
    super()
    this.setFrame(frame)
    this.everyFrame(this.onFrame)
  }

  private onFrame(_seconds: number, frames: number) {
    this.level = Math.min(Math.max(this.level + this.speed * frames, 0), 255)
    if (this.level === 0) this.speed = Math.abs(this.speed)
    if (this.level === 255) this.speed = -Math.abs(this.speed)
    this.setOpacity(this.level)
  }
}
