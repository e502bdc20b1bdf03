import { app } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { ColorMode } from '../../platform/engine/colorModes'
import { NxNode } from '../display/NxNode'
import { blockTaps, onPress } from '../display/onPress'
import { spaced } from '../text/spaced'

export interface TipAction {
  text: string
  run: () => void
  /** If true, the button is golden, because the action costs money. */
  isPaid?: boolean
}

export const COLUMN_WIDTH = 163
const ROW_HEIGHT = 55
const BUTTON_HEIGHT = 52
const MARGIN = 14
const DISABLED_OPACITY = 150

/** A centred column of buttons on a dark board. */
export class ActionColumn extends NxNode {
  readonly totalHeight: number

  constructor(
    actions: readonly TipAction[],
    /** Free space above the buttons. */
    headHeight = 0,
  ) {
    super()
    this.totalHeight = actions.length * ROW_HEIGHT + headHeight + 2 * MARGIN
    blockTaps(this.addBoard('boardNew/ui_board58.png', COLUMN_WIDTH, this.totalHeight))
    const top = this.totalHeight / 2 - MARGIN - headHeight - ROW_HEIGHT / 2
    actions.forEach(({ text, run, isPaid }, i) => {
      const frame = isPaid ? 'btnNew/ui_btn2_1.png' : 'boardNew/ui_board14.png'
      const button = this.addBoard(frame, COLUMN_WIDTH - 2 * MARGIN, BUTTON_HEIGHT)
      button.setPosition(0, top - i * ROW_HEIGHT)
      onPress(button, run)
      const label = this.addChild(app.uiFactory.newNxLabel())
      label.setColor(COLORTYPE.button1)
      label.setString(spaced(text))
      label.setPosition(button.x, button.y)
    })
  }

  /** Grays out the buttons. They can still be tapped, to say why. */
  setGray() {
    for (const part of this.children) {
      part.setColorMode(ColorMode.gray)
      part.setOpacity(DISABLED_OPACITY)
    }
  }

  private addBoard(frame: string, width: number, height: number) {
    return this.addChild(app.uiFactory.newBoard(frame, width, height))
  }
}
