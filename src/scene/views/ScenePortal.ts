import { app } from '../../core/app'
import { FIGURETYPE } from '../../data/types/FigureType'
import type { ScenePortalInfo } from '../infos/ScenePortalInfo'
import { SceneFigureView } from './SceneFigureView'

const NAME_HEIGHT = 120

/** A gate to another map, on the ground below all figures. */
export class ScenePortal extends SceneFigureView<ScenePortalInfo> {
  /** Creates the figure when it is first needed, because most gates are far from where the own role arrives. */
  protected override showFigure() {
    if (!this.figure) this.createEffectFigure(FIGURETYPE.PORTAL, app.layerManager.floorEffectLayer)
    super.showFigure()
  }
  protected override onDepthChanged() {}
  protected override hasShadow() {
    return false
  }
  protected override getNameLabelHeight() {
    return NAME_HEIGHT
  }
  override onClicked() {
    this.info.sceneModule.portalController.onPortalClicked(this)
  }
}
