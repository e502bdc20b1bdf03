import { app } from '../../core/app'
import { platform } from '../../platform/Platform'
import { NxNode } from '../../ui/display/NxNode'

/** Seconds that a packet rises. */
const DURATION = 1.6
/** Points that a packet rises at least. */
const MIN_RISE = 200
/** Points that chance can add. */
const RANDOM_RISE = 200

/** By kind. All other kinds share one picture. */
const pictures: Record<number, string> = {
  6: 'hongbao1.png',
  7: 'hongbao1.png',
  99: 'hongbao1.png',
  3: 'hongbao2.png',
  8: 'hongbao2.png',
  10: 'hongbao4.png',
  14: 'hongbao4.png',
  20: 'hongbao4.png',
}

/** A red packet that rises over the map, and stays until the player takes it. */
export class HongbaoDropItem extends NxNode {
  readonly icon = this.addChild(app.uiFactory.newNxSprite())
  private framesLeft = Math.floor(app.ticker.framesPerSecond * DURATION)
  private readonly speed = (platform.random() * RANDOM_RISE + MIN_RISE) / this.framesLeft

  constructor(kind: number) {
    super()
    this.icon.setPosition(87, 51)
    this.icon.loadOutPic(pictures[kind] ?? 'hongbao.png')
    this.everyFrame(this.rise)
  }

  private rise(_seconds: number, frames: number) {
    const steps = Math.min(frames, this.framesLeft)
    this.framesLeft -= steps
    this.setPositionY(this.y + this.speed * steps)
    if (!this.framesLeft) app.ticker.removeFrameCallback(this.rise, this)
  }
}
