import { app, gameData } from '../../core/app'
import { MoviceScenePanel } from './MoviceScenePanel'

/** Milliseconds. */
const DEFAULT_TIME = 2000

/** A black screen with a line of text. */
export class MoviceSceneBlackPanel extends MoviceScenePanel {
  private readonly label = this.addChild(app.uiFactory.newNxLabel(32))

  constructor() {
    super('boardNew/ui_blackBoard.png')
    this.label.setColor(0xffffff)
    this.label.setPosition(gameData.screenWidth / 2, gameData.screenHeight / 2)
  }

  show(text: string, milliseconds = 0) {
    if (!this.getParent()) {
      app.layerManager.addHideBack()
      this.open()
    }
    this.label.setString(text || '测试')
    this.endAfter(milliseconds || DEFAULT_TIME)
  }
  override hide() {
    if (this.getParent()) app.layerManager.removeHideBack()
    super.hide()
  }
}
