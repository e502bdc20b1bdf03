import { app } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { ICONPATHTYPE } from '../../data/types/IconPathType'
import { ClippingNode } from '../display/ClippingNode'
import { NxNode } from '../display/NxNode'
import type { RichLabel } from '../text/RichLabel'

/** The fields of a chat record that the bar needs. */
export interface HornMessage {
  message: string
  sender: { vipLevel: number; roleName: string }
}

const SIZE = { width: 674, height: 127 }
const START_X = 131
const BASELINE = 49
/** Width of badge, name and message together. */
const SHOW_WIDTH = 437
const NAME_WIDTH = 200
// Milliseconds
const STATIC_TIME = 5000
/** How long the beginning of a long message can be read before it scrolls away. */
const READING_TIME = 1500

/** A loudspeaker message. It stays for a while if it fits, and otherwise scrolls through. */
export class HornTip extends NxNode {
  private readonly background = this.addChild(app.uiFactory.newNxSprite())
  private readonly badge = this.addChild(app.uiFactory.newNxSprite())
  private readonly nameLabel = this.addChild(app.uiFactory.newNxLabel())
  private readonly window = this.addChild(new ClippingNode())
  private message: RichLabel | undefined
  private readonly startTime = app.statusOverlays.seenTime
  private isLong = false

  constructor() {
    super()
    this.setContentSize(SIZE.width, SIZE.height)
    this.background.setPosition(SIZE.width / 2, SIZE.height / 2)
    this.background.loadOutPic('ui_hornBg.png')
    this.badge.setAnchorPoint(0, 0)
    this.nameLabel.setAnchorPoint(0, 0)
    this.nameLabel.setColor(COLORTYPE.blue)
    this.nameLabel.setMaxWidth(NAME_WIDTH)
  }

  setViewData({ message, sender }: HornMessage) {
    let x = START_X
    if (sender.vipLevel > 0) {
      this.badge.setFrame(ICONPATHTYPE.getVipIcon(sender.vipLevel))
      this.badge.setPosition(x, BASELINE)
      x += this.badge.width
    }
    this.nameLabel.setString(` ${sender.roleName}: `)
    this.nameLabel.setPosition(x, BASELINE - 2)
    x += this.nameLabel.width * this.nameLabel.scaleX
    const room = Math.max(0, SHOW_WIDTH - (x - START_X))
    this.window.setPosition(x, BASELINE - 2)
    this.window.setContentSize(room, 40)
    this.message = this.window.addChild(app.uiFactory.newRichLabel(0, message))
    this.isLong = this.message.getTextWidth() > room
    this.everyFrame(this.onTick)
  }

  private onTick(_seconds: number, frames: number) {
    const shownFor = app.statusOverlays.seenTime - this.startTime
    if (shownFor < (this.isLong ? READING_TIME : STATIC_TIME)) return
    if (this.isLong) this.scroll(frames)
    else app.tipManager.floatMessages.hideHornTip()
  }
  private scroll(frames: number) {
    const { message } = this
    if (!message) return
    if (message.x - frames > -message.getTextWidth()) message.setPositionX(message.x - frames)
    else app.tipManager.floatMessages.hideHornTip()
  }
}
