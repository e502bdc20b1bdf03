import { app } from '../../core/app'
import { Ties } from '../../core/Ties'
import { getPointDistance } from '../../core/utils/points'
import { OFFSETPOINTS } from '../../data/types/OffsetPoints'
import { SOUNDTYPE } from '../../data/types/SoundType'
import type { Point } from '../../platform/engine/EngineNode'
import type { SceneFighterInfo } from '../infos/SceneFighterInfo'

export const JumpKind = {
  /** Through the air, from one jump point to another. */
  high: 1,
  /** Flat and quick. */
  rush: 2,
  /** Thrown back by an attack. */
  repelled: 4,
  /** Like `repelled`, but the fighter may be dead. */
  thrown: 5,
} as const

const SHORT_FRAMES = 8
const RUSH_FRAMES = 14

export interface JumpOptions {
  /** The action of the figure. Default: its usual jump. */
  action?: number | undefined
  /** Called on landing. */
  callback?: (() => void) | undefined
  /** Frames of a rush. */
  steps?: number | undefined
}

/** The part of a fighter's view that a jump needs. */
interface JumpingView {
  readonly info: SceneFighterInfo
  playJump(action?: number): void
  refreshStateAction(): void
  /** Moves the figure below its position; negative = above. Any walk resets this. */
  setHeightOffset(height: number): void
}

/** Moves a figure to a point through the air. */
export class RoleJumpBehavior {
  private readonly ties = new Ties(this)
  private readonly target: Point = { x: 0, y: 0 }
  private readonly position: Point = { x: 0, y: 0 }
  private readonly step: Point = { x: 0, y: 0 }
  private steps = 0
  private done = 0
  /** The height at each step of a high jump. */
  private arc: readonly number[] | undefined
  private callback: (() => void) | undefined
  private isPlaying = false

  constructor(private readonly view: JumpingView) {}

  /** A previous jump ends where it is. */
  init(target: Readonly<Point>, kind: number, { action, callback, steps }: JumpOptions = {}) {
    const { info } = this.view
    const { x, y } = info.scenePos
    const arc = OFFSETPOINTS.getArcByDistance(getPointDistance(info.scenePos, target))
    this.arc = kind === JumpKind.high ? arc : undefined
    this.steps = this.arc?.length ?? (kind === JumpKind.rush ? steps || RUSH_FRAMES : SHORT_FRAMES)
    this.done = 0
    this.callback = callback
    Object.assign(this.target, { x: target.x, y: target.y })
    Object.assign(this.position, { x, y })
    Object.assign(this.step, { x: (target.x - x) / this.steps, y: (target.y - y) / this.steps })
    if (kind === JumpKind.high) app.soundManager.playSound(SOUNDTYPE.ROLE_JUMP)
    const isBackwards = kind === JumpKind.repelled || kind === JumpKind.thrown
    info.faceTo(isBackwards ? { x: 2 * x - target.x, y: 2 * y - target.y } : target)
    info.actionState.setJumping(true)
    this.isPlaying = true
    this.ties.everyFrame(this.fly)
    this.view.playJump(action)
  }

  private fly(_seconds: number, frames: number) {
    const { position, step, view, steps } = this
    const { stepsPerTick, frames8 } = app.ticker
    const passed = frames * stepsPerTick
    const wasLanding = steps - this.done <= frames8
    position.x += step.x * passed
    position.y += step.y * passed
    this.done += passed
    if (this.done >= steps) return this.land()
    view.info.setScenePos(position)
    if (this.arc) view.setHeightOffset(this.arc[this.done - 1] ?? 0)
    if (!wasLanding && steps - this.done <= frames8) view.refreshStateAction()
  }
  private land() {
    const { info } = this.view
    const { callback } = this
    this.stop()
    info.setScenePos(this.target)
    info.dispatchJumpEnd()
    callback?.()
  }

  /** Ends the jump at once, for example before it has crossed the water, so that the role can jump again. */
  endHere() {
    const { callback } = this
    this.stop()
    callback?.()
  }
  stop() {
    if (!this.isPlaying) return
    this.isPlaying = false
    this.callback = undefined
    this.ties.cut()
    this.view.info.actionState.setJumping(false)
    this.view.refreshStateAction()
  }
  /** Ends without landing. */
  dispose() {
    this.stop()
  }
}
