import { gameData } from '../../../core/app'
import { COLORTYPE } from '../../../data/types/ColorType'
import type { NxLabel } from '../../../ui/display/NxLabel'
import { legibleColor } from '../../../ui/text/legibleColor'
import { CountDownTimer } from '../../../ui/time/CountDownTimer'

/** Shows on a dark ground how long a boss is away, or that it is back. */
export class BossCountDown {
  private readonly timer = new CountDownTimer()

  constructor(
    private readonly label: NxLabel,
    private readonly bossId: number,
  ) {
    this.update()
  }

  /** Call this when the server has sent the time of its return. */
  update() {
    const { bossInfo, serverTime } = gameData
    const seconds = bossInfo.getBossRefreshDate(this.bossId) - serverTime.getServerTimeSec()
    this.timer.dispose()
    if (seconds <= 0) return this.showBack()
    this.label.setColor(legibleColor(COLORTYPE.red, COLORTYPE.white))
    this.timer.setLabel(this.label)
    this.timer.startToDate(seconds, undefined, () => this.showBack())
  }
  private showBack() {
    this.label.setColor(legibleColor(COLORTYPE.green, COLORTYPE.white))
    this.label.setString('已刷新')
  }

  dispose() {
    this.timer.dispose()
  }
}
