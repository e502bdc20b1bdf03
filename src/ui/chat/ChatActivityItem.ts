import { app } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../display/NxNode'

const MARGIN = { x: 12, y: 6 }

/** A notice of a guild activity in the chat, in a box of its own. */
export class ChatActivityItem extends NxNode {
  private readonly board
  private readonly label

  constructor(text: string, itemWidth = 459) {
    super()
    this.label = this.keep(app.uiFactory.newRichLabel(itemWidth - 2 * MARGIN.x, text, COLORTYPE.brown))
    this.label.setNodeContentSize()
    this.label.setPosition(MARGIN.x, MARGIN.y)
    this.setContentSize(this.label.width + 2 * MARGIN.x, this.label.height + 2 * MARGIN.y)
    this.board = this.keep(app.uiFactory.newBoard('boardNew/ui_questionBoard.png', this.width, this.height))
    this.board.setAnchorPoint(0, 0)
    this.addChild(this.board)
    this.addChild(this.label, 10)
  }

  getHeight() {
    return this.height
  }
}
