import { app } from '../core/app'
import { NxNode } from '../ui/display/NxNode'

const SELECTED_COLOR = 0x65332d
const PLAIN_COLOR = 0xe5c7b3

/** One of the tabs over a side panel. */
export class SideTab extends NxNode {
  private readonly ground = this.addChild(app.uiFactory.newNxSprite())
  private readonly caption = this.addChild(app.uiFactory.newNxLabel(20))

  constructor() {
    super()
    this.setAnchorPoint(0.5, 0.5)
    this.setSelectState(false)
    const { width, height } = this.ground
    this.setContentSize(width, height)
    for (const part of [this.ground, this.caption]) part.setPosition(width / 2, height / 2)
  }

  setCaption(text: string) {
    this.caption.setString(text)
  }
  setSelectState(isSelected: boolean) {
    this.ground.setFrame(isSelected ? 'btnNew/ui_btn13_2.png' : 'btnNew/ui_btn13_1.png')
    this.caption.setColor(isSelected ? SELECTED_COLOR : PLAIN_COLOR)
  }
}
