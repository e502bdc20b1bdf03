const FULL_TURN = 360
const TOP_SPEED = 30
const MIN_SPEED = 10
const SPEEDING_UP = 0.5
const SLOWING_DOWN = 0.3

/**
 * Calculates the spin of an arrow: it accelerates, keeps its top speed for the rest of a turn, slows down, and stops at
 * the target. Angles are in degrees, speeds in degrees per frame.
 */
export class WheelSpin {
  private speed = 1
  private turnsLeft = 10
  /** The value of `turnsLeft` when the top speed was reached. */
  private turnsAtTop: number | undefined
  private isSlowing = false
  private isSlow = false

  constructor(
    public angle: number,
    private readonly target: number,
  ) {}

  /** Moves the arrow by a frame. Returns true once it has stopped. */
  step() {
    this.angle += this.speed
    if (this.speed === TOP_SPEED && this.turnsAtTop !== this.turnsLeft) this.isSlowing = true
    this.changeSpeed()
    if (this.turnsLeft <= 0 && this.angle >= this.target) {
      this.angle = this.target
      return true
    }
    return false
  }
  private changeSpeed() {
    this.speed += this.isSlowing ? -SLOWING_DOWN : SPEEDING_UP
    if (this.speed >= TOP_SPEED) {
      this.turnsAtTop ??= this.turnsLeft
      this.speed = TOP_SPEED
    }
    if (!this.isSlowing || this.speed > MIN_SPEED) return
    this.speed = MIN_SPEED
    if (!this.isSlow) this.turnsLeft = 1
    this.isSlow = true
  }
  /** Call this after the arrow was drawn. It resets the angle after a full turn. */
  endTurn() {
    if (this.angle < FULL_TURN) return
    this.angle = 0
    this.turnsLeft--
  }
}
