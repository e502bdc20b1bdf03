import { app, gameData } from '../../core/app'
import { Ties } from '../../core/Ties'
import { FIGURETYPE } from '../../data/types/FigureType'
import type { DisplayProxy } from '../display/DisplayProxy'

const START_Y = 270
const SINK = 0.25
const SWERVE = 0.03
/** The part of the experience bar that is covered by the buttons on the right. */
export const BAR_MARGIN = 90
const BAR_Y = 5
const ABOVE_ALL = 9999

/** An orb that drifts out of the middle of the screen and bursts at the end of the experience bar. */
export class FlyFigureEffect {
  private readonly ties = new Ties(this)
  private x = gameData.screenWidth / 2
  private y = START_Y
  private speedX: number
  private driftFrames = app.ticker.framesPerSecond
  private homingFrames = app.ticker.frames8
  private readonly targetX: number
  private readonly orb: DisplayProxy | undefined

  constructor(
    /** −1 = drifts to the left, 1 = to the right. */
    private readonly direction: -1 | 1,
    /** Filled part of the bar, in percent. */
    percent: number,
  ) {
    this.speedX = SWERVE * direction
    this.targetX = (gameData.screenWidth - BAR_MARGIN) * percent * 0.01
    this.orb = app.effectFactory.attachEffect(FIGURETYPE.FLY_FIGURE_EFFECT, {
      position: { x: this.x, y: this.y },
      container: app.layerManager.hudIconContainer,
      depth: ABOVE_ALL,
      disposeOnEnd: false,
    })
    this.ties.everyFrame(this.fly)
    this.ties.listen(app.eventBus, gameData.eventTypes.common_resetGame, this.dispose)
  }

  private fly(_seconds: number, frames: number) {
    this.driftFrames -= frames
    if (this.driftFrames > 0) this.drift(frames)
    else this.goHome(frames)
  }
  private drift(frames: number) {
    this.speedX += SWERVE * this.direction * frames
    this.moveBy(this.speedX * frames, -SINK * frames)
  }
  private goHome(frames: number) {
    this.moveBy(Math.ceil((this.targetX - this.x) / this.homingFrames), Math.ceil((BAR_Y - this.y) / this.homingFrames))
    this.homingFrames -= frames
    if (this.homingFrames <= 0) this.burst()
  }
  private moveBy(x: number, y: number) {
    this.x += x
    this.y += y
    this.orb?.move(this.x, this.y)
  }

  private burst() {
    this.dispose()
    app.effectFactory.attachEffect(FIGURETYPE.FLY_FIGURE_BURST, {
      position: { x: this.targetX, y: BAR_Y },
      container: app.layerManager.hudIconContainer,
      depth: ABOVE_ALL,
    })
  }

  dispose() {
    this.ties.cut()
    this.orb?.dispose()
  }
}
