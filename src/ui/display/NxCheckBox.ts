import { app } from '../../core/app'
import { NxNode } from './NxNode'
import { widenTouch } from './onPress'

const GAP = 6

/** A check box with a text beside it. Both can be tapped. */
export class NxCheckBox extends NxNode {
  private readonly box = this.addChild(app.uiFactory.newNxSprite())
  private readonly label = this.addChild(app.uiFactory.newNxLabel())
  private selected = false
  private handler: ((box: NxCheckBox) => void) | undefined

  constructor() {
    super()
    this.box.setAnchorPoint(0, 0)
    this.label.setAnchorPoint(0, 0.5)
    this.setAnchorPoint(0, 0.5)
    this.showState()
    this.addListener(this, this.toggle, { ignoresSecondTap: true })
  }

  setString(text: string, fontSize = this.label.getFontSize()) {
    this.label.setFontSize(fontSize)
    this.label.setString(text)
    this.arrange()
  }

  /** Called after a tap, when the box already has its new state. */
  setHandler(target: object, handler: (box: NxCheckBox) => void) {
    this.handler = handler.bind(target)
  }

  setSelectState(selected: boolean) {
    this.selected = selected
    this.showState()
  }
  getSelectState() {
    return this.selected
  }

  private toggle() {
    this.setSelectState(!this.selected)
    this.handler?.(this)
  }

  private showState() {
    this.box.setFrame(this.selected ? 'btnNew/ui_checkBox2.png' : 'btnNew/ui_checkBox1.png')
    this.arrange()
  }
  private arrange() {
    const { width, height } = this.box
    this.label.setPosition(width + GAP, height / 2)
    this.setContentSize(this.label.width ? width + GAP + this.label.width : width, height)
    widenTouch(this)
  }

  // Part of the agreed interface, not called yet

  setTextColor(color: number) {
    this.label.setColor(color)
  }
}
