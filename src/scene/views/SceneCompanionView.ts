import { app } from '../../core/app'
import { FigureView } from '../figures/FigureView'
import type { SceneCompanionInfo } from '../infos/SceneCompanionInfo'
import { SceneCharacterView } from './SceneCharacterView'
import { FIRST_DEPTH } from './SceneFigureView'

/** The view of an animal that walks with a player. */
export abstract class SceneCompanionView<
  T extends SceneCompanionInfo = SceneCompanionInfo,
> extends SceneCharacterView<T> {
  protected override createFigure() {
    const { figureStyle } = this.info
    if (!figureStyle) return
    this.figure = new FigureView(figureStyle, app.layerManager.figureLayer, { invertY: true, depth: FIRST_DEPTH })
    this.figure.setCallback(() => this.refreshStateAction())
    this.updateFigurePosition()
  }
  protected override hasNameLabel() {
    return false
  }
}
