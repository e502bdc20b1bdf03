import { SecondCounter } from '../../core/SecondCounter'
import { ImageNumberLabel } from '../../ui/number/ImageNumberLabel'

const NUMBER_STYLE = 5

/** Counts the seconds until a fight begins, however many they are. */
export class WarSportsCountDown extends ImageNumberLabel {
  private readonly counter = this.keep(new SecondCounter((left) => this.count(left)))

  /** The owner has to dispose of it at the end. */
  constructor(
    private readonly onEnd: () => void,
    seconds = 3,
  ) {
    super()
    this.setType(NUMBER_STYLE, undefined, 2)
    this.counter.start(seconds)
  }
  private count(left: number) {
    this.setNumber(left)
    if (!left) this.onEnd()
  }
}
