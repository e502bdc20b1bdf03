import { app } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../display/NxNode'
import type { RichLabel } from '../text/RichLabel'

const WIDTH = 500
const HEIGHT = 56

/** A line near the lower edge of the screen. */
export class BottomHintView extends NxNode {
  private readonly background = this.addChild(app.uiFactory.newBoard('barNew/ui_bar26.png', WIDTH, HEIGHT))
  private label: RichLabel | undefined

  constructor() {
    super()
    this.background.setCapInsets({ x: 158, y: 21, width: 1, height: 1 })
  }

  setString(text: string) {
    this.label?.dispose()
    this.label = this.addChild(app.uiFactory.newRichLabel(WIDTH, text, COLORTYPE.white))
    this.label.setToCenter()
  }
}
