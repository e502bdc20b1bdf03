import { app, gameData } from '../../core/app'
import { NxNode } from '../display/NxNode'

/** Between the last chat lines and the buttons for invitations, whose places do not depend on the screen's height. */
const Y = 198

/** Shows what the own role is doing automatically. */
export class StatusMark extends NxNode {
  constructor(figureId: number) {
    super()
    this.setPosition(gameData.screenWidth / 2, Y)
    app.effectFactory.attachEffect(figureId, { container: this, disposeOnEnd: false })
    app.layerManager.hudBottomContainer.addChild(this)
  }
}
