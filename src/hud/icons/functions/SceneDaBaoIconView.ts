import { app } from '../../../core/app'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { SceneBaseIconView } from '../SceneBaseIconView'

/** Seconds between two looks for bosses that will come soon. */
const REMIND_EVERY = 5

/** Bosses. As long as the icon is there, the player is reminded of those that he follows. */
export class SceneDaBaoIconView extends SceneBaseIconView {
  private frames = 0

  override start() {
    super.start()
    this.ties.everyFrame(this.remind)
  }
  private remind(_seconds: number, frames: number) {
    const { bossTester } = app
    if (bossTester.currRemindBoss) return
    this.frames += frames
    if (this.frames < REMIND_EVERY * app.ticker.framesPerSecond) return
    this.frames = 0
    if (!bossTester.isInRemindCommonCd()) bossTester.remindBoss(bossTester.getWillRefreshBoss())
  }

  override onClick() {
    app.moduleManager.openModule(MODULETYPE.boss)
  }
}
