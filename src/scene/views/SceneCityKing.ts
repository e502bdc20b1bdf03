import { app } from '../../core/app'
import { SceneRoleView } from './SceneRoleView'

const CONTENT_SIZE = { width: 80, height: 170 }
// Height above the position
const PEDESTAL_HEIGHT = 38
const STATUE_HEIGHT = 88
const NAME_GAP = 68

/** The statue of the king in the main city. */
export class SceneCityKing extends SceneRoleView {
  private readonly pedestal = app.uiFactory.newNxSprite()

  protected override initContentSize() {
    this.contentSize = CONTENT_SIZE
  }
  protected override createFigure() {
    super.createFigure()
    const { x, y } = this.info.scenePos
    this.pedestal.loadOutPic('cityKing_bg.png')
    this.pedestal.setPosition(x, PEDESTAL_HEIGHT - y)
    app.layerManager.floorEffectLayer.addChild(this.pedestal)
  }
  protected override placeFigure(x: number, y: number) {
    super.placeFigure(x, y - STATUE_HEIGHT)
  }
  protected override hasShadow() {
    return false
  }
  protected override getNameLabelHeight() {
    return super.getNameLabelHeight() + NAME_GAP
  }

  override dispose() {
    super.dispose()
    this.pedestal.dispose()
  }
}
