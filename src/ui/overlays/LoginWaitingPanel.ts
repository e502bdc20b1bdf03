import { app, gameData } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { platform } from '../../platform/Platform'
import { NxNode } from '../display/NxNode'
import { blockTaps } from '../display/onPress'
import { newScreenBoard } from '../panels/LayerManager'

/** The steps of the login that the player can wait for. */
export type WaitingReason = 'loginServer' | 'loadServerList' | 'createRole'

/** Milliseconds. */
const LONGEST_WAIT = 10_000
/** Milliseconds per turn of the mark. */
const TURN = 1667

/** A transparent mask with a turning mark, shown while a step of the login waits for an answer. */
export class LoginWaitingPanel extends NxNode {
  private readonly waitTypes = new Set<WaitingReason>()
  private readonly board = this.addChild(newScreenBoard())
  private readonly timerBg = this.addChild(app.uiFactory.newBoard('boardNew/ui_black_circularBead.png', 293, 202))
  private readonly textLabel = this.addChild(app.uiFactory.newNxLabel(24))
  private readonly timer = this.addChild(app.uiFactory.newProgressTimer('effect/ui_timerImg1.png'))
  private startTime = 0

  constructor() {
    super()
    const [x, y] = [gameData.screenWidth / 2, gameData.screenHeight / 2]
    this.board.setOpacity(1)
    blockTaps(this.board)
    this.timerBg.setCapInsets({ x: 12, y: 9, width: 1, height: 1 })
    this.timerBg.setPosition(x - 2, y - 177)
    this.textLabel.setColor(COLORTYPE.brownWhite)
    this.textLabel.setString('登录中...')
    this.textLabel.setPosition(x, y - 229)
    this.timer.setPosition(x - 4, y - 148)
  }

  isWaiting(reason: WaitingReason) {
    return this.waitTypes.has(reason)
  }

  /** Adds a reason and restarts the time-out for all of them. */
  setType(reason: WaitingReason) {
    this.waitTypes.add(reason)
    if (!this.getParent()) app.layerManager.topLayer.addChild(this, 100)
    this.startTime = platform.clock.elapsed()
    this.everyFrame(this.onFrame)
  }

  /** Removes a reason. Without one, removes all. */
  endWaiting(reason?: WaitingReason) {
    if (reason) this.waitTypes.delete(reason)
    else this.waitTypes.clear()
    if (this.waitTypes.size) return
    app.ticker.removeFrameCallback(this.onFrame, this)
    this.removeFromParent()
  }

  private onFrame() {
    const waited = platform.clock.elapsed() - this.startTime
    this.timer.setPercentage(((waited % TURN) / TURN) * 100)
    if (waited >= LONGEST_WAIT) this.endWaiting()
  }
}
