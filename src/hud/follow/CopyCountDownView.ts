import { app, gameData } from '../../core/app'
import { SecondCounter } from '../../core/SecondCounter'
import { NxNode } from '../../ui/display/NxNode'

/** The highest number that has a picture. */
const HIGHEST_NUMBER = 10

/** Counts down to the fight in large digits over the map: three, two, one, zero. Removes itself at the end. */
export class CopyCountDownView extends NxNode {
  /** By number. All pictures are loaded before their turn. */
  private readonly digits
  private readonly counter = this.keep(new SecondCounter((left) => this.count(left)))

  constructor(
    private readonly onEnd = () => {},
    seconds = 3,
  ) {
    super()
    this.setPosition(gameData.screenWidth / 2, gameData.screenHeight - 260)
    app.layerManager.hudLayer.addChild(this)
    const first = Math.min(seconds, HIGHEST_NUMBER)
    this.digits = Array.from({ length: first + 1 }, (_, digit) => this.newDigit(digit))
    // Zero is shown for a second, too.
    this.counter.start(first + 1)
  }
  private newDigit(digit: number) {
    const picture = this.addChild(app.uiFactory.newNxSprite())
    picture.loadOutPic(`CopyCountDown${digit}.png`)
    return picture
  }
  private count(left: number) {
    for (const [digit, picture] of this.digits.entries()) picture.setVisible(digit === left - 1)
    if (left) return
    this.dispose()
    this.onEnd()
  }
}
