import { app, gameData } from '../../core/app'
import type { FrameCallback } from '../../core/FrameTicker'
import type { CopyBaseSceneInfo } from '../../data/copy/CopyBaseSceneInfo'
import { MOST_STARS } from '../../data/copy/copyRules'
import { COPYTYPE } from '../../data/types/CopyType'
import { FIGURETYPE } from '../../data/types/FigureType'
import { NxNode } from '../../ui/display/NxNode'
import { CountDownTimer, TimeFormat } from '../../ui/time/CountDownTimer'
import type { copyStarView } from './CopyStarView.layout'

const FAILED = '挑战失败'

/** What follows when the time of one, two, three stars is over; the last text is for who has none left. */
const nextRatings: Readonly<Record<number, readonly string[]>> = {
  [COPYTYPE.COPY_SHILIAN]: ['2星评价', '1星评价', '0星评价', FAILED],
  [COPYTYPE.COPY_WYMS]: ['2星评价', FAILED, FAILED, FAILED],
}
/** Said while it flies in, on both labels together. */
const calls: Readonly<Record<number, readonly (readonly [string, string])[]>> = {
  [COPYTYPE.COPY_SHILIAN]: [
    ['140%超高物', '品掉落！'],
    ['100%物品掉落', '抓紧！'],
    ['70%物品掉落，', '加油！'],
    ['50%物品掉落，', '别放弃！'],
  ],
}

// Frames: it slides in, stands, slides on, has landed.
const FIRST_STOP = 72
const GOES_ON = 162
const LANDS = 210
const END = 300
/** Of the slide over the whole screen. */
const WAY = 120

/** The stars that a player still has in a dungeon, and how long. */
export class CopyStarView extends NxNode<typeof copyStarView> {
  private readonly timeLabel = this.getChildByName('timeLabel')
  private readonly targetLabel = this.getChildByName('targetLabel')
  private readonly timer = this.keep(new CountDownTimer())
  private lostStars = 0
  private frames = 0

  constructor(private readonly copySceneInfo: CopyBaseSceneInfo) {
    super('copyStarView.ExportJson')
    this.updateLevel()
    this.listen(copySceneInfo, gameData.eventTypes.copy_score_update, this.updateLevel)
  }

  private updateLevel() {
    const { stopTime, waveTotalTime, score } = this.copySceneInfo
    if (!stopTime || !waveTotalTime) return
    this.lostStars = Math.min(Math.max(MOST_STARS - score, 0), MOST_STARS)
    this.getChildByName('starIcon').setFrame(`iconNew/ui_copyStar${MOST_STARS - this.lostStars}.png`)
    this.timer.start(this.copySceneInfo.getStarTime())
    this.startFly()
  }
  private showTime() {
    const { timer, timeLabel, lostStars, copySceneInfo } = this
    timer.setLabel(timeLabel, TimeFormat.minutes, 0, lostStars === MOST_STARS ? 'common.copyStar2' : 'common.copyStar1')
    this.targetLabel.setString(nextRatings[copySceneInfo.copyId]?.[lostStars] ?? FAILED)
  }

  /** From the right edge of the screen to its place. */
  private startFly() {
    const call = calls[this.copySceneInfo.copyId]?.[this.lostStars]
    this.showTime()
    if (call) {
      this.timer.setLabel()
      this.timeLabel.setString(call[0])
      this.targetLabel.setString(call[1])
    }
    this.frames = 0
    this.everyFrame(this.fly)
    this.place()
  }
  private readonly fly: FrameCallback = (_seconds, frames) => {
    const before = this.frames
    this.frames += frames
    if (before < LANDS && this.frames >= LANDS) this.burst()
    if (this.frames >= END) {
      app.ticker.removeFrameCallback(this.fly, this)
      this.showTime()
    }
    this.place()
  }
  private place() {
    const { frames } = this
    const flown = Math.min(frames, FIRST_STOP) + Math.max(0, frames - GOES_ON)
    this.setPositionX(frames >= LANDS ? 0 : gameData.screenWidth * (1 - flown / WAY))
    this.targetLabel.setPositionX(this.timeLabel.x + this.timeLabel.width)
  }
  private burst() {
    const { x, y } = this.getChildByName('starIcon')
    app.effectFactory.attachEffect(FIGURETYPE.BOOM_EFFECT, { container: this, depth: 2, position: { x, y } })
  }

  /** The dungeon is over; the time stands still. */
  stopTime() {
    this.timer.stop()
  }
}
