import { app } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../display/NxNode'
import { legibleColor } from '../text/legibleColor'

const MIN_WIDTH = 187
const HEIGHT = 29
const TEXT_MARGIN = 50

/** A short line that floats above everything for a while. */
export class FloatMessageItem extends NxNode {
  private readonly startTime = app.statusOverlays.seenTime
  private readonly background = this.addChild(app.uiFactory.newNxImageView())
  private readonly label = this.addChild(app.uiFactory.newNxLabel(18))

  constructor(text: string, color: number = COLORTYPE.grayBrown) {
    super()
    this.label.setColor(legibleColor(color, COLORTYPE.white))
    this.label.setString(text)
    const width = Math.max(MIN_WIDTH, this.label.width + TEXT_MARGIN)
    this.background.setFrame('boardNew/ui_board106.png')
    this.background.setScale9Enabled(true)
    this.background.setCapInsets({ x: 10, y: 15, width: 1, height: 1 })
    this.background.setAnchorPoint(0, 0)
    this.background.setContentSize(width, HEIGHT)
    this.label.setPosition(width / 2, 14)
    this.setContentSize(width, HEIGHT)
  }

  /** Milliseconds. */
  get age() {
    return app.statusOverlays.seenTime - this.startTime
  }

  resetOpacity(opacity: number) {
    this.background.setOpacity(opacity)
    this.label.setOpacity(opacity)
  }
}
