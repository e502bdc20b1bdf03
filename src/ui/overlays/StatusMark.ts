import { app, gameData } from '../../core/app'
import { NxNode } from '../display/NxNode'

/** Under the own role, which stands in the middle of the screen, and under the gain of battle power. */
const BELOW_CENTER = 162

/** Says what the own role does by itself, as long as it does so. */
export class StatusMark extends NxNode {
  constructor(figureId: number) {
    super()
    this.setPosition(gameData.screenWidth / 2, gameData.screenHeight / 2 - BELOW_CENTER)
    app.effectFactory.attachEffect(figureId, { container: this, disposeOnEnd: false })
    app.layerManager.hudBottomContainer.addChild(this)
  }
}
