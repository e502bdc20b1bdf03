import { Ties } from '../../core/Ties'

type Step = readonly [x: number, y: number]

const zip = (x: readonly number[], y: readonly number[]) => x.map((value, i): Step => [value, y[i] ?? 0])

const light = zip(
  [0, 0, 0, 4, -6, 2, 0, 0, 0, 2, -3, 1, 0, 0, 0, 1, -2, 1, 0, 0, 0],
  [6, -8, 2, 0, 0, 0, 4, -6, 2, 0, 0, 0, 2, -3, 1, 0, 0, 0, 1, -2, 1],
)
const strong = zip(
  [
    0, 0, 0, 8, -12, 4, 0, 0, 0, 6, -10, 4, 0, 0, 0, 4, -7, 3, 0, 0, 0, 3, -5, 2, 0, 0, 0, 2, -4, 2, 0, 0, 0, 1, -2, 1,
    0, 0, 0,
  ],
  [
    12, -16, 4, 0, 0, 0, 10, -14, 4, 0, 0, 0, 8, -12, 4, 0, 0, 0, 6, -10, 4, 0, 0, 0, 4, -6, 2, 0, 0, 0, 2, -4, 2, 0, 0,
    0, 1, -2, 1,
  ],
)
const aside = [0, 0, 0, 20, -10, -10, 0, 0, 0]

export const SHAKE = { light: 1, strong: 2, endless: 3, blow: 6, quake: 7 } as const

/** The movement of the map at each step. Every shake ends where it began. */
const shakes: Record<number, readonly Step[] | undefined> = {
  [SHAKE.light]: light,
  [SHAKE.strong]: strong,
  [SHAKE.endless]: strong,
  [SHAKE.blow]: zip(aside, [15, -20, 10, 0, 0, 0, -10, 20, -15]),
  [SHAKE.quake]: zip(aside, [50, -70, 20, 0, 0, 0, -20, 60, -40]),
}

/** Shakes the map with everything on it. Only one shake runs at a time. */
export class ScreenShakeBehavior {
  private readonly ties = new Ties(this)
  private steps: readonly Step[] = []
  private next = 0
  private ticks = 0
  private isEndless = false
  private isRunning = false
  /** The current distance from the map's normal position. */
  private x = 0
  private y = 0

  constructor(private readonly view: { setShake(x: number, y: number): void }) {}

  /** An unknown type repeats the last shake. */
  init(type: number = SHAKE.light) {
    this.stop()
    this.steps = shakes[type] ?? this.steps
    this.isEndless = type === SHAKE.endless
    this.isRunning = true
    this.ties.everyFrame(this.tick)
  }

  private tick(_seconds: number, frames: number) {
    for (let i = 0; i < frames && this.isRunning; i++) this.shake()
  }
  private shake() {
    if (++this.ticks % 2) return
    const step = this.steps[this.next++]
    if (step) this.moveBy(...step)
    else if (this.isEndless) this.next = 0
    else this.stop()
  }
  private moveBy(x: number, y: number) {
    this.x += x
    this.y += y
    this.view.setShake(this.x, this.y)
  }

  stop() {
    if (!this.isRunning) return
    this.isRunning = false
    this.ties.cut()
    this.moveBy(-this.x, -this.y)
    this.next = this.ticks = 0
  }
  dispose() {
    this.stop()
  }
}
