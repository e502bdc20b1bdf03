import { app } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { secondsUntil } from '../../core/secondsUntil'
import { MS } from '../../core/utils/times'
import { platform } from '../../platform/Platform'
import { COPYTYPE } from '../types/CopyType'

/** The common part of all battles between players. They are entered and left like dungeons. */
export abstract class WarBaseInfo extends EventDispatcher {
  private restEnd = 0
  /** Remaining seconds. Calculated from the clock, because the server sends them before the map is loaded. */
  get restTime() {
    return secondsUntil(this.restEnd)
  }
  set restTime(seconds) {
    this.restEnd = platform.clock.elapsed() + seconds * MS.second
  }

  abstract getCopyId(): number
  getCopyTemplateInfo() {
    return COPYTYPE.getCopyTemplate(this.getCopyId())
  }
  /** Returns when the battle takes place. */
  getActivityInfo() {
    return app.copyTester.getActivityInfo(this.getCopyId())
  }

  /** Resets everything that only matters until the own role leaves the battle. */
  clear() {
    this.restTime = 0
  }
}
