import { app } from '../../core/app'
import { NxNode } from '../display/NxNode'

/** An animated chat face. */
export class ChatFaceView extends NxNode {
  private readonly sprite = this.addChild(app.uiFactory.newNxSprite())
  private frames: readonly string[] = []
  private tickCount = 0

  constructor(scale = 1) {
    super()
    this.setCascadeOpacityEnabled(true)
    this.sprite.setAnchorPoint(0, 0)
    this.sprite.setScale(scale)
  }

  playFaceFrames(frames: readonly string[]) {
    this.frames = frames
    this.tickCount = 0
    this.showFrame()
    this.everyFrame(this.onTick)
  }
  private onTick() {
    // Hidden tabs of the chat may be full of faces, so only visible ones are animated.
    if (++this.tickCount % app.ticker.frames6 === 0 && this.isOnScreen) this.showFrame()
  }
  private showFrame() {
    const index = Math.floor(this.tickCount / app.ticker.frames6) % this.frames.length
    this.sprite.setFrame(`${this.frames[index]}.png`)
  }
}
