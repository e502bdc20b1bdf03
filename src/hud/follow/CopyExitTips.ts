import { app } from '../../core/app'
import type { TextKey } from '../../data/language/LanguagePack'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../../ui/display/NxNode'
import { CountDownTimer, TimeFormat } from '../../ui/time/CountDownTimer'

/** Points, both sides of the text together. */
const MARGIN = 50
const HEIGHT = 40

/** A line that says how soon the player leaves. It grows to the left. */
export class CopyExitTips extends NxNode {
  private readonly board = this.addChild(app.uiFactory.newBoard('boardNew/ui_board210.png', MARGIN, HEIGHT))
  private readonly label = this.addChild(app.uiFactory.newNxLabel(20))
  private readonly timer = this.keep(new CountDownTimer())

  constructor(seconds: number, text: TextKey, onEnd: () => void) {
    super()
    this.board.setAnchorPoint(1, 0.5)
    this.label.setAnchorPoint(1, 0.5)
    this.label.setPosition(-30, 0)
    this.label.setColor(COLORTYPE.grayBrown)
    this.timer.setLabel(this.label, TimeFormat.seconds, 0, text)
    this.timer.start(seconds, () => this.board.setContentSize(this.label.width + MARGIN, HEIGHT), onEnd)
  }
}
