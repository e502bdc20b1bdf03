import { app } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { COPYTYPE } from '../types/CopyType'

/** A battle between players: what it has besides the dungeon as which it is entered. */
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

  /** What only counts until the own role leaves. */
  clear() {
    this.restTime = 0
  }
}
