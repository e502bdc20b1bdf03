import { platform } from '../platform/Platform'
import { app } from './app'
import { EventListenerRecord } from './EventDispatcher'
import { getErrorStr, reportFault } from './log'
import { arrayRemoveItem } from './utils/lists'
import { MS } from './utils/times'

/** Receives the seconds since the last call and the number of game frames that they count as: usually 1. */
export type FrameCallback = (seconds: number, frames: number) => void

// Milliseconds
/** Longer gaps count as this, so that the game does not rush. */
const LONGEST_GAP = 120
/** After a longer gap, the game continues where it was. */
const STALL = 500

/**
 * Runs the game logic 60 times a second, whatever the refresh rate of the screen. All durations and speeds that the
 * client counts in frames are constants of this class.
 */
export class FrameTicker {
  /** If true, the logic runs only 30 times a second. Nothing turns this on yet. */
  readonly halfRate: boolean = false
  readonly framesPerSecond = this.halfRate ? 30 : 60
  readonly secondsPerFrame = 1 / this.framesPerSecond
  readonly frames2 = this.halfRate ? 1 : 2
  readonly frames3 = this.halfRate ? 2 : 3
  readonly frames6 = this.halfRate ? 3 : 6
  readonly frames8 = this.halfRate ? 4 : 8
  readonly frames10 = this.halfRate ? 5 : 10
  readonly frames15 = this.halfRate ? 8 : 15
  readonly frames20 = this.halfRate ? 10 : 20
  readonly frames30 = this.halfRate ? 15 : 30
  readonly frames40 = this.halfRate ? 20 : 40
  readonly stepsPerTick = this.halfRate ? 2 : 1
  readonly slideFactor = this.halfRate ? 0.4 : 0.2
  readonly tickTime = this.halfRate ? 0.333 : 0.167
  /** Degrees. */
  readonly rotationStep = this.halfRate ? 10 : 5
  readonly step6 = this.halfRate ? 0.12 : 0.06
  readonly step3 = this.halfRate ? 0.06 : 0.03
  readonly step4 = this.halfRate ? 0.08 : 0.04

  private readonly logic = new CallbackList()
  private readonly render = new CallbackList()
  /** Seconds since the logic last ran. */
  private elapsed = 0
  /** How late the logic last ran, in frames. The next logic frame comes earlier by this. */
  private carried = 0
  /** When the logic last ran, on the platform's clock. */
  private lastTime: number | undefined
  /** The fraction of a frame that callbacks have not been told about yet. */
  private uncounted = 0

  /** Registers a callback once per target, however often it is added. */
  addFrameCallback(callback: FrameCallback, target: object) {
    this.logic.add(callback, target)
  }
  /** Takes effect at once, even for callbacks that are still due in this frame. */
  removeFrameCallback(callback: FrameCallback, target: object) {
    this.logic.remove(callback, target)
  }
  addRenderCallback(callback: FrameCallback, target: object) {
    this.render.add(callback, target)
  }
  removeRenderCallback(callback: FrameCallback, target: object) {
    this.render.remove(callback, target)
  }

  /** Removes all logic and render callbacks of the target. */
  removeCallbacksOf(target: object) {
    this.logic.removeAllOf(target)
    this.render.removeAllOf(target)
  }

  /** Called by the game scene once per screen frame. */
  tick(seconds: number) {
    this.elapsed += seconds
    if (this.takeLogicFrame()) {
      const { elapsed } = this
      this.elapsed = 0
      this.logic.run(elapsed, this.catchUp())
    }
    this.render.run(seconds, 1)
  }

  /** Returns whether to run the logic in this screen frame. Fast screens skip some. */
  private takeLogicFrame() {
    const frames = this.carried + this.elapsed / this.secondsPerFrame
    if (frames < 0.75) return false
    const left = frames - 1
    // Browsers round their timestamps, so a little more or less still counts as a whole frame.
    this.carried = Math.abs(left) < 0.05 ? 0 : Math.min(left, 0.5)
    return true
  }

  /** Returns the number of game frames since the last call. The remainder counts towards the next. */
  private catchUp() {
    const now = platform.clock.elapsed()
    const gap = now - (this.lastTime ?? now)
    this.lastTime = now
    if (gap <= 0 || gap > STALL) {
      this.uncounted = 0
      return 1
    }
    const periods = this.uncounted + Math.min(gap, LONGEST_GAP) / MS.second / this.secondsPerFrame
    // Frames never arrive quite evenly. Exact counts would make all movement stutter.
    const frames = Math.abs(periods - 1) < 0.75 ? 1 : Math.max(0, Math.round(periods))
    this.uncounted = periods - frames
    return frames
  }

  // Part of the agreed interface, not called yet

  /** Returns −1 for an unknown callback. One that was removed in this frame still has an index. */
  indexOfFrameCallback(callback: FrameCallback, target: object) {
    return this.logic.indexOf(callback, target)
  }
}

class CallbackList {
  private readonly records: EventListenerRecord<FrameCallback>[] = []
  /** Records by target. Crowds come and go on every frame, so searching all records would be slow. */
  private readonly recordsOf = new Map<object, EventListenerRecord<FrameCallback>[]>()
  private stale = false

  add(callback: FrameCallback, target: object) {
    if (!callback || !target) throw new Error('A frame callback needs a function and its target')
    const known = this.find(callback, target)
    if (known) {
      known.live = true
      return
    }
    const record = new EventListenerRecord(callback, target)
    this.records.push(record)
    const all = this.recordsOf.get(target)
    if (all) all.push(record)
    else this.recordsOf.set(target, [record])
  }
  remove(callback: FrameCallback, target: object) {
    const known = this.find(callback, target)
    if (!known) return
    known.live = false
    this.stale = true
  }
  removeAllOf(target: object) {
    for (const record of this.recordsOf.get(target) ?? []) {
      record.live = false
      this.stale = true
    }
  }
  indexOf(callback: FrameCallback, target: object) {
    const known = this.find(callback, target)
    return known ? this.records.indexOf(known) : -1
  }
  private find(callback: FrameCallback, target: object) {
    return this.recordsOf.get(target)?.find(({ handler }) => handler === callback)
  }

  /** Calls the newest callback first. Callbacks that are added meanwhile start in the next frame. */
  run(seconds: number, frames: number) {
    if (this.stale) this.sweep()
    for (let i = this.records.length - 1; i >= 0; i--) {
      const record = this.records[i]
      if (!record?.live) continue
      try {
        record.handler.call(record.target, seconds, frames)
      } catch (error) {
        record.live = false
        this.stale = true
        reportFault('Frame callback', error)
        app.commonMessageSender.sendError(getErrorStr(error))
      }
    }
  }

  private sweep() {
    this.stale = false
    let kept = 0
    for (const record of this.records) {
      if (record.live) this.records[kept++] = record
      else this.forget(record)
    }
    this.records.length = kept
  }
  private forget(record: EventListenerRecord<FrameCallback>) {
    const all = this.recordsOf.get(record.target)
    if (all?.length === 1) this.recordsOf.delete(record.target)
    else if (all) arrayRemoveItem(all, record)
  }
}
