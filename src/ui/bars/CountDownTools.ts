import { app, gameData } from '../../core/app'
import { SecondCounter } from '../../core/SecondCounter'
import { COLORTYPE } from '../../data/types/ColorType'
import { MODEVALUETYPE } from '../../data/types/ModeValueType'
import { BasePanel } from '../panels/BasePanel'
import { legibleColor } from '../text/legibleColor'

const LAST_SECONDS = 10

/** A countdown beside the map. It stays at 00:00 until its owner restarts or disposes of it. */
export class CountDownTools extends BasePanel {
  override maskOpacity = MODEVALUETYPE.none
  private readonly background = this.addChild(app.uiFactory.newBoard('barNew/ui_bar4.png', 252, 36))
  private readonly caption = this.addChild(app.uiFactory.newNxLabel(20))
  private readonly time = this.addChild(app.uiFactory.newNxLabel(20))
  private readonly counter = this.keep(new SecondCounter((left) => this.showTime(left)))
  private onEnd: (() => void) | undefined

  constructor() {
    super()
    this.caption.setPosition(30, 0)
    this.caption.setColor(COLORTYPE.grayBrown)
    for (const part of [this.background, this.caption, this.time]) part.setAnchorPoint(0, 0.5)
  }

  setData(caption: string, seconds: number) {
    this.caption.setString(caption)
    this.time.setPosition(this.caption.x + this.caption.width + 5, 0)
    this.counter.start(seconds)
  }
  /** Sets the callback for the end of the countdown. */
  setHandler(onEnd: () => void) {
    this.onEnd = onEnd
  }

  private showTime(left: number) {
    this.time.setColor(legibleColor(left <= LAST_SECONDS ? COLORTYPE.red : COLORTYPE.green2, COLORTYPE.white))
    this.time.setString(gameData.serverTime.minutesToHourMinStr(left))
    if (!left) this.onEnd?.()
  }
}
