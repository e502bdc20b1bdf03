import { app, gameData } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { ClippingNode } from '../display/ClippingNode'
import { NxLabel } from '../display/NxLabel'
import { NxNode } from '../display/NxNode'
import type { RichLabel } from '../text/RichLabel'

/** The fields of a chat record that the bar needs. Texts of type 0 contain markup. */
export interface RollNotice {
  message: string
  textType?: number | undefined
  textColor?: number | undefined
}

export const NOTICE_HEIGHT = 34
const MARGIN = 80
/** Milliseconds. */
const TIME = 5000
/**
 * How much of the way from the right edge to the left end a notice covers. Short texts end while they are still
 * visible.
 */
const SHARE_OF_WAY = 0.7

/** A bar through which a notice scrolls from right to left. */
export class RollNoticeView extends NxNode {
  private readonly viewWidth = gameData.screenWidth - 540
  private readonly background = this.addChild(app.uiFactory.newNxImageView())
  private readonly window = this.addChild(new ClippingNode())
  private label: RichLabel | NxLabel | undefined
  private textType = -1
  private startTime = 0

  constructor() {
    super()
    this.background.setFrame('barNew/ui_bar9.png')
    this.background.setScale9Enabled(true)
    this.background.setCapInsets({ x: 64, y: 17, width: 1, height: 1 })
    const { viewWidth } = this
    this.background.setContentSize(viewWidth + MARGIN, NOTICE_HEIGHT)
    this.window.setPosition(-viewWidth / 2, -NOTICE_HEIGHT / 2)
    this.window.setContentSize(viewWidth, NOTICE_HEIGHT)
  }

  show({ message, textType = 0, textColor = COLORTYPE.white }: RollNotice) {
    if (textType !== this.textType) this.changeLabel(textType, textColor)
    const { label } = this
    if (label instanceof NxLabel) label.setColor(textColor)
    label?.setString(message)
    label?.setPositionX(this.viewWidth)
    if (!this.getParent()) app.layerManager.topLayer.addChild(this, 98)
    this.startTime = app.statusOverlays.seenTime
    this.everyFrame(this.rollTick)
  }

  private changeLabel(textType: number, color: number) {
    this.label?.dispose()
    this.textType = textType
    const isRich = textType === 0
    this.label = isRich ? app.uiFactory.newRichLabel(0, '', color, undefined, false) : app.uiFactory.newNxLabel()
    this.label.setAnchorPoint(0, 0)
    this.label.setPositionY(isRich ? 2 : 1)
    this.window.addChild(this.label)
  }

  private get textWidth() {
    const { label } = this
    return label instanceof NxLabel ? label.width : (label?.getTextWidth() ?? 0)
  }
  private rollTick() {
    app.tipManager.floatMessages.setNoticePosition()
    const share = (app.statusOverlays.seenTime - this.startTime) / TIME
    const way = (this.textWidth + this.viewWidth) * SHARE_OF_WAY
    this.label?.setPositionX(this.viewWidth - way * share)
    if (share < 1) return
    app.ticker.removeFrameCallback(this.rollTick, this)
    app.tipManager.floatMessages.noticeComplate()
  }
}
