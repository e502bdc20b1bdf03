import { app, gameData } from '../../core/app'
import { print } from '../../core/log'
import { SecondCounter } from '../../core/SecondCounter'
import { BottomHintView } from './BottomHintView'
import { FloatMessageItem } from './FloatMessageItem'
import { type HornMessage, HornTip } from './HornTip'
import { NOTICE_HEIGHT, type RollNotice, RollNoticeView } from './RollNoticeView'

const ALONE = 519
const OLDEST = 557
const STEP = 38
/** Height of the title area of an open panel. */
const TITLE_HEIGHT = 40
const GAP = 4
/** Distance of the bar for rolling notices from the upper edge of the screen. */
const NOTICE_DEPTH = 110
/** Milliseconds. Floating messages are shown for two phases and fade out in a third. */
const PHASE = 1500
/** Seconds. */
const HINT_TIME = 3
/**
 * The most loudspeaker messages and the most notices that wait. A hidden page shows none, and a player who returns wants
 * no news from hours ago.
 */
const MAX_WAITING = 10

/** Shows messages without opening a window. All of them are above every panel. */
export class FloatMessageManager {
  /** The most floating messages at once. */
  readonly maxCount = 3
  /** Oldest first. */
  private messages: FloatMessageItem[] = []
  private bottomHint: BottomHintView | undefined
  private readonly hintTime = new SecondCounter(
    (left) => left || this.hideBottomHint(),
    () => !app.statusOverlays.isLoading,
  )
  private hornTip: HornTip | undefined
  private readonly waitingHorns: HornMessage[] = []
  private noticeView: RollNoticeView | undefined
  private readonly waitingNotices: RollNotice[] = []

  // Floating messages: a refusal, a failure, a success

  show(text: string | undefined, color?: number) {
    print(text)
    if (!text) return
    const item = new FloatMessageItem(text, color)
    item.setVisible(false)
    app.layerManager.topLayer.addChild(item, 99)
    if (this.messages.length >= this.maxCount) this.messages.shift()?.dispose()
    this.messages.push(item)
    app.ticker.addFrameCallback(this.onTick, this)
  }

  private onTick() {
    const ended = this.messages.filter((item) => item.age >= 3 * PHASE)
    for (const item of ended) item.dispose()
    this.messages = this.messages.filter((item) => !ended.includes(item))
    const { rise } = this
    this.messages.forEach((item, i) => {
      item.setVisible(true)
      item.resetOpacity(255 - (Math.max(0, item.age - 2 * PHASE) * 255) / PHASE)
      item.setPosition((gameData.screenWidth - item.width) / 2, this.defaultY(i) + rise)
    })
    if (!this.messages.length) app.ticker.removeFrameCallback(this.onTick, this)
  }

  /** Returns the y of a message if no panel is in the way. The newest is always at the bottom. */
  private defaultY(index: number) {
    return this.messages.length === 1 ? ALONE : OLDEST - STEP * index
  }
  /** How far the messages move up, so that they do not cover the title of an open panel. */
  private get rise() {
    const top = this.panelTop
    const highest = this.defaultY(0) + STEP
    const lowest = this.defaultY(this.messages.length - 1)
    const isCovered = lowest < top && highest > top - TITLE_HEIGHT
    return isCovered ? Math.min(top + GAP - lowest, gameData.screenHeight - highest) : 0
  }

  /** Upper edge of the topmost panel. 0 = no panel. */
  private get panelTop() {
    const panel = app.layerManager.topPanel
    return panel ? panel.toWorld(0, panel.height).y : 0
  }

  // The hint at the bottom

  showBottomHint(text: string | undefined) {
    if (!text) return
    if (!this.bottomHint) {
      this.bottomHint = new BottomHintView()
      this.bottomHint.setPosition(gameData.screenWidth / 2, 147)
      app.layerManager.topLayer.addChild(this.bottomHint, 98)
    }
    this.bottomHint.setString(text)
    this.hintTime.start(HINT_TIME)
  }
  private hideBottomHint() {
    this.bottomHint?.dispose()
    this.bottomHint = undefined
  }

  // Loudspeaker messages, one after the other

  showHornTip(message: HornMessage) {
    if (this.hornTip) {
      this.waitingHorns.push(message)
      if (this.waitingHorns.length > MAX_WAITING) this.waitingHorns.shift()
      return
    }
    this.hornTip = new HornTip()
    this.hornTip.setPosition(gameData.screenWidth / 2 - 337, gameData.screenHeight - 250)
    this.hornTip.setViewData(message)
    app.layerManager.topLayer.addChild(this.hornTip, 98)
  }
  /** Called by the bar when its message was shown long enough. */
  hideHornTip() {
    this.hornTip?.dispose()
    this.hornTip = undefined
    const next = this.waitingHorns.shift()
    if (next) this.showHornTip(next)
  }

  // Rolling notices, one after the other in the same bar

  showNotice(notice: RollNotice) {
    if (!notice.message) return
    if (this.noticeView) {
      this.waitingNotices.push(notice)
      if (this.waitingNotices.length > MAX_WAITING) this.waitingNotices.shift()
      return
    }
    this.noticeView = new RollNoticeView()
    this.noticeView.show(notice)
    this.setNoticePosition()
  }
  /** Called by the bar when its notice was shown long enough. */
  noticeComplate() {
    const next = this.waitingNotices.shift()
    if (next) return this.noticeView?.show(next)
    this.noticeView?.dispose()
    this.noticeView = undefined
  }
  /**
   * Moves the bar to the lower edge of the screen if the title of an open panel is in its usual place. It stays there
   * if the panel is beside the middle of the screen, like the chat, whose buttons are at the lower edge.
   */
  setNoticePosition() {
    const { screenWidth, screenHeight, screenFoot } = gameData
    const defaultY = screenHeight - NOTICE_DEPTH
    const panel = app.layerManager.topPanel
    const isBeside = panel !== undefined && panel.toWorld(panel.width).x < screenWidth / 2
    const isFree = isBeside || this.panelTop < defaultY - NOTICE_HEIGHT / 2
    this.noticeView?.setPosition(screenWidth / 2, isFree ? defaultY : screenFoot + NOTICE_HEIGHT / 2)
  }

  /** Drops all loudspeaker messages and notices, because they do not concern the next session. */
  clearNews() {
    this.waitingNotices.length = 0
    this.waitingHorns.length = 0
    this.noticeView?.dispose()
    this.noticeView = undefined
    this.hornTip?.dispose()
    this.hornTip = undefined
  }
  /** Call this before the whole client restarts. */
  clearForRestart() {
    this.clearNews()
    app.ticker.removeFrameCallback(this.onTick, this)
    this.hintTime.dispose()
    for (const view of [...this.messages, this.bottomHint]) view?.dispose()
    this.messages = []
    this.bottomHint = undefined
  }
}
