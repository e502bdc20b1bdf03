import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { Ties } from '../../core/Ties'
import type { ChatTarget } from '../../data/chat/ChatVoices'
import { SOUNDTYPE } from '../../data/types/SoundType'
import type { Point } from '../../platform/engine/EngineNode'
import { platform } from '../../platform/Platform'
import type { NxNode } from '../display/NxNode'
import { widenTouch } from '../display/onPress'
import { TouchPhase } from '../display/TouchClickHelper'
import { ChatVoiceView } from './ChatVoiceView'

/** Seconds. */
const LONGEST_RECORDING = 10
/** Milliseconds between the starts of two recordings. */
const PAUSE = 2000

interface HoldToTalkOptions {
  /** Returns the listener. If there is none, tells the player why. */
  findTarget: () => ChatTarget | undefined
  /** In seconds; a shorter recording is dropped. */
  shortest?: number
  /** Position of the recording view. By default the middle of the screen. */
  place?: Point
}

/** Records the player's voice while a button is held, and sends it. */
export class HoldToTalk {
  private readonly ties = new Ties(this)
  private view: ChatVoiceView | undefined
  /** The listener of the current recording. */
  private target: ChatTarget | undefined
  private lastStart = Number.NEGATIVE_INFINITY
  private isInside = false

  constructor(
    private readonly button: NxNode,
    private readonly options: HoldToTalkOptions,
  ) {
    widenTouch(button)
    button.addListener(this, undefined, { onBegan: this.begin, onMoved: this.move, onEnded: this.onRelease })
  }

  private begin() {
    const target = this.options.findTarget()
    const now = platform.clock.elapsed()
    if (!target || now - this.lastStart < PAUSE || !gameData.chatInfo.isVioceOver()) return
    this.lastStart = now
    this.target = target
    this.isInside = true
    gameData.chatInfo.startFanyiVioce()
    this.showView()
    this.ties.everyFrame(this.watch)
  }
  private move(_button: NxNode, _phase: TouchPhase, x: number, y: number) {
    const own = this.button.toLocal(x, y)
    const isInside = this.button.touch?.contains?.(own.x, own.y) ?? false
    if (!this.target || isInside === this.isInside) return
    this.isInside = isInside
    this.view?.showLeftImg(!isInside)
  }
  private onRelease(_button: NxNode, phase: TouchPhase) {
    if (phase === TouchPhase.ended) app.soundManager.playSound(SOUNDTYPE.BTN_CLICK)
    if (!this.target) return
    // The finger has left the button, or the system has taken it.
    if (phase === TouchPhase.cancelled) return this.end(false)
    const { shortest = 0 } = this.options
    const isTooShort = gameData.chatInfo.getRecordDuration() < shortest
    if (isTooShort) say('说话时间太短！')
    this.end(!isTooShort)
  }
  /** Drops the recording when its window has closed, and ends it at the time limit. */
  private watch() {
    if (!this.button.isOnScreen) this.end(false)
    else if (gameData.chatInfo.getRecordDuration() >= LONGEST_RECORDING) this.end(this.isInside)
  }

  private end(isSent: boolean) {
    const { target } = this
    if (!target) return
    this.target = undefined
    this.ties.cut()
    this.view?.endVoice()
    this.view?.removeFromParent()
    gameData.chatInfo.endFanyiVioce(isSent ? target : undefined)
  }

  private showView() {
    this.view ??= new ChatVoiceView()
    const { width, height } = this.view
    const { screenWidth, screenHeight } = gameData
    const { x, y } = this.options.place ?? { x: (screenWidth - width) / 2, y: (screenHeight - height) / 2 }
    this.view.setPosition(x, y)
    this.view.startVoice()
    app.layerManager.topLayer.addChild(this.view, 100)
  }

  dispose() {
    this.end(false)
    this.view?.dispose()
  }
}
