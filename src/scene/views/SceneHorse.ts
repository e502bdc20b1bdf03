import { app, gameData } from '../../core/app'
import { FigureView } from '../figures/FigureView'
import type { SceneHorseInfo } from '../infos/SceneHorseInfo'
import { SceneMaskedFigureView } from './SceneMaskedFigureView'

/** Below all other figures. */
const DEPTH = -1

/** A mount without its rider, while he jumps on or off. */
export class SceneHorse extends SceneMaskedFigureView<SceneHorseInfo> {
  protected override createFigure() {
    const options = { invertY: true, depth: DEPTH }
    this.figure = new FigureView(this.info.figureStyle, app.layerManager.figureLayer, options)
    this.figure.setCallback(() => this.refreshStateAction())
    this.updateFigurePosition()
  }
  protected override placeFigure(x: number, y: number) {
    super.placeFigure(x, y - this.info.figureStyle.getFigureOffsetY())
  }

  override isNeedZList() {
    return false
  }
  protected override hasShadow() {
    return false
  }
  protected override hasNameLabel() {
    return false
  }

  override refreshStateAction() {
    if (this.info.isMoving) this.playWalk()
    else this.figure?.playAction(gameData.templates.actionTemplateList.horseStand)
  }
  protected override playWalk() {
    this.figure?.playAction(gameData.templates.actionTemplateList.horseWalk)
  }
}
