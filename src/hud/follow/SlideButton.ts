import { app } from '../../core/app'
import type { FrameCallback } from '../../core/FrameTicker'
import { NxSprite } from '../../ui/display/NxSprite'
import { onPress } from '../../ui/display/onPress'
import type { BasePanel } from '../../ui/panels/BasePanel'

/** Points per frame. */
const SPEED = 15
/** Where the panel is out of sight. */
const HIDDEN_X = -229

/** Slides a panel over the left edge of the screen and back. The button itself stays in place. */
export class SlideButton extends NxSprite {
  private isOut = false

  constructor(private readonly panel: BasePanel) {
    super()
    this.setFrame('sceneIconNew/ui_menuBtn3.png')
    this.setScale(-1)
    this.setPosition(panel.x + 18, panel.y + panel.height - 20)
    onPress(this, () => this.start())
  }

  private start() {
    this.panel.setVisible(true)
    this.everyFrame(this.slide)
  }
  private readonly slide: FrameCallback = (_seconds, frames) => {
    const { panel, isOut } = this
    const x = panel.x + (isOut ? SPEED : -SPEED) * frames
    panel.setPositionX(isOut ? Math.min(x, 0) : x)
    if (isOut ? x < 0 : x > HIDDEN_X) return
    app.ticker.removeFrameCallback(this.slide, this)
    this.isOut = !isOut
    this.setScale(isOut ? -1 : 1)
    // Otherwise it would be visible beside a phone's notch.
    panel.setVisible(isOut)
  }
}
