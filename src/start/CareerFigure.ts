import { app } from '../core/app'
import type { EngineNode, Point } from '../platform/engine/EngineNode'
import type { NxSprite } from '../ui/display/NxSprite'

/** A career's hero on the panel of a new role. For now a portrait: whatever moves will stand on the same spot. */
export class CareerFigure {
  private readonly portrait: NxSprite = app.uiFactory.newNxSprite()

  /** `feet` is where the figure stands. */
  constructor(container: EngineNode, career: number, feet: Point) {
    this.portrait.setAnchorPoint(0.5, 0)
    this.portrait.setPosition(feet.x, feet.y)
    this.portrait.loadOutPic(`loginView/ui_createRoleFigure${career}.png`)
    container.addChild(this.portrait)
  }

  setVisible(visible: boolean) {
    this.portrait.setVisible(visible)
  }
  dispose() {
    this.portrait.dispose()
  }
}
