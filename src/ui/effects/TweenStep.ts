import type { EngineNode } from '../../platform/engine/EngineNode'
import type { DisplayProxy } from '../display/DisplayProxy'

/** The value that a step changes. `wait` changes nothing. */
export const TweenKind = { x: 1, y: 2, opacity: 3, wait: 4, scale: 5, scaleX: 6, scaleY: 7 } as const
export type TweenKind = (typeof TweenKind)[keyof typeof TweenKind]

type Target = EngineNode | DisplayProxy
const setters: Record<TweenKind, (target: Target, value: number) => void> = {
  [TweenKind.x]: (target, value) => target.setPositionX(value),
  [TweenKind.y]: (target, value) => target.setPositionY(value),
  [TweenKind.opacity]: (target, value) => ('setAlpha' in target ? target.setAlpha(value) : target.setOpacity(value)),
  [TweenKind.wait]: () => {},
  [TweenKind.scale]: (target, value) => target.setScale(value),
  [TweenKind.scaleX]: (target, value) => target.setScaleX(value),
  [TweenKind.scaleY]: (target, value) => target.setScaleY(value),
}

interface TweenPace {
  /** Change per frame. By default the whole change is spread evenly over the frames. */
  increment?: number
  /** Change of `increment` per frame. */
  acceleration?: number
}

/** Changes one value of a node or a `DisplayProxy` from its start to its end, frame by frame. It can run again. */
export class TweenStep {
  private value: number
  private increment: number
  private frame = 0
  private readonly firstIncrement: number
  private readonly acceleration: number

  constructor(
    private readonly target: Target,
    private readonly kind: TweenKind,
    /** 0 = as many as needed. `pace` is required then. */
    private readonly frames: number,
    private readonly start: number,
    private readonly end: number,
    pace: TweenPace = {},
  ) {
    this.firstIncrement = pace.increment ?? (end - start) / frames
    this.acceleration = pace.acceleration ?? 0
    this.value = start
    this.increment = this.firstIncrement
  }

  /** Runs one frame. Returns true once the end is reached. */
  run() {
    this.value += this.increment
    const isLate = this.frames > 0 && ++this.frame > this.frames
    if (isLate || Math.abs(this.end - this.value) < Math.abs(this.increment)) {
      this.finish()
      return true
    }
    setters[this.kind](this.target, this.value)
    this.increment += this.acceleration
    return false
  }

  private finish() {
    setters[this.kind](this.target, this.end)
    this.value = this.start
    this.increment = this.firstIncrement
    this.frame = 0
  }
}
