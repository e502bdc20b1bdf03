import { app } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../../ui/display/NxNode'
import { CountDownTimer, TimeFormat } from '../../ui/time/CountDownTimer'
import { nameColor } from './nameColor'

const FONT_SIZE = 22

/** The time until a dead boss returns. */
export class SceneRefreshCdLabel extends NxNode {
  private readonly timer = this.keep(new CountDownTimer())

  constructor() {
    super()
    const label = this.addChild(app.uiFactory.newNxLabel(FONT_SIZE))
    label.enableOutline()
    label.setColor(nameColor(COLORTYPE.red))
    this.timer.setLabel(label, TimeFormat.clock, 0, 'boss.text6')
  }
  start(seconds: number) {
    this.timer.start(seconds)
  }
}
