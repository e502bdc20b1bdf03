import { app } from '../../core/app'
import { SecondCounter } from '../../core/SecondCounter'
import { ImageNumberLabel } from '../../ui/number/ImageNumberLabel'
import { BasePanel } from '../../ui/panels/BasePanel'

const NUMBER_STYLE = 3

/** Counts down in large digits in the middle of the screen, then calls back. */
export class CountDownNumberPanel extends BasePanel {
  private readonly bar = this.addChild(app.uiFactory.newBoard('barNew/ui_bar23.png', 400, 160), 2)
  private readonly number = this.addChild(new ImageNumberLabel(), 4)
  private readonly counter = this.keep(new SecondCounter((left) => this.showSeconds(left)))
  private readonly onEnd: (() => void) | undefined

  constructor([seconds, onEnd]: readonly [seconds: number, onEnd?: () => void]) {
    super()
    this.onEnd = onEnd
    this.bar.setCapInsets({ x: 10, y: 17, width: 117, height: 1 })
    this.number.setType(NUMBER_STYLE, undefined, 2)
    this.counter.start(Math.max(1, seconds))
  }

  private showSeconds(left: number) {
    this.number.setNumber(left)
    if (left) return
    this.dispose()
    this.onEnd?.()
  }
}
