import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { playerText } from '../../data/chat/links'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../../ui/display/NxNode'
import { RichLabel } from '../../ui/text/RichLabel'

const WIDTH = 330
/** x at which a name appears. */
const ENTRY_X = 645
/** x at which a name pauses. */
const PAUSE_X = 210
/** x at which a name disappears. */
const EXIT_X = -330
/** Points per frame. */
const ENTRY_SPEED = 12
/** Points per frame. */
const EXIT_SPEED = 10
const FADE_IN_SPEED = 5
const FADE_OUT_SPEED = 13
/** Frames until the name pauses. */
const PAUSE_FRAME = Math.ceil((ENTRY_X - PAUSE_X) / ENTRY_SPEED)
/** Frames until the name leaves. */
const EXIT_FRAME = PAUSE_FRAME + 120

/** Shows who just bought a share: the name slides in from the right, pauses and slides out. */
export class OpenCloudBuyNoticeComponent extends NxNode {
  private readonly label = this.addChild(new RichLabel(WIDTH, ' ', COLORTYPE.white))
  private step = 0

  constructor() {
    super()
    this.setCascadeOpacityEnabled(true)
    this.label.setNodeContentSize()
    this.label.setAnchorPoint(0.5, 0.5)
    this.setPosition(EXIT_X, 0)
    const { eventTypes, openActivityInfo } = gameData
    this.listen(openActivityInfo, eventTypes.openInfo_cloudBuyParticipant, this.announceBuyer)
  }

  private announceBuyer({ data: name }: EventOf<'openInfo_cloudBuyParticipant'>) {
    this.label.setString(`[0xFFFF00]${playerText(name) || ' '}[-][0xFFFFFF]参加了云购[-]`)
    this.step = 0
    this.place()
    this.everyFrame(this.onFrame)
  }
  private onFrame(_seconds: number, frames: number) {
    this.step += frames
    this.place()
    if (this.x <= EXIT_X) app.ticker.removeFrameCallback(this.onFrame, this)
  }
  private place() {
    const { step } = this
    const gone = Math.max(0, step - EXIT_FRAME)
    this.setPositionX(step < PAUSE_FRAME ? ENTRY_X - ENTRY_SPEED * step : Math.max(EXIT_X, PAUSE_X - EXIT_SPEED * gone))
    if (step < PAUSE_FRAME) this.setOpacity(FADE_IN_SPEED * (step + 1))
    else this.setOpacity(Math.max(0, 255 - FADE_OUT_SPEED * gone))
  }
}
