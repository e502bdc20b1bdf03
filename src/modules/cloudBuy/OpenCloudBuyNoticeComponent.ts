import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { playerText } from '../../data/chat/links'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../../ui/display/NxNode'
import { RichLabel } from '../../ui/text/RichLabel'

const WIDTH = 330
/** x at which a name appears, pauses and disappears. */
const [ENTRY, HOLD, EXIT] = [645, 210, -330]
/** Points per frame. The fade-out is faster than the fade-in. */
const [COMING, GOING] = [12, 10]
const [BRIGHTEN, FADE] = [5, 13]
/** Frames after which the name pauses, and after which it leaves. */
const RESTS = Math.ceil((ENTRY - HOLD) / COMING)
const GOES = RESTS + 120

/** Shows who just bought a share: the name slides in from the right, pauses and slides out. */
export class OpenCloudBuyNoticeComponent extends NxNode {
  private readonly label = this.addChild(new RichLabel(WIDTH, ' ', COLORTYPE.white))
  private step = 0

  constructor() {
    super()
    this.setCascadeOpacityEnabled(true)
    this.label.setNodeContentSize()
    this.label.setAnchorPoint(0.5, 0.5)
    this.setPosition(EXIT, 0)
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
    if (this.x <= EXIT) app.ticker.removeFrameCallback(this.onFrame, this)
  }
  private place() {
    const { step } = this
    const gone = Math.max(0, step - GOES)
    this.setPositionX(step < RESTS ? ENTRY - COMING * step : Math.max(EXIT, HOLD - GOING * gone))
    if (step < RESTS) this.setOpacity(BRIGHTEN * (step + 1))
    else this.setOpacity(Math.max(0, 255 - FADE * gone))
  }
}
