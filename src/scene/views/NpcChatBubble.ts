import { app } from '../../core/app'
import { SecondCounter } from '../../core/SecondCounter'
import { NxNode } from '../../ui/display/NxNode'

/** Seconds that a line is shown. */
const READING_TIME = 5
const FONT_SIZE = 18
/** Points above the tail of the board. */
const TEXT_HEIGHT = 14

/** A line that an NPC says for five seconds. It ignores other lines meanwhile. */
export class NpcChatBubble extends NxNode {
  private readonly text
  private readonly counter = this.keep(new SecondCounter((left) => this.setVisible(left > 0)))

  constructor() {
    super()
    const board = this.addChild(app.uiFactory.newBoard('boardNew/ui_peChatBoard.png', 320, 100))
    board.setCapInsets({ x: 40, y: 25, width: 1, height: 1 })
    this.text = this.addChild(app.uiFactory.newNxLabel(FONT_SIZE, false, [300, 60]))
    this.text.setAlignment('center', 'center')
    this.text.setPositionY(TEXT_HEIGHT)
    this.setVisible(false)
  }

  show(line: string) {
    if (this.visible) return
    this.text.setString(line)
    this.counter.start(READING_TIME)
  }
}
