import { app, gameData } from '../../core/app'
import type { SceneFollowerInfo } from '../infos/SceneFollowerInfo'
import { FIRST_DEPTH } from './SceneFigureView'
import { SceneMaskedFigureView } from './SceneMaskedFigureView'

/** The cart of an escort. After its first move, its walking animation never stops. */
export class SceneFollower extends SceneMaskedFigureView<SceneFollowerInfo> {
  protected override createFigure() {
    const { followerStyleId } = this.info
    if (followerStyleId > 0) this.createEffectFigure(followerStyleId, app.layerManager.figureLayer, FIRST_DEPTH)
  }
  protected override hasNameLabel() {
    return false
  }
  protected override playWalk() {
    this.figure?.playAction(gameData.templates.actionTemplateList.walk)
  }
}
