import { app, gameData } from '../../core/app'
import { COPYTYPE } from '../../data/types/CopyType'
import { FIGURETYPE } from '../../data/types/FigureType'
import { SOUNDTYPE } from '../../data/types/SoundType'
import type { Point } from '../../platform/engine/EngineNode'
import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'
import type { SceneModule } from '../SceneModule'

/** Handles taps on the map: selects the object at that point, or walks there. */
export class MapTaps {
  constructor(private readonly sceneModule: SceneModule) {}

  tap(selfRole: SelfSceneRoleInfo, point: Readonly<Point>) {
    const touched = this.sceneModule.viewController.depthSorter.findAt(point)
    if (touched) {
      touched.onClicked()
      return
    }
    const { attackController, walkController } = this.sceneModule
    attackController.walkByJoystick(() => {
      // Ignore the first tap on a protected walk.
      const isProtected = selfRole.isMoving && walkController.tapProtected && !walkController.hasIgnoredTap
      if (isProtected) walkController.hasIgnoredTap = true
      else this.walkTo(selfRole, point)
    })
  }
  private walkTo(selfRole: SelfSceneRoleInfo, point: Readonly<Point>) {
    selfRole.stopJumpHorse()
    if (selfRole.actionState.getJumping() || gameData.copyInfo.copyId === COPYTYPE.MAN_ARENA) return
    this.sceneModule.walkController.walkTo(gameData.currentMapId, point, { isClickStage: true })
    app.soundManager.playSound(SOUNDTYPE.MAP_CLICK)
    const mark = gameData.sceneEffectCache.takeEffect(FIGURETYPE.MAP_CLICK)
    mark?.init(app.layerManager.effectBottomContainer)
    mark?.move(point.x, point.y)
    mark?.playAction()
  }
}
