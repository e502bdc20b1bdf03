import { app, gameData } from '../../core/app'
import { Ties } from '../../core/Ties'
import { MAPTYPE } from '../../data/types/MapType'
import { TASKTYPE } from '../../data/types/TaskType'
import { platform } from '../../platform/Platform'

/** Milliseconds. */
const START_DELAY_TIME = 1000

/** Accepts the first task for a new player, after a moment to look around. */
export class FirstLoginGuide {
  private readonly ties = new Ties(this)
  private startTime = 0

  /** Called when the own role has arrived on a map. Does nothing for other than new players. */
  start() {
    const { selfPlayerInfo, currentMapId, taskInfo } = gameData
    const isNew = selfPlayerInfo.exp === 0 && selfPlayerInfo.level === 1
    if (!isNew || !MAPTYPE.isBornMap(currentMapId) || taskInfo.isDoFirstTask()) return
    this.startTime = platform.clock.elapsed()
    this.ties.everyFrame(this.wait)
  }
  private wait() {
    if (platform.clock.elapsed() - this.startTime < START_DELAY_TIME) return
    this.ties.cut()
    if (!gameData.taskInfo.isDoFirstTask()) app.taskAutoTester.acceptTask(TASKTYPE.firstTaskId)
  }
  dispose() {
    this.ties.cut()
  }
}
