import { app } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { MS } from '../../core/utils/times'
import { platform } from '../../platform/Platform'
import { COPYTYPE } from '../types/CopyType'

/** What battles between players have in common. They are entered and left like dungeons. */
export abstract class WarBaseInfo extends EventDispatcher {
  private restEnd = 0
  /** Seconds that are left. The server tells them before the map is loaded. */
  get restTime() {
    return Math.max(0, (this.restEnd - platform.clock.elapsed()) / MS.second)
  }
  set restTime(seconds) {
    this.restEnd = platform.clock.elapsed() + seconds * MS.second
  }

  abstract getCopyId(): number
  getCopyTemplateInfo() {
    return COPYTYPE.getCopyTemplate(this.getCopyId())
  }
  /** When it takes place. */
  getActivityInfo() {
    return app.copyTester.getActivityInfo(this.getCopyId())
  }

  /** Resets what only matters until the own role leaves. */
  clear() {
    this.restTime = 0
  }
}
