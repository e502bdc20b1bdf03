import { app, gameData } from '../../core/app'
import { NxNode } from '../display/NxNode'

/** Distance from the middle of the screen: below the own role and below the gain of battle power. */
const BELOW_CENTER = 162

/** Shows what the own role is doing automatically. */
export class StatusMark extends NxNode {
  constructor(figureId: number) {
    super()
    this.setPosition(gameData.screenWidth / 2, gameData.screenHeight / 2 - BELOW_CENTER)
    app.effectFactory.attachEffect(figureId, { container: this, disposeOnEnd: false })
    app.layerManager.hudBottomContainer.addChild(this)
  }
}
