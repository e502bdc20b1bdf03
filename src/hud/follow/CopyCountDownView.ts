import { app } from '../../core/app'
import { SecondCounter } from '../../data/labels/SecondCounter'
import { NxNode } from '../../ui/display/NxNode'

/** There are pictures from here down to 0. */
const MOST = 10

/** Large digits over the map: three, two, one, zero, and the fight begins. */
export class CopyCountDownView extends NxNode {
  private readonly digit = this.addChild(app.uiFactory.newNxSprite())
  private readonly counter = this.keep(new SecondCounter((left) => this.count(left)))

  constructor(
    private readonly onEnd: () => void,
    seconds = 3,
  ) {
    super()
    // Zero is shown for a second, too.
    this.counter.start(Math.min(seconds, MOST) + 1)
  }
  private count(left: number) {
    if (left) this.digit.loadOutPic(`CopyCountDown${left - 1}.png`)
    else this.onEnd()
  }
}
