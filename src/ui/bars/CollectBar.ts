import { app, gameData } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../display/NxNode'

const HEIGHT = 226
const WIDTH = 164

/** The progress bar above the skills while the own role gathers something. */
export class CollectBar extends NxNode {
  private readonly fill

  constructor(text: string) {
    super()
    this.setPosition(gameData.screenWidth / 2, HEIGHT)
    this.addChild(app.uiFactory.newBoard('barNew/ui_collectBg.png', 196, 21))
    this.fill = this.addChild(app.uiFactory.newLoadingBar('barNew/ui_collectBar.png'))
    this.fill.setScale9Enabled(true)
    this.fill.setCapInsets({ x: 11, y: 6, width: 1, height: 1 })
    this.fill.setContentSize(WIDTH, 11)
    this.fill.setPercent(0)
    const label = this.addChild(app.uiFactory.newNxLabel(22))
    label.setColor(COLORTYPE.white)
    label.enableOutline()
    label.setString(text)
    label.setPosition(0, 24)
  }

  setPercent(percent: number) {
    this.fill.setPercent(percent)
  }
}
