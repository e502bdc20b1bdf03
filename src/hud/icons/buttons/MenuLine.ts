import { app, gameData } from '../../../core/app'
import { BaseMoveEffecIconView } from '../BaseMoveEffecIconView'
import type { LocalIconController } from '../LocalIconController'

const HEIGHT = 3
const OPACITY = 100
/** Points from the top of the screen to the first row on the right. */
const FIRST_ROW_TOP = 302
/** Points from each row to the next. */
const ROW_HEIGHT = 101

/** A line above a row of icons on the right. It folds away with the row. */
export class MenuLine extends BaseMoveEffecIconView {
  override touchEnabled = false
  private readonly line

  constructor(owner: LocalIconController, index: number) {
    super(owner)
    const line = app.uiFactory.newBoard('barNew/ui_bar2.png', 0, HEIGHT)
    line.setAnchorPoint(1, 0.5)
    line.setOpacity(OPACITY)
    this.line = this.addPart(line, { y: 10 })
    this.setPosition(gameData.screenWidth, gameData.screenHeight - FIRST_ROW_TOP - ROW_HEIGHT * index)
  }

  setLineWidth(width: number) {
    this.line.setContentSize(width, HEIGHT)
    this.line.setVisible(width > 0)
  }
}
