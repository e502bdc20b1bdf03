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
  /** A blow throws it back. */
  repelled: 4,
  /** The same, and it may be dead. */
  thrown: 5,
} as const

const SHORT = 8
const RUSH = 14

export interface JumpOptions {
  /** What its figure plays; by default, what it always does in the air. */
  action?: number | undefined
  /** Runs on landing. */
  callback?: (() => void) | undefined
  /** Frames that a rush takes. */
  steps?: number | undefined
}

/** The view of somebody who can jump. */
interface JumpingView {
  readonly info: SceneFighterInfo
  playJump(action?: number): void
  refreshStateAction(): void
  /** How far the figure hangs under its place; less than 0 is up. Moving puts it back on the ground. */
  setHeightOffset(height: number): void
}

/** Brings a figure to a point through the air. */
export class RoleJumpBehavior {
  private readonly ties = new Ties(this)
  private readonly target: Point = { x: 0, y: 0 }
  private readonly position: Point = { x: 0, y: 0 }
  private readonly step: Point = { x: 0, y: 0 }
  private steps = 0
  private done = 0
  /** The height of each step, if it flies high. */
  private arc: readonly number[] | undefined
  private callback: (() => void) | undefined
  private isPlaying = false

  constructor(private readonly view: JumpingView) {}

  /** A jump before this one ends where it is. */
  init(target: Readonly<Point>, kind: number, { action, callback, steps }: JumpOptions = {}) {
    const { info } = this.view
    const { x, y } = info.scenePos
    const arc = OFFSETPOINTS.getArcByDistance(getPointDistance(info.scenePos, target))
    this.arc = kind === JumpKind.high ? arc : undefined
    this.steps = this.arc?.length ?? (kind === JumpKind.rush ? steps || RUSH : SHORT)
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

  /** It has not come over the water, and may jump again. */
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
  /** It never lands. */
  dispose() {
    this.stop()
  }
}
