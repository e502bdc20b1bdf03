import { app } from '../../core/app'
import { onPress } from '../display/onPress'
import { BaseTip } from './BaseTip'

const MARGIN = 24
const DEFAULT_WIDTH = 500

/** A longer text to read: the rules of a game. */
export class TextTip extends BaseTip {
  private readonly background
  private readonly closeBtn = this.keep(app.uiFactory.newNxSprite())

  constructor(text: string, width = DEFAULT_WIDTH) {
    super()
    const label = this.newRichLabel(width, text)
    label.setNodeContentSize()
    label.setPosition(MARGIN, MARGIN)
    this.setContentSize(width + 2 * MARGIN, label.height + 2 * MARGIN)
    this.background = this.keep(app.uiFactory.newBoard('boardNew/ui_board49.png', this.width, this.height))
    this.background.setAnchorPoint(0, 0)
    this.removeBgClick(this.background)
    this.closeBtn.setFrame('btnNew/ui_closeBtn.png')
    this.closeBtn.setPosition(this.width, this.height)
    onPress(this.closeBtn, () => app.tipManager.hide())
    for (const part of [this.background, label, this.closeBtn]) this.addChild(part)
  }
}
