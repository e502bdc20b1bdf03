import { app } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import type { NxNode } from '../display/NxNode'
import { keepTaps } from '../display/onPress'
import type { Layout } from '../layout/layout'
import { BasePanel } from '../panels/BasePanel'

/** A popup of lines whose number depends on what it tells about. A tap beside it closes it. */
export class BaseTip<L extends Layout = Layout> extends BasePanel<L> {
  private tipNodes: NxNode[] = []

  override onMaskTouched() {
    app.tipManager.hide()
  }
  /** Taps on the tip's own ground do not close it. */
  removeBgClick(background: NxNode) {
    keepTaps(background)
  }

  // Pieces that go with the tip, in colours for its dark ground; it places them itself.

  private keepTipNode<T extends NxNode>(node: T) {
    this.tipNodes.push(node)
    return node
  }
  /** A heading, or the name of an attribute. */
  newColorLabel(text: string, color: number = COLORTYPE.yellow) {
    const label = this.keepTipNode(app.uiFactory.newNxLabel(20))
    label.setAnchorPoint(0, 0.5)
    label.setColor(color)
    label.setString(text)
    return label
  }
  addLabel(fontSize = 18) {
    const label = this.keepTipNode(app.uiFactory.newNxLabel(fontSize))
    label.setAnchorPoint(0, 0.5)
    label.setColor(COLORTYPE.grayBrown)
    return label
  }
  newLine() {
    const line = this.keepTipNode(app.uiFactory.newNxSprite())
    line.setFrame('boardNew/ui_board53.png')
    line.setAnchorPoint(0, 0.5)
    return line
  }
  newRichLabel(width = 330, text = '') {
    return this.keepTipNode(app.uiFactory.newRichLabel(width, text, COLORTYPE.grayBrown))
  }

  /** Before it tells about something else. */
  clearTipNodes() {
    for (const node of this.tipNodes) node.dispose()
    this.tipNodes = []
  }
  override dispose() {
    this.clearTipNodes()
    super.dispose()
  }
}
