import { LONGEST_NOTICE } from '../../data/club/clubRules'
import { COLORTYPE } from '../../data/types/ColorType'
import type { NxLabel } from '../../ui/display/NxLabel'
import type { NxNode } from '../../ui/display/NxNode'
import { InputLabelControllerII } from '../../ui/inputs/InputLabelControllerII'

const MARGIN = 10

interface NoticeOptions {
  /** The initial text. */
  text: string
  placeHolder: string
  /** If true, the text is only a proposal that disappears when the player starts writing. */
  isProposal?: boolean
  /** If true, an empty text is replaced with the previous one. */
  isRequired?: boolean
}

/** A text field for a notice. A label shows the text while nobody is writing. */
export class NoticeField extends InputLabelControllerII {
  private readonly isRequired: boolean

  constructor(
    box: NxNode,
    private readonly label: NxLabel,
    { text, placeHolder, isProposal = false, isRequired = false }: NoticeOptions,
  ) {
    const area = { x: MARGIN, y: box.height / 2, width: box.width - 2 * MARGIN, height: box.height }
    const look = { fontSize: 20, placeHolder, color: COLORTYPE.white }
    super(box, area, { maxLength: LONGEST_NOTICE, hasLines: true, ...look })
    this.setPlaceHolderColor(COLORTYPE.lightBrown)
    this.isRequired = isRequired
    this.show(text)
    if (isProposal) this.propose(text)
    this.bindCallback(
      () => this.onEditBegin(),
      () => this.onEditEnd(),
    )
  }

  private onEditBegin() {
    this.label.setVisible(false)
    this.setOpacity(255)
  }
  private onEditEnd() {
    this.show(this.getString() || (this.isRequired ? this.label.getString() : ''))
  }
  private show(text: string) {
    this.setString(text)
    this.setOpacity(text ? 0 : 255)
    this.label.setString(text)
    this.label.setVisible(text !== '')
  }
}
