import { app } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../display/NxNode'

const MARGIN = { x: 12, y: 6 }

/** A notice of a guild activity in the chat, in a box of its own. */
export class ChatActivityItem extends NxNode {
  constructor(text: string, itemWidth = 459) {
    super()
    const label = this.addChild(app.uiFactory.newRichLabel(itemWidth - 2 * MARGIN.x, text, COLORTYPE.brown), 10)
    label.setNodeContentSize()
    label.setPosition(MARGIN.x, MARGIN.y)
    this.setContentSize(label.width + 2 * MARGIN.x, label.height + 2 * MARGIN.y)
    const board = this.addChild(app.uiFactory.newBoard('boardNew/ui_questionBoard.png', this.width, this.height))
    board.setAnchorPoint(0, 0)
  }

  getHeight() {
    return this.height
  }
}
