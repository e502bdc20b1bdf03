import { app } from '../../core/app'
import { FIGURETYPE } from '../../data/types/FigureType'
import type { ScenePortalInfo } from '../infos/ScenePortalInfo'
import { SceneFigureView } from './SceneFigureView'

const NAME_HEIGHT = 120

/** A gate to another map, on the ground below all figures. */
export class ScenePortal extends SceneFigureView<ScenePortalInfo> {
  protected override createFigure() {
    this.createEffectFigure(FIGURETYPE.PORTAL, app.layerManager.floorEffectLayer)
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
