import { app } from '../../core/app'
import { NxNode } from '../display/NxNode'

/** A picture that bobs up and down. Part of the agreed interface, not called yet. */
export class UpDownEffect extends NxNode {
  private readonly sprite = this.addChild(app.uiFactory.newNxSprite())
  private limit: number
  private direction = -1

  constructor(
    frame: string,
    /** In points per frame. */
    private readonly step: number,
    /** How far the picture first moves down. After that it swings twice as far to both sides. */
    private readonly swing: number,
  ) {
    super()
    this.limit = swing
    this.sprite.setFrame(frame)
    this.everyFrame(this.onFrame)
  }

  private onFrame(_seconds: number, frames: number) {
    const { sprite, direction } = this
    sprite.setPositionY(sprite.y + direction * this.step * frames)
    if (sprite.y * direction < this.limit) return
    this.direction = -direction
    this.limit = 2 * this.swing
  }
}
