import { app } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { COPYTYPE } from '../types/CopyType'

/** What battles between players have in common. They are entered and left like dungeons. */
export abstract class WarBaseInfo extends EventDispatcher {
  /** Seconds, as the server last said. */
  restTime = 0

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
