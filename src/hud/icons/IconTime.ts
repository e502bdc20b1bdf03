import { app } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../../ui/display/NxNode'
import { ImageNumberLabel } from '../../ui/number/ImageNumberLabel'
import { CountDownTimer } from '../../ui/time/CountDownTimer'

interface TimeLook {
  /** Points below the icon's middle. */
  drop: number
  color: number
  barScale: number
  barDrop: number
}
const looks = [
  { drop: 40, color: COLORTYPE.green, barScale: 0.9, barDrop: 0 },
  { drop: 29, color: COLORTYPE.yellow, barScale: 1, barDrop: 2 },
  { drop: 7, color: COLORTYPE.yellow, barScale: 0.9, barDrop: 0 },
] as const satisfies readonly TimeLook[]

/** The format of a text that does not count down. */
export const PLAIN_TEXT = 99

/** The text below an icon's picture: the remaining time, or a short text in picture digits. */
export class IconTime extends NxNode {
  private readonly bar = this.addChild(app.uiFactory.newNxSprite())
  private readonly label = this.addChild(new ImageNumberLabel())
  private readonly timer = this.keep(new CountDownTimer())

  constructor() {
    super()
    this.setCascadeOpacityEnabled(true)
    this.bar.setFrame('barNew/ui_bar25.png')
    this.label.setType(0, undefined, 0.7)
  }

  setStyle(style: number) {
    const { drop, color, barScale, barDrop } = looks[style] ?? looks[0]
    this.label.setColor(color)
    this.label.setPosition(0, -drop)
    this.bar.setScaleY(barScale)
    this.bar.setPosition(0, -drop - barDrop)
  }

  /** `format` is one of `CountDownTimer`, or `PLAIN_TEXT` to show the value itself. */
  show(format: number, value: number | string, onEnd: () => void) {
    this.timer.dispose()
    if (format === PLAIN_TEXT) return this.label.setNumber(value)
    this.timer.setLabel(this.label, format)
    this.timer.start(Math.max(1, Number(value)), undefined, onEnd)
  }
}
