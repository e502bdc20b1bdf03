import { app } from '../../../core/app'
import type { PropertyValueInfo } from '../../../data/items/PropertyValueInfo'
import { COLORTYPE } from '../../../data/types/ColorType'
import type { NxNode } from '../../display/NxNode'
import { newColumn } from '../../scroll/newColumn'
import { roomBeside, scrollIfTall } from '../../scroll/scrollIfTall'
import { legibleColor } from '../../text/legibleColor'
import { BaseTip } from '../BaseTip'
import { propertyText } from '../propertyTexts'

const WIDTH = 355
/** Height of the band with the name. */
const BAND_HEIGHT = 54
const MARGIN = 24
/** High enough for the decorated corners. */
const BOTTOM = 34
const GAP = 8
/** Width of the rows. */
export const ROW_WIDTH = WIDTH - 2 * MARGIN

/** A tip with a name, and below it the rows that are added, from top to bottom. */
export class CardTip extends BaseTip {
  private readonly board = this.addChild(app.uiFactory.newNxImageView())
  private readonly rows: NxNode[] = []
  private readonly nameLabel = this.newColorLabel('', COLORTYPE.textBrown)

  constructor(name: string, color: number = COLORTYPE.textBrown) {
    super()
    this.board.setFrame('boardNew/ui_board1.png')
    this.board.setScale9Enabled(true)
    this.board.setAnchorPoint(0, 0)
    this.removeBgClick(this.board)
    this.nameLabel.setAnchorPoint(0.5, 0.5)
    this.nameLabel.setFontSize(22)
    this.nameLabel.setColor(legibleColor(color, COLORTYPE.textBrown))
    this.nameLabel.setString(name)
  }

  protected addRow(row: NxNode) {
    this.rows.push(this.addChild(row))
  }
  protected addText(text: string) {
    if (!text) return
    const label = this.newRichLabel(ROW_WIDTH, text)
    label.setTextColor(COLORTYPE.system)
    label.setNodeContentSize()
    this.addRow(label)
  }
  protected addHeading(text: string) {
    this.addRow(this.newLine())
    this.addRow(this.newColorLabel(text, COLORTYPE.textBrown))
  }
  protected addProperties(properties: readonly PropertyValueInfo[]) {
    this.addText(properties.map(propertyText).join('\n'))
  }

  /** Places the rows, which are complete by now. */
  override prepare() {
    const others = BAND_HEIGHT + GAP + BOTTOM
    const view = this.addChild(scrollIfTall(newColumn(this.rows, GAP), roomBeside(others)))
    view.setPosition(MARGIN, BOTTOM)
    const height = view.height + others
    this.board.setContentSize(WIDTH, height)
    this.setContentSize(WIDTH, height)
    this.nameLabel.setPosition(WIDTH / 2, height - 26)
  }
}
