import type { EngineNode } from '../../platform/engine/EngineNode'
import { NxSprite } from '../display/NxSprite'
import type { SpriteProgressBar } from '../display/SpriteProgressBar'

/** A knob at the end of a bar's fill, disposed of with its container. Part of the agreed interface, not called yet. */
export class BarSliderKnob {
  private readonly knob = new NxSprite()

  constructor(
    container: EngineNode,
    private readonly bar: SpriteProgressBar,
    depth = 0,
  ) {
    this.knob.setFrame('barNew/ui_barSlider.png')
    container.addChild(this.knob, depth)
    this.follow()
  }

  setPercent(percent: number) {
    this.bar.setPercent(percent)
    this.follow()
  }
  private follow() {
    const { bar } = this
    this.knob.setPosition(bar.x + bar.getTotalWidth() * bar.getPercent() * 0.01, bar.y)
  }

  dispose() {
    this.knob.dispose()
  }
}
