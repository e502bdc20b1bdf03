import { app, gameData } from '../../core/app'
import { sumOf } from '../../core/utils/lists'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../../ui/display/NxNode'
import type { ScrollContainer } from '../../ui/scroll/ScrollContainer'
import type { RichLabel } from '../../ui/text/RichLabel'

interface Look {
  left: number
  width: number
  fontSize: number
  /** Distance from the previous line to the time, and from the time to the text. */
  timeDrop: number
  textDrop: number
}

/** A scrollable list of records. Each has its time and a text below. */
export class RecordLines extends NxNode {
  private filled = 0

  constructor(
    private readonly scrollView: ScrollContainer,
    private readonly look: Look,
  ) {
    super()
  }

  /** Returns both lines. */
  protected addRecord(seconds: number, text: string) {
    const { timeDrop, textDrop } = this.look
    const time = gameData.serverTime.formateDateString(seconds, 'yyyy-M-d hh:mm:ss')
    return [this.addLine(time, timeDrop), this.addLine(text, textDrop)]
  }
  private addLine(text: string, drop: number) {
    const { left, width, fontSize } = this.look
    const line = this.addChild(app.uiFactory.newRichLabel(width, text, COLORTYPE.system, fontSize))
    line.setPosition(left, -this.filled - drop)
    this.filled += line.getHeight()
    return line
  }

  /** Removes the lines of a record, and moves the ones below it up. */
  protected removeRecord(lines: readonly RichLabel[]) {
    const top = lines[0]?.y ?? 0
    const height = sumOf(lines, (line) => line.getHeight())
    for (const line of lines) line.dispose()
    for (const line of this.children) if (line.y < top) line.setPositionY(line.y + height)
    this.filled -= height
  }

  /** Scrolls to the end. Call this after records were added. */
  protected showLast() {
    const { width, height } = this.scrollView
    const innerHeight = Math.max(height, this.filled)
    this.setPositionY(innerHeight)
    this.scrollView.setInnerSize({ width, height: innerHeight })
    this.scrollView.jumpToBottomEnd()
  }
}
