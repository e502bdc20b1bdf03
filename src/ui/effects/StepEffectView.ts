import { app } from '../../core/app'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { NxNode } from '../display/NxNode'

/** Points between two steps. */
const STRIDE = 40

/** A trail of footprints that appear one after the other and then start again. */
export class StepEffectView extends NxNode {
  private frames = 0
  private step = 0

  constructor(
    private readonly effectId: number,
    private readonly steps = 6,
  ) {
    super()
    this.everyFrame(this.walk)
  }

  private walk(_seconds: number, frames: number) {
    this.frames += frames
    if (this.frames < app.ticker.frames15) return
    this.frames = 0
    this.step = (this.step % this.steps) + 1
    app.effectFactory.attachEffect(this.effectId, {
      container: this,
      position: { x: STRIDE * this.step, y: 0 },
      loadKind: COMMONSTATICTYPE.releasePanel,
    })
  }
}
