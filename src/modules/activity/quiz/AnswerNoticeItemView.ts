import { app } from '../../../core/app'
import { COLORTYPE } from '../../../data/types/ColorType'
import { NxNode } from '../../../ui/display/NxNode'
import { RichLabel } from '../../../ui/text/RichLabel'

const WIDTH = 295
const FONT_SIZE = 22
/** Distance of the first line from the top, so that it is level with the mark. */
const FIRST_LINE = 24

/** A notice about another player, behind a mark. */
export class AnswerNoticeItemView extends NxNode {
  constructor(readonly text: string) {
    super()
    const label = this.addChild(new RichLabel(WIDTH, text, COLORTYPE.brown, FONT_SIZE))
    const height = label.getHeight()
    label.setPositionY(height - FIRST_LINE)
    const mark = this.addChild(app.uiFactory.newNxSprite())
    mark.setFrame('boardNew/ui_juexue10.png')
    mark.setPosition(10, height - 10)
    this.setContentSize(label.getTextWidth(), height + 2)
  }
}
