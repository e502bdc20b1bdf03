import { app } from '../../../core/app'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { SceneBaseIconView } from '../SceneBaseIconView'

/** Seconds between two checks for bosses that return soon. */
const REMIND_EVERY = 5

/** The icon of bosses. While it exists, the player is reminded of the bosses that he follows. */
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
