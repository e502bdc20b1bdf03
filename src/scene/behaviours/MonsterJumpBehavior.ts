import { app } from '../../core/app'
import { Ties } from '../../core/Ties'
import type { Point } from '../../platform/engine/EngineNode'
import { platform } from '../../platform/Platform'
import type { SceneMonsterInfo } from '../infos/SceneMonsterInfo'

/** The ways in which a monster arrives at its place. */
const BORN = { wide: 2, fromAbove: 3, late: 4, soon: 5, flat: 100 } as const

const DEFAULT_STEPS = 20
const stepsByType: Record<number, number | undefined> = { [BORN.wide]: 22, [BORN.fromAbove]: 18, [BORN.flat]: 19 }

/** The height of the figure at each step. Shorter jumps skip the first ones, so that all end on the ground. */
const heights = [
  -5, -12, -21, -32, -45, -60, -77, -96, -117, -140, -165, -160, -153, -144, -133, -120, -105, -88, -69, -48, -25, 0,
]
/** The scale of a figure that comes from far away. */
const FAR_SCALE = 0.4

/** Returns the number of frames before the jump starts. */
function getDelay(type: number) {
  if (type === BORN.soon) return 5
  // Random, so that a pack does not jump in step.
  return type === BORN.late ? 20 + platform.random() * 10 : 0
}

/** The part of a monster's view that the jump needs. */
interface MonsterView {
  readonly info: SceneMonsterInfo
  readonly figure: { setScale(scale: number): void } | undefined
  updateFigurePosition(height?: number): void
}

/** Lets a monster jump to its place when it first appears. */
export class MonsterJumpBehavior {
  private readonly ties = new Ties(this)
  private readonly target: Point = { x: 0, y: 0 }
  private readonly position: Point = { x: 0, y: 0 }
  private readonly step: Point = { x: 0, y: 0 }
  private type = 0
  private steps = 0
  /** Negative before the jump starts. */
  private done = 0
  private callback: (() => void) | undefined

  constructor(private readonly view: MonsterView) {}

  init(target: Readonly<Point>, type = 0, callback?: () => void) {
    const { info } = this.view
    this.type = type
    this.callback = callback
    this.steps = stepsByType[type] ?? DEFAULT_STEPS
    this.done = Math.min(0, 1 - Math.ceil(getDelay(type)))
    if (type === BORN.fromAbove) {
      info.setScenePos({ x: info.scenePos.x, y: -app.layerManager.mapLayer.y })
      this.view.figure?.setScale(FAR_SCALE)
    }
    if (type !== BORN.late) info.faceTo(target)
    const { x, y } = info.scenePos
    Object.assign(this.target, { x: target.x, y: target.y })
    Object.assign(this.step, { x: (target.x - x) / this.steps, y: (target.y - y) / this.steps })
    this.ties.everyFrame(this.jump)
  }

  private jump(_seconds: number, frames: number) {
    const { view, position, target, step, steps, type } = this
    if (this.done === steps) return this.land()
    this.done = Math.min(this.done + frames, steps)
    if (this.done <= 0) return
    const left = steps - this.done
    position.x = target.x - step.x * left
    position.y = target.y - step.y * left
    view.info.setScenePos(position)
    if (type !== BORN.fromAbove && type !== BORN.flat) view.updateFigurePosition(heights.at(-1 - left))
    if (type === BORN.fromAbove) view.figure?.setScale(1 - ((1 - FAR_SCALE) * left) / steps)
  }
  private land() {
    const { view, callback } = this
    view.info.setScenePos(this.target)
    view.updateFigurePosition()
    this.stop()
    callback?.()
  }

  /** Stops the jump where it is, without the callback. */
  stop() {
    this.ties.cut()
    this.view.figure?.setScale(1)
    this.callback = undefined
  }
  dispose() {
    this.stop()
  }
}
