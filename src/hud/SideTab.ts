import { app } from '../core/app'
import { COLORTYPE } from '../data/types/ColorType'
import { NxNode } from '../ui/display/NxNode'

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
    this.caption.setColor(isSelected ? COLORTYPE.tabSelected : COLORTYPE.tabPlain)
  }
}
