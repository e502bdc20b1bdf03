import { app } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from './NxNode'

/** `side` tabs are in a column beside the window, with captions on two lines. The others are in a row. */
const sizes = {
  side: { width: 70, height: 76 },
  plain: { width: 132, height: 44 },
  wide: { width: 156, height: 46 },
  widest: { width: 210, height: 46 },
}
export type TabButtonStyle = keyof typeof sizes
const SIDE_CAPTION_WIDTH = 46
/** Captions of three characters stay on one line, because the third would be alone on the second line. */
const ONE_LINE = { length: 3, fontSize: 18 }
/** Small enough for the corner beside a caption of four characters. */
const RED_DOT = { scale: 0.7, inset: 10 }

/** A tab of a window. */
export class UITabButtonII extends NxNode {
  tabId = 0
  index = 0
  /** Number of new things behind the tab. A red dot shows that there are any. */
  paopaoNum = 0
  private readonly background = this.addChild(app.uiFactory.newNxImageView())
  private readonly label = this.addChild(app.uiFactory.newNxLabel())
  private readonly redDot = this.addChild(app.uiFactory.newNxSprite(), 99)

  constructor(private readonly style: TabButtonStyle = 'side') {
    super()
    const { width, height } = sizes[style]
    this.setAnchorPoint(0.5, 0.5)
    this.setContentSize(width, height)
    this.background.setScale9Enabled(true)
    this.background.setPosition(width / 2, height / 2)
    if (style === 'side') {
      this.background.setRotation(90)
      this.background.setContentSize(height, width)
      this.label.setDimensions(SIDE_CAPTION_WIDTH, 0)
      this.label.setAlignment('center')
    } else this.background.setContentSize(width, height)
    this.label.setPosition(width / 2, height / 2)
    this.redDot.setFrame('flagNew/ui_flagImg1.png')
    this.redDot.setScale(RED_DOT.scale)
    this.redDot.setPosition(width - RED_DOT.inset, height - RED_DOT.inset)
    this.redDot.setVisible(false)
    this.setSelectState(false)
  }

  setLabel(name: string) {
    if (this.style === 'side' && name.length === ONE_LINE.length) {
      this.label.setDimensions(0, 0)
      this.label.setFontSize(ONE_LINE.fontSize)
    }
    this.label.setString(name)
  }
  setSelectState(selected: boolean) {
    this.background.setFrame(selected ? 'btnNew/ui_tab1_1.png' : 'btnNew/ui_tab1_0.png')
    this.label.setColor(selected ? COLORTYPE.tabSelected : COLORTYPE.tabPlain)
  }

  updatePaoPaoNum(count: number) {
    this.paopaoNum = count
    this.redDot.setVisible(count !== 0)
  }
}
