import { app } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import type { NxNode } from '../display/NxNode'
import { blockTaps } from '../display/onPress'
import type { Layout } from '../layout/layout'
import { BasePanel } from '../panels/BasePanel'
import { legibleColor } from '../text/legibleColor'

/** The base of all tips: popups whose height depends on their content. A tap beside a tip closes it. */
export class BaseTip<L extends Layout = Layout> extends BasePanel<L> {
  override onMaskTouched() {
    app.tipManager.hide()
  }
  /** Keeps taps on the tip's background from closing it. */
  removeBgClick(background: NxNode) {
    blockTaps(background)
  }

  // Labels in colors for dark backgrounds. The tip has to place them.

  /** Adds a heading or the name of an attribute. */
  newColorLabel(text: string, color = legibleColor(COLORTYPE.yellow, COLORTYPE.white)) {
    const label = this.addChild(app.uiFactory.newNxLabel(20))
    label.setAnchorPoint(0, 0.5)
    label.setColor(color)
    label.setString(text)
    return label
  }
  addLabel(fontSize = 18) {
    const label = this.addChild(app.uiFactory.newNxLabel(fontSize))
    label.setAnchorPoint(0, 0.5)
    label.setColor(COLORTYPE.grayBrown)
    return label
  }
  newLine() {
    const line = this.addChild(app.uiFactory.newNxSprite())
    line.setFrame('boardNew/ui_board53.png')
    line.setAnchorPoint(0, 0.5)
    return line
  }
  newRichLabel(width = 330, text = '') {
    return this.addChild(app.uiFactory.newRichLabel(width, text, COLORTYPE.grayBrown))
  }
}
