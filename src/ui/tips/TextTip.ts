import { app } from '../../core/app'
import { onPress } from '../display/onPress'
import { roomBeside, scrollIfTall } from '../scroll/scrollIfTall'
import { BaseTip } from './BaseTip'

const MARGIN = 24
const DEFAULT_WIDTH = 500

/** A longer text, such as the rules of a game. */
export class TextTip extends BaseTip {
  constructor(text: string, width = DEFAULT_WIDTH) {
    super()
    const label = this.newRichLabel(width, text)
    label.setNodeContentSize()
    const view = this.addChild(scrollIfTall(label, roomBeside(2 * MARGIN)))
    view.setPosition(MARGIN, MARGIN)
    this.setContentSize(width + 2 * MARGIN, view.height + 2 * MARGIN)
    const background = this.addChild(app.uiFactory.newBoard('boardNew/ui_board49.png', this.width, this.height), -1)
    background.setAnchorPoint(0, 0)
    this.removeBgClick(background)
    const closeBtn = this.addChild(app.uiFactory.newNxSprite())
    closeBtn.setFrame('btnNew/ui_closeBtn.png')
    closeBtn.setPosition(this.width, this.height)
    onPress(closeBtn, () => app.tipManager.hide())
  }
}
