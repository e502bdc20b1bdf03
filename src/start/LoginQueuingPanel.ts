import { gameData } from '../core/app'
import { SecondCounter } from '../core/SecondCounter'
import { platform } from '../platform/Platform'
import { onPress } from '../ui/display/onPress'
import { setNxBtnEnabled } from '../ui/display/setNxBtnEnabled'
import { BasePanel } from '../ui/panels/BasePanel'
import type { loginQueuingPanel } from './LoginQueuingPanel.layout'
import type { StartController } from './StartController'

/** From this position on, the server counts as full. */
const FULL_SERVER_POSITION = 99_999
/** Seconds between two moves of the queue. */
const QUEUE_STEP = 2
/** Seconds between two uses of the priority button. */
const COOLDOWN = 5
// Places in the queue that the priority button skips
const MIN_JUMP = 30
const MAX_JUMP = 50

/** Labels that form a line together. */
const lines = [
  ['content2', 'queuingNumLabel', 'content3', 'numLabel', 'content4'],
  ['content5', 'queuingTimeLabel', 'content6'],
] as const
const WORD_SPACE = 8

/** Varies the numbers, so that each player sees different ones. */
const vary = (value: number) => Math.ceil(value * (0.8 + 0.4 * platform.random()))

/** Simulates the queue for a crowded server and connects at its end. */
export class LoginQueuingPanel extends BasePanel<typeof loginQueuingPanel> {
  private readonly priorityBtn = this.getChildByName('OKBtn__1')
  /** Players admitted per second. At least 1, because otherwise the wait would never end. */
  private readonly rate = Math.max(gameData.queueRate, 1)
  private position = vary(gameData.queuePosition)
  private total = vary(gameData.queueWaiting) + this.position
  private secondsToMove = QUEUE_STEP
  private readonly wait = this.keep(new SecondCounter((left) => this.onSecond(left)))
  private readonly cooldown = this.keep(new SecondCounter((left) => setNxBtnEnabled(this.priorityBtn, !left)))

  constructor(private readonly controller: StartController) {
    super('loginQueuingPanel.ExportJson')
    const isFull = this.position >= FULL_SERVER_POSITION
    this.getChildByName('full').setVisible(isFull)
    this.getChildByName('details').setVisible(!isFull)
    this.showQueue()
    this.startWait()
    onPress(this.priorityBtn, () => this.jumpAhead())
    onPress(this.getChildByName('closeBtn'), () => controller.hideQueuePanel())
  }

  private startWait() {
    this.wait.start(Math.max(1, Math.floor(this.position / this.rate)))
  }
  private onSecond(left: number) {
    this.getChildByName('queuingTimeLabel').setString(left)
    if (this.secondsToMove === 0) this.moveUp()
    this.secondsToMove--
    this.layOutLines()
    if (left) return
    this.controller.connectSocket()
    this.controller.hideQueuePanel()
  }
  private moveUp() {
    this.secondsToMove = QUEUE_STEP
    this.position -= vary(this.rate)
    this.total += vary(this.rate / 3)
    if (this.position > 0) this.showQueue()
  }

  private showQueue() {
    this.getChildByName('numLabel').setString(this.position)
    this.getChildByName('queuingNumLabel').setString(this.total)
  }
  /** Centres the lines, whatever length the numbers have. */
  private layOutLines() {
    for (const names of lines) {
      const labels = names.map((name) => this.getChildByName(name))
      const length = labels.reduce((sum, { width }) => sum + width + WORD_SPACE, -WORD_SPACE)
      let left = (this.width - length) / 2
      for (const label of labels) {
        label.setPositionX(left + label.width / 2)
        left += label.width + WORD_SPACE
      }
    }
  }

  private jumpAhead() {
    this.position -= MIN_JUMP + Math.floor(platform.random() * (MAX_JUMP - MIN_JUMP + 1))
    this.startWait()
    this.cooldown.start(COOLDOWN)
  }
}
