import { app, gameData } from '../../core/app'
import type { FrameCallback } from '../../core/FrameTicker'
import type { CopyBaseSceneInfo } from '../../data/copy/CopyBaseSceneInfo'
import { MAX_STARS, TRIAL_SHARES } from '../../data/copy/copyRules'
import { COPYTYPE } from '../../data/types/CopyType'
import { FIGURETYPE } from '../../data/types/FigureType'
import { NxNode } from '../../ui/display/NxNode'
import { CountDownTimer, TimeFormat } from '../../ui/time/CountDownTimer'
import type { copyStarView } from './CopyStarView.layout'

const FAILED = '挑战失败'

/** By the number of lost stars: the rating that comes next. */
const nextRatings: Readonly<Record<number, readonly string[]>> = {
  [COPYTYPE.COPY_SHILIAN]: ['2星评价', '1星评价', '0星评价', FAILED],
  [COPYTYPE.COPY_WYMS]: ['2星评价', FAILED, FAILED, FAILED],
}
const [best, good, fair, least] = TRIAL_SHARES
/** By the number of lost stars: the texts of both labels while the view flies in. */
const slogans: Readonly<Record<number, readonly (readonly [string, string])[]>> = {
  [COPYTYPE.COPY_SHILIAN]: [
    [`${best}%超高物`, '品掉落！'],
    [`${good}%物品掉落`, '抓紧！'],
    [`${fair}%物品掉落，`, '加油！'],
    [`${least}%物品掉落，`, '别放弃！'],
  ],
}

/** Frames until the view stops on its way. */
const FIRST_STOP = 72
/** Frames until the view slides on. */
const SLIDES_ON = 162
/** Frames until the view is in its place. */
const LANDS = 210
/** Frames until the view shows the time. */
const TIME_DELAY = 300
/** Frames that a slide over the whole screen takes. */
const SLIDE_FRAMES = 120

/** The player's remaining stars in a dungeon, and the time until the next one is lost. */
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
    this.lostStars = Math.min(Math.max(MAX_STARS - score, 0), MAX_STARS)
    this.getChildByName('starIcon').setFrame(`iconNew/ui_copyStar${MAX_STARS - this.lostStars}.png`)
    this.timer.start(this.copySceneInfo.getStarTime())
    this.startFly()
  }
  private showTime() {
    const { timer, timeLabel, lostStars, copySceneInfo } = this
    timer.setLabel(timeLabel, TimeFormat.minutes, 0, lostStars === MAX_STARS ? 'common.copyStar2' : 'common.copyStar1')
    this.targetLabel.setString(nextRatings[copySceneInfo.copyId]?.[lostStars] ?? FAILED)
  }

  /** Moves the view from the right edge of the screen to its place. */
  private startFly() {
    const call = slogans[this.copySceneInfo.copyId]?.[this.lostStars]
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
    if (this.frames >= TIME_DELAY) {
      app.ticker.removeFrameCallback(this.fly, this)
      this.showTime()
    }
    this.place()
  }
  private place() {
    const { frames } = this
    const flown = Math.min(frames, FIRST_STOP) + Math.max(0, frames - SLIDES_ON)
    this.setPositionX(frames >= LANDS ? 0 : gameData.screenWidth * (1 - flown / SLIDE_FRAMES))
    this.targetLabel.setPositionX(this.timeLabel.x + this.timeLabel.width)
  }
  private burst() {
    const { x, y } = this.getChildByName('starIcon')
    app.effectFactory.attachEffect(FIGURETYPE.BOOM_EFFECT, { container: this, depth: 2, position: { x, y } })
  }

  /** Stops the time when the dungeon is over. */
  stopTime() {
    this.timer.stop()
  }
}
