import { app } from '../../core/app'
import { FIGURETYPE } from '../../data/types/FigureType'
import type { SceneCollectInfo } from '../infos/SceneCollectInfo'
import { FIRST_DEPTH, SceneFigureView } from './SceneFigureView'
import { DEFAULT_NAME_HEIGHT } from './SceneObjectView'

const NAME_GAP = 12
const UNTOUCHABLE = { width: 0, height: 0 }

/** A collectable object. Some have no figure, but only a name, and cannot be tapped. */
export class SceneCollect extends SceneFigureView<SceneCollectInfo> {
  protected override initContentSize() {
    const { template } = this.info
    this.contentSize = template?.res ? template : UNTOUCHABLE
  }
  protected override createFigure() {
    const { template } = this.info
    if (template?.res) this.createEffectFigure(Number(template.res), app.layerManager.figureLayer, FIRST_DEPTH)
  }
  protected override hasShadow() {
    return !!this.info.template?.res
  }
  /** Places the name directly above small objects, so that it does not cover the one behind. */
  protected override getNameLabelHeight() {
    const { template } = this.info
    if (!template) return DEFAULT_NAME_HEIGHT
    const figure = template.res ? FIGURETYPE.getFigureTemplate(Number(template.res)) : undefined
    return Math.min(template.height + NAME_GAP, figure?.getHeadOffsetY() ?? DEFAULT_NAME_HEIGHT)
  }

  protected override hasSelectMark() {
    return true
  }
  override onClicked() {
    this.info.sceneModule.collectController.onCollectClicked(this)
  }
}
